namespace Core.Items;

/// <summary>The amount of an item has changed. Both packs are of the kind that moved.</summary>
public sealed class ItemEvent(IPack origin, IPack result) : Event(CHANGE)
{
    public const string CHANGE = "ItemEvent.CHANGE";

    public IPack Origin { get; } = origin;

    public IPack Result { get; } = result;

    /// <summary>What was there before is there again: the player has got nothing new.</summary>
    public bool IsRestored { get; init; }

    public ItemReference Item => Origin.Reference.Equals(Result.Reference)
        ? Origin.Reference
        : throw new ArgumentException($"Item references do not match: {Origin} vs {Result}");
}
