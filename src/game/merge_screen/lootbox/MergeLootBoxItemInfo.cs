using Core.Items;
using Core.UI.Components;
using Engine.Ui;
using Game.Look;

namespace Game.Merge.UI;

/// <summary>One item that a lootbox can drop.</summary>
public sealed class MergeLootBoxItemInfo : ListViewComponent<ItemReference>
{
    private ItemView ItemView { get; init; } = null!;

    public static MergeLootBoxItemInfo Build(Ui place, float size) =>
        place.Element.Add(new MergeLootBoxItemInfo { ItemView = place.ItemTray(size).Get<ItemView>() });

    public override Flow Initialize()
    {
        SetItem(Model);
        return Flow.Completed;
    }

    /// <summary>Without an item there is no tray.</summary>
    public void SetItem(ItemReference? item)
    {
        SceneObject.SetActive(item is not null);
        ItemView.Item = item;
    }
}
