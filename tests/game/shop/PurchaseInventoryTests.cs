/*
 * Checks what the inventory keeps on the disk: purchases that were begun and transactions whose
 * goods are still to be given. The tests damage the file, make writing fail through
 * SafeFile.BeforeStep, or fill the inventory directly, and then call Inventory.Produce and count
 * Waiting, which gets one action for each transaction that still has goods.
 */
using Core.Common;
using Core.Purchasing.Inventory;
using Core.Purchasing.Runtime;
using Engine.Files;

public sealed class PurchaseInventoryTests : PurchaseFixture
{
    private static string? File => Persistence.Exists(InventoryManager.INVENTORY_FILE)
        ? Persistence.LoadUnsafe(InventoryManager.INVENTORY_FILE)
        : null;

    public override void Dispose()
    {
        // The hook is static, so one left behind would make writes fail in later tests.
        SafeFile.BeforeStep = null;
        base.Dispose();
    }

    /// <summary>
    /// An empty file, "null" and an unknown key count as undamaged, so no copy is kept. A file cut
    /// off in its second transaction still gives the first. A transaction loses only the packs
    /// whose item can't be found, and gives nothing when none is left. Zero bytes between two
    /// transactions cost neither of them.
    /// </summary>
    [Theory]
    [InlineData("", 0, false)]
    [InlineData("null", 0, false)]
    [InlineData("""{"Transactions":[{"Payload":"a","Packs":[HAT]},{"Payload":"b","Packs":[HAT]}],"Later":{}}""", 2, false)]
    [InlineData("""{"Purchases":[{"Payload":"p"},7],"Transactions":[{"Payload":"a","Packs":"?"},{"Payload":"b","Packs":[HAT]}]}""", 1, true)]
    [InlineData("""{"Transactions":[{"Payload":"a","Packs":[HAT]},{"Payload":"b","Pac""", 1, true)]
    [InlineData("""{"Transactions":[{"Payload":"a","Packs":[LOST,HAT]},{"Payload":"b","Packs":[LOST]}]}""", 1, true)]
    [InlineData("""{"Transactions":[{"Payload":"a","Packs":[HAT]},ZEROS{"Payload":"b","Packs":[HAT]}]}""", 2, true)]
    public void A_damaged_file_loses_only_what_is_broken_and_is_kept_once(string text, int goods, bool isKept)
    {
        text = text.Replace("HAT", Pack(Hat.Guid)).Replace("LOST", Pack("0123456789abcdef0123456789abcdef")).Replace("ZEROS", "\0\0");
        Persistence.Save(InventoryManager.INVENTORY_FILE, text);
        StartShop();
        // The second start must not make a second copy of the same damaged file.
        StartShop();
        Inventory.Produce(null, typeof(object));
        Assert.Equal(goods, Waiting.Count);

        // The purchase makes the inventory write its file again; the copy has to hold the old text
        // all the same.
        Buy(Few);
        Frames(1);
        var kept = Directory.GetFiles(Persistence.PATH, InventoryManager.INVENTORY_FILE + "_*");
        Assert.Equal(isKept ? [text] : [], kept.Select(System.IO.File.ReadAllText));
    }

    [Fact]
    public void A_purchase_is_on_the_disk_while_the_player_is_asked_even_if_the_disk_refuses_at_first()
    {
        ExpectError("can't be saved and will be tried again");
        StartShop();
        SafeFile.BeforeStep = () => throw new IOException("The disk is full");
        Buy(HatProduct);
        Frames(2);
        // Nobody has answered the store yet, so the purchase is still open when its first write
        // fails.
        Assert.Null(File);

        SafeFile.BeforeStep = null;
        // Three seconds of game time are enough for the next try.
        Frames(30, 0.1);
        Assert.Matches(
            """^\{"Products":\[],"Purchases":\[\{"Payload":"[0-9a-f-]{36}:\d+","Product":\{"__type":"Product","ID":"lantern.isles.hat","USD":4.99,"Packs":\[\{"__type":"ConsumablePack".*],"Discount":20},"Statistic":\{"Screen":"MetaState","Item":"lantern.isles.hat","Position":0,"Tab":"coin","BankExpanded":false},"Timestamp":\d+}],"Transactions":\[]}$""",
            File);
    }

    [Fact]
    public void The_inventory_knows_the_last_hundred_purchases()
    {
        StartShop();
        // The list fixes the purchases; a lazy query would create new ones, with other payloads,
        // each time it is read.
        var purchases = Enumerable.Range(0, 101).Select(_ => new Purchase(Few, new PurchaseStatistic())).ToList();
        purchases.ForEach(Inventory.AddPurchase);
        Assert.Equal(purchases[^1].Payload, Inventory.GetPurchase(Few.ID)!.Payload);

        // The last hundred are removed and the first is left out. It is gone nevertheless, because
        // the 101st pushed it out.
        purchases.Skip(1).ToList().ForEach(Inventory.RemovePurchase);
        Assert.Null(Inventory.GetPurchase(Few.ID));
    }

    [Fact]
    public void A_feature_that_gives_goods_itself_leaves_none_to_be_given_again()
    {
        StartShop();
        Purchases.DebugInventory(Few);
        Purchases.DebugInventory(HatProduct);
        Inventory.AddHandler(new Taker(HatProduct));
        Inventory.Produce(null, typeof(object));
        // The handler takes the hat, so only Few is left to wait.
        Assert.Single(Waiting);

        Purchases.DebugInventory(HatProduct);
        Waiting.Clear();
        Inventory.Produce(null, typeof(object));
        // Few waits again because its transaction was never removed, while the new hat has gone to
        // the handler.
        Assert.Single(Waiting);
    }

    private static string Pack(string item) => $$"""{"__type":"ConsumablePack","Reference":"{{item}}","Amount":1}""";

    private sealed class Taker(Product product) : IInventoryHandler
    {
        public int Priority => 0;

        /// <summary>
        /// True claims the purchase, and its goods are then no longer produced.
        /// </summary>
        public bool Handle(Purchase purchase) => purchase.Product.ID == product.ID;
    }
}
