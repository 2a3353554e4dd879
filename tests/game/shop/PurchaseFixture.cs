/*
 * Sets up the purchase layer over a simulated store, with two products that differ in price and
 * discount. A test calls StartShop, then Buy, which only begins a purchase, and then Agree or
 * Refuse to answer the store's question; the outcome lands in Heard. The fixture is itself the
 * action queue, so goods that the inventory wants to give end up in Waiting and aren't carried
 * out. The constructor has to write the configs before OpenContent.
 */
using Core.ActionQueue;
using Core.Common;
using Core.GameState;
using Core.Purchasing.Inventory;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Core.Setup;
using Engine.Flows;
using Engine.Injection;
using Engine.Platform;
using Game.Meta;

/// <summary>The purchase layer with its store, a player who answers the store's question, and a list of what they hear.</summary>
public abstract class PurchaseFixture : PlayFixture, IActionQueue
{
    private readonly ScriptedServices _player = new();

    protected PurchaseFixture()
    {
        SystemServices.Current = _player;
        Write("Common/Configs/ProductConfig", """
            {
              "$type": "ProductConfig",
              "currency": "Items/Coin",
              "configuration": { "products": [
                { "id": "lantern.isles.few", "usd": 0.99, "packs": [{ "$type": "ConsumablePack", "reference": "Items/Coin", "amount": 500 }] },
                { "id": "lantern.isles.hat", "usd": 4.99, "discount": 20, "packs": [{ "$type": "ConsumablePack", "reference": "Items/Hat", "amount": 1 }] }
              ] }
            }
            """);
        Write("Common/Configs/StoreCatalogue", """
            { "$type": "StoreCatalogue", "products": [{ "id": "lantern.isles.few", "usd": 0.99 }, { "id": "lantern.isles.hat", "usd": 4.99 }] }
            """);
        Write("Resources/PurchasingConfig", """{ "$type": "PurchasingConfig", "defaultAppId": "lantern.isles" }""");
        Write("Resources/BuildConstants", """{ "$type": "BuildConstants" }""");
        OpenContent();
    }

    protected RecordingKTS Reports { get; } = new();

    /// <summary>What those hear who buy.</summary>
    protected List<string> Heard { get; } = [];

    /// <summary>What waits to be given.</summary>
    protected List<QueueAction> Waiting { get; } = [];

    /// <summary>
    /// The services below are looked up in the container at each use, so after a restart they are
    /// those of the new game.
    /// </summary>
    protected PurchaseManager Purchases => Container.Get<PurchaseManager>();

    protected InventoryManager Inventory => Container.Get<InventoryManager>();

    protected SimulatedStore Store => Container.Get<SimulatedStore>();

    protected PaymentProfile History => Profile.Get<PaymentProfile>();

    protected PurchaseLedger Ledger => Profile.Get<PurchaseLedger>();

    protected Product Few => Container.Get<ProductConfigRepository>().Get("lantern.isles.few")!;

    protected Product HatProduct => Container.Get<ProductConfigRepository>().Get("lantern.isles.hat")!;

    /// <summary>
    /// Producers aren't kept, so a test has to call Inventory.Produce itself to fill Waiting.
    /// </summary>
    void IActionQueue.Install(IQueueActionProducer producer)
    {
    }

    void IActionQueue.Uninstall(IQueueActionProducer producer)
    {
    }

    /// <summary>
    /// Both ways into the queue only note the action, whatever its priority; a test that wants its
    /// effect has to execute it.
    /// </summary>
    void IActionQueue.Enqueue(string priority, QueueAction action) => Waiting.Add(action);

    void IActionQueue.Execute(string priority, QueueAction action, bool immediately) => Waiting.Add(action);

    protected void StartShop()
    {
        Start();
        // Start alone isn't enough to sell: until the store is available a purchase fails with
        // ProductUnavailable.
        Until(() => Purchases.Available);
    }

    protected void Buy(Product product, Action<Purchase>? onSuccess = null) => Purchases.Purchase(
        product,
        new PurchaseStatistic { Tab = "coin", Item = product.ID },
        purchase =>
        {
            // Noted before onSuccess runs, so "paid" is in the list even when onSuccess throws.
            Heard.Add($"paid {purchase.Product.ID}");
            onSuccess?.Invoke(purchase);
        },
        (purchase, reason) => Heard.Add($"{reason} {purchase.Product.ID}"));

    protected void Agree() => Answer(1);

    protected void Refuse() => Answer(0);

    /// <summary>Waits until the store has nothing left to deliver, and until all that is known is written.</summary>
    protected void Settle()
    {
        // A missing file counts as settled too, since null isn't true. The frames after it let the
        // game write what it has learned.
        Until(() => Persistence.LoadUnsafe(SimulatedStore.FILE)?.Contains("TransactionID") != true);
        Frames(2);
    }

    /// <summary>
    /// The limit is 20 seconds of real time, not of the game's clock. Each try moves the game on by
    /// one frame, because nothing else does so while the test waits.
    /// </summary>
    protected void Until(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            Frames(1);
            return condition();
        },
        TimeSpan.FromSeconds(20)));

    protected override void Install(Container container)
    {
        container.AddInstance(this, As.Interfaces);
        container.AddInstance(new KeysAsTexts());
        container.AddInstance(Reports);
        // This state's name turns up as the screen in the purchase statistic and in the reports.
        container.AddInstance(new GameStateHolder { CurrState = typeof(MetaState) });
        container.Install<PurchaseInstaller>();
        container.AddSetupable<Consent>();
    }

    private void Answer(int button)
    {
        _player.Answer(button);
        // The answer reaches the callbacks of Buy within this frame.
        Frames(1);
    }

    /// <summary>
    /// Grants the GDPR step at once, without asking the player.
    /// </summary>
    [Setup(Grant = [SetupID.GDPR])]
    private sealed class Consent : ISetupable
    {
        public Flow<bool> Setup() => Flow.FromResult(true);
    }
}
