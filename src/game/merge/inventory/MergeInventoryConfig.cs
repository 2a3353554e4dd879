using Core.Common.Collections;
using Engine.Assets;

namespace Game.Inventory;

public sealed class MergeInventoryConfig : ConfigAsset
{
    [Needed]
    [RangeLimit(0)]
    private readonly List<int> _slotCosts = [];

    /// <summary>Coins for each slot that the player buys, in their order. All further ones cost as much as the last.</summary>
    public IReadOnlyList<int> SlotCosts => _slotCosts;
}
