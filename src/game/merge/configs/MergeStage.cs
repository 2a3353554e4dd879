using Core.Items;

namespace Game.Merge;

public sealed class MergeStage(ItemReference item, int itemValue)
{
    public ItemReference Item => item;

    /// <summary>Lootboxes choose by it what they drop.</summary>
    public int ItemValue => itemValue;
}
