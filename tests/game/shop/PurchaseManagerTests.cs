/*
 * Follows purchases from the store's question to the goods, through success, refusal, failure, a
 * restart and a full disk. Store.Next picks how the store ends a purchase that the player agrees
 * to; Heard shows what the buyer is told, History what counts as paid, and Inventory what is still
 * open or waiting to be given. Goods that the buyer didn't receive come back through
 * Inventory.Produce, and Restored runs such an action to get at its transaction.
 */
using Core.Common;
using Core.Events;
using Core.Purchasing.Inventory;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Engine.Files;

public sealed class PurchaseManagerTests : PurchaseFixture
{
    [Fact]
    public void What_is_paid_is_handed_over_counted_and_reported_once()
    {
        StartShop();
        var told = new Listener();
        // Has to come before the purchase, or the listener would miss its event.
        Container.Inject(told);

        Buy(HatProduct, purchase => Heard.Add($"{purchase.Metadata!.Currency} {purchase.Metadata.Price} {purchase.Metadata.PriceString}"));
        // Nothing is told before the player has answered.
        Assert.Empty(Heard);
        Agree();

        Assert.Equal(["paid lantern.isles.hat", "USD 4.99 store.price 4 99"], Heard);
        Assert.Equal(["PurchaseEvent.SUCCESS lantern.isles.hat"], told.Events);
        Assert.Equal((1, 4.99f), (History.PaymentCnt, History.PaymentSum));
        var report = Assert.Single(Reports.Lines);
        // The report has prices in cents, so 4.99 becomes 499. The text between this beginning and
        // the end checked below is left open.
        Assert.StartsWith("payments_client currency=USD price=499 usd_price=499 store_id=lantern.isles.hat", report);
        Assert.EndsWith("screen=MetaState campaign= category= type= item=lantern.isles.hat segment= position=0 discount=20 value=0", report);
        Settle();
        // Once all is handed over, neither the purchase nor a transaction is left in the file.
        Assert.DoesNotContain("Payload", Persistence.LoadUnsafe(InventoryManager.INVENTORY_FILE));
    }

    [Fact]
    public void A_cancelled_purchase_is_forgotten_and_a_declined_one_may_still_arrive()
    {
        StartShop();
        Buy(Few);
        Refuse();
        Assert.Null(Inventory.GetPurchase(Few.ID));

        Store.Next = SimulatedStore.Outcome.Declined;
        Buy(Few);
        Agree();
        // Unlike a cancelled purchase, a declined one stays in the inventory, so that a late
        // delivery can still be matched to it. It isn't counted as paid.
        Assert.NotNull(Inventory.GetPurchase(Few.ID));
        Assert.Equal(["UserCancelled lantern.isles.few", "Declined lantern.isles.few"], Heard);
        Assert.Equal(0, History.PaymentCnt);
    }

    [Fact]
    public void One_thing_is_sold_at_a_time()
    {
        StartShop();
        Buy(Few);
        // The first purchase is still waiting for its answer, and an answer frees the way for the
        // next.
        Assert.Throws<InvalidOperationException>(() => Buy(HatProduct));
        Agree();
        Buy(HatProduct);
        Agree();
        Assert.Equal(["paid lantern.isles.few", "paid lantern.isles.hat"], Heard);
    }

    [Fact]
    public void Nothing_is_sold_while_the_store_lacks_a_product()
    {
        // Without setup the store knows no products, so the purchase fails at once, with no
        // question, and leaves nothing in the inventory.
        Start(setup: false);
        Buy(Few);
        Assert.Equal(["ProductUnavailable lantern.isles.few"], Heard);
        Assert.Null(Inventory.GetPurchase(Few.ID));
        Assert.Null(Purchases.GetPrice(Few));
    }

    [Fact]
    public void Goods_that_can_not_be_handed_over_wait_for_later_and_the_next_purchase_goes_on()
    {
        ExpectError("Bad luck");
        StartShop();
        Buy(Few, _ => throw new InvalidOperationException("Bad luck"));
        Agree();
        // The buyer hears both: "paid" is noted before the exception, and the exception is then
        // told as a failure. The goods stay in the inventory.
        Assert.Equal(["paid lantern.isles.few", "Unknown lantern.isles.few"], Heard);
        Inventory.Produce(null, typeof(object));
        Assert.Single(Waiting);

        Buy(Few);
        Agree();
        // The first purchase counts too, since it was paid even though its goods weren't handed
        // over.
        Assert.Equal(2, History.PaymentCnt);
    }

    [Fact]
    public void What_arrives_after_a_restart_is_the_purchase_that_was_begun()
    {
        StartShop();
        Store.Next = SimulatedStore.Outcome.AfterRestart;
        Buy(Few);
        // Read before the answer, to recognise the same purchase after the restart.
        var payload = Inventory.GetPurchase(Few.ID)!.Payload;
        Agree();
        Assert.Equal(["Unknown lantern.isles.few"], Heard);
        Quit();

        StartShop();
        // The delivery left over from the first run comes in here, without a new purchase.
        Settle();

        Inventory.Produce(null, typeof(object));
        var goods = Restored(Assert.Single(Waiting));
        // The tab comes from the statistic given to Buy before the restart, which shows that the
        // stored purchase was used and not a new one.
        Assert.Equal((payload, "coin", "lantern.isles.few"), (goods.Payload, goods.BankTab, goods.ProductID));
        Assert.Equal((1, null), (History.PaymentCnt, Inventory.GetPurchase(Few.ID)));

        // Until its transaction is removed, each Produce would offer the goods again.
        Inventory.RemoveTransaction(goods);
        Waiting.Clear();
        Inventory.Produce(null, typeof(object));
        Assert.Empty(Waiting);
    }

    [Fact]
    public void A_doubtful_failure_counts_only_when_nothing_arrives_for_half_a_minute()
    {
        StartShop();
        Purchases.WaitsForProof = true;
        Store.Next = SimulatedStore.Outcome.AfterRestart;
        Buy(Few);
        Agree();
        // 295 frames of 0.1 s are 29.5 s, just under the limit; the next ten pass it.
        Frames(295, 0.1);
        Assert.Empty(Heard);
        Frames(10, 0.1);
        Assert.Equal(["Unknown lantern.isles.few"], Heard);

        IStoreListener listener = Purchases;
        Buy(HatProduct);
        // A doubtful failure comes in while the question is still open. The payment that follows
        // settles it, so even 40 s later no failure is told.
        listener.OnPurchaseFailed(null, StoreFailure.Unknown);
        Agree();
        Frames(400, 0.1);
        Assert.Equal("paid lantern.isles.hat", Heard[^1]);
    }

    [Fact]
    public void The_simulated_store_has_three_things_a_day_and_counts_none_that_a_full_disk_has_prevented()
    {
        ExpectError("The disk is full");
        StartShop();
        SafeFile.BeforeStep = () => throw new IOException("The disk is full");
        // The store can't write this sale, so it fails and doesn't use up one of the day's three.
        Buy(Few);
        Agree();
        SafeFile.BeforeStep = null;
        Assert.Equal(["Unknown lantern.isles.few"], Heard);

        // Three of these four are sold and the fourth is refused.
        for (var i = 0; i < 4; i++)
        {
            Buy(Few);
            Agree();
        }

        Assert.Equal("SoldOut lantern.isles.few", Heard[^1]);
        Assert.Equal(3, History.PaymentCnt);

        Clock.Advance(TimeMachine.DAY_IN_S);
        Buy(Few);
        Agree();
        Assert.Equal(4, History.PaymentCnt);
    }

    private PurchaseTransaction Restored(Core.ActionQueue.QueueAction action)
    {
        // The action gives its transaction away as an event, so a listener has to be injected
        // before the action is executed. The result is there only if the event comes during
        // Execute.
        var listener = new Listener();
        Container.Inject(listener);
        Container.Inject(action);
        action.Execute(() => { }, () => { });
        return listener.Transaction!;
    }

    private sealed class Listener
    {
        public List<string> Events { get; } = [];

        public PurchaseTransaction? Transaction { get; private set; }

        /// <summary>
        /// Success and failure go into one list, so a test sees their order and also that nothing
        /// else was sent.
        /// </summary>
        [EventHandler(PurchaseEvent.SUCCESS)]
        [EventHandler(PurchaseEvent.FAILURE)]
        private void Hear(PurchaseEvent purchase) => Events.Add($"{purchase.Type} {purchase.Purchase!.Product.ID}");

        [EventHandler(Core.Purchasing.Events.RestorePurchaseEvent.RESTORE)]
        private void Restore(PurchaseTransaction transaction) => Transaction = transaction;
    }
}
