/*
 * Gives shop tests the steps of a purchase: Enter opens a tab, Buy taps a price and answers the
 * store's question, Take accepts the reward. They are called in this order, because the purse
 * changes with Take and not with the payment.
 */
using Bank;
using Core.Items;
using Core.PlayerProfile;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Driver;

/// <summary>The shop of the real game, with somebody who goes there.</summary>
public abstract class BankFixture : LocationFixture
{
    /// <summary>
    /// Places of the buttons in the store's question, as Services.Answer expects them.
    /// </summary>
    protected const int Yes = 1;
    protected const int No = 0;

    /// <summary>
    /// Looked up at each use and not kept, since a test may start the game several times.
    /// </summary>
    protected static SimulatedStore Store => Get<SimulatedStore>();

    protected static PaymentProfile Payments => Get<ProfileManager>().Get<PaymentProfile>();

    protected static Game.Items.ItemConfig Items => Get<Game.Items.ItemConfig>();

    /// <summary>Coins, energy and oil.</summary>
    protected static (int Coins, int Energy, int Oil) Purse => (Amount(Items.Coin), Amount(Items.Energy), Amount(Items.MetaEnergy));

    protected static int Amount(ItemReference item) => Get<ItemManager>().Get<ConsumablePack>(item).Amount;

    protected static void Enter(HeadlessHost game, string tab = BankPopupModel.COIN)
    {
        game.Tap(tab == BankPopupModel.COIN ? "Coins" : "Energy");
        game.Until(() => game.TryFind("Bank/Body") is not null);
        game.Seconds(1);
    }

    /// <summary>Taps the price on a tile, and answers the store.</summary>
    protected static void Buy(HeadlessHost game, string tile, int answer = Yes)
    {
        game.Tap($"bank.{tile}/Buy");
        // The question needs a moment to come up before it can be answered.
        game.Frames(2);
        game.Services.Answer(answer);
    }

    protected static void Take(HeadlessHost game)
    {
        game.Until(() => game.TryFind("BankRewardPopup") is not null);
        game.Seconds(1);
        game.Tap("BankRewardPopup/Body/Take");
        game.Until(() => game.TryFind("BankRewardPopup") is null);
        game.Seconds(1);
    }
}
