using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>Says something about a selected item and offers what can be done with it. Each kind of item has its own.</summary>
public interface IMergeItemInfo
{
    MergeItemRecord Item { set; }

    /// <summary>Shows the item as it is now, or another one of the same kind.</summary>
    void UpdateItem(MergeItemRecord item);
}
