/*
 * Pairs the model of the booster purchase window with its view. The view fills itself from the
 * config entry of the model's item, and a click on the button calls Purchase, which only raises
 * PurchaseClicked. The buying itself is done by whoever subscribed, here BoostersController.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Game.Merge.UI;

namespace Game.Boosters.UI;

/// <summary>Offers a handful of boosters for coins.</summary>
public sealed class BoosterPurchasePopupModel(ItemReference item) : WindowModel(PATH)
{
    public const string PATH = "Assets/GameAssets/UI/Merge/BoosterPurchasePopup";

    public event Action<ItemReference>? PurchaseClicked;

    public ItemReference Item { get; } = item;

    /// <summary>
    /// Without a subscriber the click does nothing.
    /// </summary>
    public void Purchase() => PurchaseClicked?.Invoke(Item);
}

public sealed partial class BoosterPurchasePopup : Window<BoosterPurchasePopupModel>
{
    private ItemView _itemView = null!;
    private Anchor _anchor = null!;
    private LocalizationModule _description = null!;
    private LocalizationModule _amount = null!;
    private SellButton _purchaseButton = null!;

    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    [Inject]
    private PlayerItems ItemsConfig { get; set; } = null!;

    protected override Flow Initialize()
    {
        var config = BoostersConfig.GetConfig(Model.Item);
        _itemView.Item = Model.Item;
        // The id includes the item's Guid, so each kind of booster has its own anchor.
        _anchor.SetId($"pack_{Model.Item.Guid}");
        _description.UpdateKey(config.PurchaseDescription);
        _amount.UpdateParameters([config.PurchaseAmount]);
        // The price is shown as a positive amount, while the controller negates it to charge the
        // player.
        _purchaseButton.Setup(new ConsumablePack(ItemsConfig.Coin, config.PurchasePrice));
        return Flow.Completed;
    }
}
