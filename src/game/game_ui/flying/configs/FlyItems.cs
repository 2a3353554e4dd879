using Core.Items;
using Engine.Assets;

namespace Game.FlyItems;

/// <summary>Knows for every item how it flies.</summary>
public sealed class FlyItems : ConfigAsset
{
    private Dictionary<ItemReference, FlyItem>? _map;

    public IReadOnlyList<FlyItem> Items { get; init; } = [];

    /// <summary>For items that have no entry of their own; the first that accepts an item counts.</summary>
    public IReadOnlyList<ICustomFlyItemConfig> CustomItems { get; init; } = [];

    public FlyItemWithIcon FallbackFlyItem { get; init; } = new();

    /// <summary>Always finds something; what it finds for an unlisted item holds until the next call.</summary>
    public bool TryGetItem(ItemReference item, out IFlyItemConfigBase config)
    {
        _map ??= MapItems();
        config = _map.GetValueOrDefault(item)
            ?? CustomItems.FirstOrDefault(custom => custom.IsSuitableFor(item))
            ?? (IFlyItemConfigBase)FallbackFlyItem.SetupItem(item);
        return true;
    }

    private Dictionary<ItemReference, FlyItem> MapItems()
    {
        var map = new Dictionary<ItemReference, FlyItem>();
        foreach (var item in Items)
        {
            map[item.ItemReference] = item;
        }

        return map;
    }
}
