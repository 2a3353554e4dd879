/*
 * Candidates for a hint, which ToHint turns into the MergeHintData that the hint manager can show.
 * Merge and inventory options pass two items, a tap passes one and brings its own hint type.
 */
using Game.Merge.Data;

namespace Game.Merge.MergeHints;

/// <summary>Something that the board could suggest.</summary>
internal abstract record HintOption
{
    public abstract MergeHintData ToHint();
}

internal sealed record HintOptionMerge(MergeItemRecord SourceItem, MergeItemRecord TargetItem) : HintOption
{
    /// <summary>
    /// Squares keep the order of distances, so this serves to compare pairs, not to count cells.
    /// </summary>
    public int SqrDistance => (SourceItem.Position - TargetItem.Position).SqrMagnitude;

    public override MergeHintData ToHint() => new(MergeHintType.MergeItems, SourceItem, TargetItem);
}

internal sealed record HintOptionTap(MergeItemRecord Item, MergeHintType HintType) : HintOption
{
    public override MergeHintData ToHint() => new(HintType, Item);
}

internal sealed record HintOptionInventory(MergeItemRecord Item, MergeItemRecord Inventory) : HintOption
{
    public int SqrDistance => (Item.Position - Inventory.Position).SqrMagnitude;

    public override MergeHintData ToHint() => new(MergeHintType.Inventory, Item, Inventory);
}
