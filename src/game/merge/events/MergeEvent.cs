namespace Game.Merge.Events;

/// <summary>Something has happened to the board as a whole.</summary>
public sealed class MergeEvent(string type) : Event(type)
{
    /// <summary>The board of the location can be played on.</summary>
    public const string MERGE_RECORD_READY = "MergeEvent.MERGE_RECORD_READY";

    /// <summary>The player has asked an empty storage for more, and there is more to be found on the map.</summary>
    public const string STORAGE_EMPTY = "MergeEvent.STORAGE_EMPTY";

    public const string HOME_HINT = "MergeEvent.HOME_HINT";
    public const string INTERRUPT_HOME_HINT = "MergeEvent.INTERRUPT_HOME_HINT";
    public const string RESET_HOME_HINT = "MergeEvent.RESET_HOME_HINT";
    public const string BONUS_ITEM_CONSUMED = "MergeEvent.BONUS_ITEM_CONSUMED";
    public const string RESTRICTION_REMOVED = "MergeEvent.RESTRICTION_REMOVED";
}
