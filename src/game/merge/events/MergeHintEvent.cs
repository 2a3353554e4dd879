namespace Game.Merge.Events;

public sealed class MergeHintEvent(string type, MergeHintData hintData) : Event(type)
{
    /// <summary>The board is about to suggest something.</summary>
    public const string HINT_PREPARED = "MergeHintEvent.HINT_PREPARED";

    public MergeHintData HintData { get; } = hintData;
}
