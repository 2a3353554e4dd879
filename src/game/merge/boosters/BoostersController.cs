/*
 * Moves boosters out of the player's stock and runs their sale. PurchaseBooster opens the popup
 * and subscribes to its model, whose click leads to ProceedBoosterPurchase. That method applies
 * price and goods together, then either closes the popup or opens the bank. Placing a booster on
 * the board goes through ReduceBoosterAmount instead, which talks to the provider directly.
 */
using Bank;
using Core.Audio;
using Core.Items;
using Core.UI.Components.Window;
using Game.Audio;
using Game.Boosters.Analytics;
using Game.Boosters.Events;
using Game.Boosters.UI;
using Game.Items;

namespace Game.Boosters;

/// <summary>Takes boosters from the player's stock, and sells new ones.</summary>
public sealed class BoostersController
{
    private const string Purchase = "buy_booster";
    private const float BankTimeout = 1;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    [Inject]
    private PlayerItems ItemsConfig { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    [Inject(Optional = true)]
    private IAudioManager? AudioManager { get; set; }

    [Inject]
    private SoundConfig SoundConfig { get; set; } = null!;

    [Inject]
    private BoostersTracker Tracker { get; set; } = null!;

    [Inject]
    private BoostersItemProvider BoostersProvider { get; set; } = null!;

    /// <summary>One of them has gone onto the board. It still belongs to the player, so no transaction is made.</summary>
    public void ReduceBoosterAmount(ItemReference booster)
    {
        // Bypasses ItemManager, through which purchases go, because here the booster only changes
        // its place.
        BoostersProvider.Apply(new ConsumablePack(booster, -1));
        Dispatcher.Dispatch(new BoosterItemEvent(BoosterItemEvent.REDUCED, booster));
    }

    /// <summary>Asks the player whether to buy some.</summary>
    public void PurchaseBooster(ItemReference booster)
    {
        var model = new BoosterPurchasePopupModel(booster);
        // Each showing has a fresh model, so the handler is attached once per popup and one click
        // buys once.
        model.PurchaseClicked += ProceedBoosterPurchase;
        WindowManager.Show(model);
        Tracker.TrackPurchase("boosters_popup_show", booster);
    }

    /// <summary>Who can't pay is shown the shop.</summary>
    public void ProceedBoosterPurchase(ItemReference booster)
    {
        var config = BoostersConfig.GetConfig(booster);
        // Coins get a negative amount and boosters a positive one: with a price of 50 and an
        // amount of 3, the packs are -50 coins and +3 boosters.
        var (price, boosters) = (new ConsumablePack(ItemsConfig.Coin, -config.PurchasePrice), new ConsumablePack(booster, config.PurchaseAmount));
        var transaction = new Transaction([price, boosters], Purchase, new AnchorContext().AddPacks([boosters]));
        // Both packs are in one transaction, so its result decides for the whole sale. On false
        // the popup isn't hidden, and neither the sound nor the purchase report follows.
        if (!ItemManager.Apply(transaction))
        {
            BankMediator.Show(new BankPopupModel(Purchase, BankPopupModel.COIN), BankTimeout);
            return;
        }

        WindowManager.Hide<BoosterPurchasePopup>();
        AudioManager?.PlaySound(SoundConfig.BoosterPurchase);
        // Passing the transaction adds its payload to the report, which the report of the showing
        // lacks.
        Tracker.TrackPurchase("boosters_popup_purchase", booster, transaction);
    }
}
