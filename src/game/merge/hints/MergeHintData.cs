using Game.Merge.Data;

namespace Game.Merge;

/// <summary>What the board suggests. For a pair the first item is to be dragged onto the second.</summary>
public sealed record MergeHintData(MergeHintType Type, MergeItemRecord? ItemA = null, MergeItemRecord? ItemB = null);

public enum MergeHintType
{
    Nope = 0,
    MergeItems = 1,
    StoreTap = 2,
    Inventory = 3,
    HomeButton = 4,
    LootboxTap = 5,
    GeneratorTap = 6,
}
