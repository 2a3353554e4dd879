/*
 * Tests storages and lootboxes, the board pieces that give out other pieces when they are tapped.
 * A test lays out a board, attaches a storage to a piece or has the manager place a waiting
 * lootbox, taps it and reads the board back. The first tap on a piece only selects it, so the tap
 * counts are one higher than the number of pieces expected.
 */
using Core.Items;
using Core.PlayerProfile;
using Game.Merge;
using Game.Merge.Configs;
using Game.Merge.Data;

public sealed class ProducerTests : BoardFixture
{
    private static ItemReference Lootbox => Get<LootboxGlobalConfig>().Settings[0].ItemReference;

    [Fact]
    public void Each_tap_on_a_selected_storage_takes_one_item_out_until_it_is_empty()
    {
        // Five taps for two pieces: the first selects, the second and third take one b1 each, the
        // last two find nothing left.
        Board(". a7");
        At(1, 0)!.AddComponent(new StorageItemComponent(Item("b1"), 2));
        Screen.Refresh();
        Tap(1, 0, times: 5);
        Assert.Equal([". a7 b1", ". b1"], Look());
        Assert.Equal(["MergeStorageEvent.CHANGE", "MergeItemEvent.UPDATED", "MergeItemEvent.EXTRACTED_FROM_STORAGE"],
            Heard.Events.Where(told => !told.EndsWith("SELECTED", StringComparison.Ordinal)).Take(3));
    }

    [Fact]
    public void A_full_board_leaves_everything_in_the_storage()
    {
        // 9 by 7 cells are all taken, so the taps after the selecting one find no free cell and
        // the amount must stay 2.
        Board(Enumerable.Repeat("a1 b1 a1 b1 a1 b1 a1 b1 a1", 7).ToArray());
        var storage = new StorageItemComponent(Item("b1"), 2);
        At(4, 3)!.AddComponent(storage);
        Screen.Refresh();
        Tap(4, 3, times: 3);
        Assert.Equal(2, storage.Amount);
    }

    [Fact]
    public void A_waiting_lootbox_comes_to_the_middle_drops_all_it_has_and_is_gone()
    {
        Board();
        Give(Lootbox, 2);
        Manager.TryAddLootbox();
        Assert.Equal(Lootbox, At(4, 3)!.Reference);
        // Placing the lootbox spends one of the two given.
        Assert.Equal(1, Amount(Lootbox));

        // Read before tapping, because the lootbox leaves the board with its last drop.
        var drops = At(4, 3)!.GetComponent<LootboxItemComponent>()!.Amount;
        Tap(4, 3, times: drops + 1);
        Assert.Null(At(4, 3));
        Assert.Equal(drops, Record.Board.Count);
        Look();
    }

    [Fact]
    public void A_tutorial_chooses_one_drop_and_chance_the_next()
    {
        Board();
        Give(Lootbox, 1);
        Manager.TryAddLootbox();
        Get<LootboxController>().ForceNextItem = Item("a7");
        // One tap selects and one drops, which uses up the forced item, so the property is null
        // again afterwards.
        Tap(4, 3, times: 2);
        Assert.Equal(Item("a7"), At(4, 2)!.Reference);
        Assert.Null(Get<LootboxController>().ForceNextItem);
    }

    [Fact]
    public void Without_a_free_cell_or_a_lootbox_nothing_is_placed_and_the_player_reads_why()
    {
        Board();
        Manager.TryAddLootbox();
        Assert.Empty(Look());
        Assert.True(Host.Shows("The workshop at home makes barrels."));

        Give(Lootbox, 1);
        Board(Enumerable.Repeat("a1 b1 a1 b1 a1 b1 a1 b1 a1", 7).ToArray());
        Manager.TryAddLootbox();
        // A refused lootbox must not be spent, hence the count is still 1.
        Assert.Equal(1, Get<IProfileManager>().Get<MergeLootboxRecord>().Count);
        Assert.True(Host.Shows("There's no room on the board."));
    }

    private static void Give(ItemReference item, int amount) =>
        Assert.True(Get<ItemManager>().Apply(new Transaction(new ConsumablePack(item, amount), "test")));
}
