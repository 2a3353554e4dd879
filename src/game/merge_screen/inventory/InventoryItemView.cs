using Core.UI.Components;
using Core.UI.StateView;

namespace Game.Merge.UI;

/// <summary>One slot of the inventory window.</summary>
public sealed partial class InventoryItemView : ListViewComponent<InventoryItemModel>
{
    public const string EMPTY = "empty";
    public const string FULL = "full";
    public const string CLOSED = "closed";
    public const string HIDE = "hide";
    private StateViewContainer _states = null!;
    private ItemView _itemView = null!;
    private SellButton _unlockButton = null!;

    /// <summary>The player wants the item back.</summary>
    public Action<InventoryItemModel>? ItemClick { get; set; }

    /// <summary>The player wants to buy the slot.</summary>
    public Action<InventoryItemModel>? UnlockCellClick { get; set; }

    public override Flow Initialize()
    {
        UpdateView();
        return Flow.Completed;
    }

    public void UpdateView()
    {
        _itemView.Item = Model.IsHide ? null : Model.Reference;
        _unlockButton.SellPrice = Model.Price;
        _states.State = Model switch
        {
            { IsHide: true } => HIDE,
            { Reference: not null } => FULL,
            { Price: not null } => CLOSED,
            _ => EMPTY,
        };
    }

    // The whole slot is the button, whatever is in it.
    private void OnItemClick()
    {
        if (Model.Reference is not null)
        {
            ItemClick?.Invoke(Model);
        }
        else if (Model.Price is not null)
        {
            OnUnlockItemClick();
        }
    }

    private void OnUnlockItemClick() => UnlockCellClick?.Invoke(Model);
}
