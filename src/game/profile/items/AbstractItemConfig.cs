using Engine.Assets;

namespace Core.Items;

/// <summary>Lists items that somebody owns.</summary>
public abstract class AbstractItemConfig : ConfigAsset
{
    private readonly List<ItemReference> _items = [];

    public IReadOnlyList<ItemReference> Items => _items;
}
