using Core.Items;
using Game.Merge.Data;

namespace Game.Merge.Events;

/// <summary>Something has happened to one item of the board, or a panel asks for it to happen.</summary>
public sealed class MergeItemEvent(string type, MergeItemRecord? item, ItemReference? prevItem = null) : Event(type)
{
    public const string SELECTED = "MergeItemEvent.SELECTED";
    public const string DESELECTED = "MergeItemEvent.DESELECTED";
    public const string UPDATED = "MergeItemEvent.UPDATED";

    /// <summary>A request to buy the item free.</summary>
    public const string UNLOCK = "MergeItemEvent.UNLOCK";
    public const string UNLOCKED = "MergeItemEvent.UNLOCKED";
    public const string HIGHLIGHT = "MergeItemEvent.HIGHLIGHT";
    public const string MERGED = "MergeItemEvent.MERGED";
    public const string EXTRACTED_FROM_STORAGE = "MergeItemEvent.EXTRACTED_FROM_STORAGE";

    /// <summary>A request to throw the item away.</summary>
    public const string TRASH = "MergeItemEvent.TRASH";
    public const string TRASHED = "MergeItemEvent.TRASHED";

    /// <summary>A request to bring back what was thrown away last.</summary>
    public const string UNDO = "MergeItemEvent.UNDO";
    public const string HARD_HINT = "MergeItemEvent.HARD_HINT";
    public const string MOVED_TO_INVENTORY = "MergeItemEvent.MOVED_TO_INVENTORY";
    public const string SLICED = "MergeItemEvent.SLICED";
    public const string ADDED_TO_FIELD = "MergeItemEvent.ADDED_TO_FIELD";

    public MergeItemRecord? Item { get; } = item;

    /// <summary>What was there before a merge or a cut.</summary>
    public ItemReference? PrevItem { get; } = prevItem;
}
