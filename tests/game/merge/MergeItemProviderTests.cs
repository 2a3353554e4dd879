/*
 * Checks how transactions of the ItemManager take pieces from the merge board and put them there.
 * Apply sends several packs as one transaction, which is carried out whole or refused whole, and
 * the tests then compare the board, the inventory and the storages.
 */
using Core.Items;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;

public sealed class MergeItemProviderTests : BoardFixture
{
    [Fact]
    public void What_is_paid_comes_from_the_free_items_then_the_inventory_then_a_storage()
    {
        Board("a1 a1 #a1 a7");
        var storage = new StorageItemComponent(Item("a1"), 5);
        At(3, 0)!.AddComponent(storage);
        Record.AddItemToInventory(new MergeItemRecord(Item("a1"), AxialPosition.Zero));
        // Two free pieces, one in the inventory and five in the storage make 8; the one under the
        // net doesn't count. Paying 4 uses up the first three and takes one from the storage,
        // which leaves 4, too few for the next payment of 5.
        Assert.Equal(8, Amount(Item("a1")));

        Assert.True(Apply(("a1", -4)));
        Assert.Equal([". . #a1 a7"], Look());
        Assert.Equal([null], Record.Inventory);
        Assert.Equal(4, storage.Amount);
        Assert.False(Apply(("a1", -5)));
    }

    /// <summary>
    /// 61 of 63 cells are taken. Either pack would fit alone, but together they need three cells,
    /// so neither is placed.
    /// </summary>
    [Fact]
    public void Gifts_that_fit_only_one_by_one_are_refused_together()
    {
        Board([.. Enumerable.Repeat("b1 b2 b1 b2 b1 b2 b1 b2 b1", 6), "b1 b2 b1 b2 b1 b2 b1"]);
        Assert.False(Apply(("a1", 2), ("a2", 1)));
        Assert.Equal(61, Record.Board.Count);
        Assert.True(Apply(("a1", 1), ("a2", 1)));
        Assert.Equal("b1 b2 b1 b2 b1 b2 b1 a1 a2", Look()[6]);
    }

    [Fact]
    public void On_a_full_board_gifts_go_into_their_storage()
    {
        Board(Enumerable.Repeat("b1 b2 b1 b2 b1 b2 b1 b2 b1", 7).ToArray());
        var storage = new StorageItemComponent(Item("a1"), 1);
        At(0, 0)!.AddComponent(storage);
        Assert.True(Apply(("a1", 2)));
        Assert.Equal(3, storage.Amount);
    }

    /// <summary>
    /// One cell is free, and packs are placed in their order. If a1 comes first, it takes that cell
    /// and a2 has none. If a2 comes first, it gets the cell and all three a1 go into the storage.
    /// </summary>
    [Fact]
    public void What_a_storage_could_hold_may_still_take_the_last_place_on_the_board()
    {
        Board([.. Enumerable.Repeat("b1 b2 b1 b2 b1 b2 b1 b2 b1", 6), "b1 b2 b1 b2 b1 b2 b1 b2"]);
        At(0, 0)!.AddComponent(new StorageItemComponent(Item("a1"), 1));
        Assert.False(Apply(("a1", 3), ("a2", 1)));
        Assert.Equal(62, Record.Board.Count);
        Assert.True(Apply(("a2", 1), ("a1", 3)));
    }

    [Fact]
    public void Items_of_another_locations_board_change_there_and_nowhere_on_this_screen()
    {
        var home = Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!;
        var item = home.Config.MergeBoard.Chains[0].Stages[0].Item;
        // Counts the pieces of a freshly created layout, to which the two gifts must be added once
        // the board is prepared.
        var layout = home.Config.MergeBoard.Create().Board.Count;

        Board("b1");
        Assert.True(Get<ItemManager>().Apply(new Transaction(new ConsumablePack(item, 2), "test")));
        Assert.Equal(["b1"], Look());

        // The player has never been there.
        home.PrepareBoard();
        Assert.Equal(layout + 2, home.Record.MergeRecord.Board.Count);

        Assert.True(Get<ItemManager>().Apply(new Transaction(new ConsumablePack(item, -2), "test")));
        Assert.Equal(["b1"], Look());
    }

    private bool Apply(params (string Item, int Amount)[] packs) =>
        Get<ItemManager>().Apply(new Transaction(packs.Select(pack => new ConsumablePack(Item(pack.Item), pack.Amount)), "test"));
}
