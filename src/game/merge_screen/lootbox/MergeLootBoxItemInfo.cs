using Core.Items;
using Core.UI.Components;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

/// <summary>One item that a lootbox can drop.</summary>
public sealed class MergeLootBoxItemInfo : ListViewComponent<ItemReference>
{
    private ItemView _itemView = null!;

    public static MergeLootBoxItemInfo Build(Ui place, float size) =>
        place.Element.Add(new MergeLootBoxItemInfo { _itemView = place.ItemTray(size).Get<ItemView>() });

    public override Flow Initialize()
    {
        SetItem(Model);
        return Flow.Completed;
    }

    /// <summary>Without an item there is no tray.</summary>
    public void SetItem(ItemReference? item)
    {
        SceneObject.SetActive(item is not null);
        _itemView.Item = item;
    }
}
