/*
 * Checks scissors, the purchase of new ones and bonus items on the home board. Tools are either
 * put straight onto the board or given to the stock and fetched with their button. A cut is saved
 * at once and shown over time, so several tests act between the two, by hiding the screen or
 * taking the pieces away, and then compare record and screen through Look.
 */
using Core.Items;
using Game.Boosters;
using Game.Merge.Configs;
using Game.Merge.Data;

public sealed class BoosterTests : HomeBoardFixture
{
    [Fact]
    public void Scissors_cut_an_item_into_two_of_the_stage_before()
    {
        Board("a3 . a7");
        Put("Scissors", 1, 0, new BoosterItemComponent(BoosterType.Scissors));
        Heard.Events.Clear();
        Drag(1, 0, 0, 0);

        // Saved before the scissors have even begun, so nothing is lost if the game ends now.
        Assert.Equal([Item("a2"), Item("a2"), Item("a7")], Record.Board.Values.OrderBy(item => item.Reference == Item("a7")).Select(item => item.Reference));
        // Gives the cut time to play out; Look would fail while the cells still show something
        // other than the record.
        Host.Seconds(1.5);
        Assert.Equal(["a2 a2 a7"], Look());
        // Earlier selection events vary in interest, so the last six are compared. The final two
        // tell of the cut itself: the one a3 is gone, 1 -> 0, and two a2 have come, 0 -> 2.
        Assert.Equal(
            [
                "MergeItemEvent.SELECTED",
                "BoosterItemEvent.USED",
                "MergeItemEvent.SLICED",
                "ItemEvent.CHANGE 0 -> 0",
                "ItemEvent.CHANGE 1 -> 0",
                "ItemEvent.CHANGE 0 -> 2",
            ],
            Heard.Events[^6..]);
        Assert.Equal(Item("a2"), Manager.SelectedCell!.Item!.Reference);
        Tap(0, 0);
    }

    [Fact]
    public void Leaving_the_board_while_the_scissors_are_at_work_loses_nothing()
    {
        Board("a3 . a7");
        Put("Scissors", 1, 0, new BoosterItemComponent(BoosterType.Scissors));
        Drag(1, 0, 0, 0);
        // Hides the screen right after the drop, before the cut has been shown. The gain of two a2
        // must still be reported, and the reopened board must show both and let them be selected.
        _ = Screen.Hide();
        Host.Seconds(1);
        Assert.Contains("ItemEvent.CHANGE 0 -> 2", Heard.Events);
        _ = Screen.Show();
        Host.Seconds(1);
        Assert.Equal(["a2 a2 a7"], Look());
        Tap(0, 0);
        Assert.Equal(Item("a2"), Manager.SelectedCell!.Item!.Reference);
    }

    /// <summary>
    /// With one a2 taken the other remains at column 1; with both taken the board is empty, which
    /// the empty text stands for because Look then returns no rows.
    /// </summary>
    [Theory]
    [InlineData(1, ". a2")]
    [InlineData(2, "")]
    public void What_is_taken_away_while_the_scissors_are_at_work_does_not_come_back(int taken, string left)
    {
        Board("a3");
        Put("Scissors", 1, 0, new BoosterItemComponent(BoosterType.Scissors));
        Drag(1, 0, 0, 0);
        // Comes directly after the drop, when both a2 are already saved but the cut is still being
        // shown. Its end must not put back what was removed.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Item("a2"), -taken), TransactionSource.ADMIN));
        Host.Seconds(1.5);
        Assert.Equal(left.Length > 0 ? [left] : [], Look());
    }

    [Fact]
    public void A_first_stage_can_t_be_cut()
    {
        Board("a1");
        Put("Scissors", 3, 3, new BoosterItemComponent(BoosterType.Scissors));
        Drag(3, 3, 0, 0);
        Assert.True(Host.Shows("There's nothing to cut here"));
        // Counts the a1 and the scissors: the refused tool isn't used up.
        Assert.Equal(2, Record.Board.Count);
    }

    [Fact]
    public void A_tool_comes_from_the_stock_to_the_middle_of_the_board()
    {
        Board("a1");
        var scissors = Get<BoostersConfig>().Boosters[0].Item;
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(scissors, 1), TransactionSource.ADMIN));
        Host.Tap("Scissors/Button");
        // Column 4, row 3 is the middle of the 9 by 7 board. The tool moves there from the stock,
        // so the board holds two items and the amount falls back to 0.
        Assert.Equal(scissors, At(4, 3)!.Reference);
        Assert.Equal((2, 0), (Record.Board.Count, Amount(scissors)));
    }

    /// <summary>
    /// With 60 coins the purchase leaves 0 and brings 3 scissors; with 59 nothing is spent or
    /// gained and the popup stays open.
    /// </summary>
    [Theory]
    [InlineData(60, 0, 3)]
    [InlineData(59, 59, 0)]
    public void Who_has_used_up_all_tools_can_buy_new_ones(int coins, int coinsLeft, int bought)
    {
        var scissors = Get<BoostersConfig>().Boosters[0].Item;
        // The button is missing for a player who has never had scissors. Giving one and taking it
        // back leaves an empty stock with the button in place, which is the state this test needs.
        Assert.Null(Host.TryFind("Scissors/Button"));
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(scissors, 1), TransactionSource.ADMIN));
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(scissors, -1), TransactionSource.ADMIN));
        SetCoins(coins);
        Host.Tap("Scissors/Button");
        Host.Seconds(1);
        Host.Tap("BoosterPurchasePopup/Buy");
        Host.Seconds(1);
        Assert.Equal((coinsLeft, bought, bought == 0), (Amount(Coin), Amount(scissors), Host.TryFind("BoosterPurchasePopup") is not null));
        Assert.Equal(bought == 0, Host.Shows("Picnic"));
    }

    [Fact]
    public void The_second_tap_on_a_bonus_item_uses_it_up()
    {
        Board("d1");
        Tap(0, 0);
        Assert.Equal(100, Amount(Coin));
        Tap(0, 0);
        // The bonus item d1 raises the coins from 100 to 110 and leaves its cell empty.
        Assert.Equal((110, null), (Amount(Coin), At(0, 0)));
        Assert.Equal(
            ["MergeItemEvent.SELECTED", "MergeItemEvent.DESELECTED", "MergeEvent.BONUS_ITEM_CONSUMED", "ItemEvent.CHANGE 1 -> 0"],
            Heard.Events[^4..]);
    }

    [Fact]
    public void What_comes_to_the_place_of_a_used_item_is_only_selected_by_the_first_tap()
    {
        Board("", "", "", ". . . . d1");
        Tap(4, 3, times: 2);
        // The lootbox lands in the cell that the used d1 has just left. If the old selection were
        // still in force, the next tap would open the box instead of selecting it, so one record
        // must remain.
        Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Get<LootboxGlobalConfig>().Settings[0].ItemReference, 1), TransactionSource.ADMIN));
        Manager.TryAddLootbox();
        Tap(4, 3);
        Assert.Single(Record.Board);
    }

    [Fact]
    public void A_bonus_item_stays_when_there_is_no_room_for_what_it_gives()
    {
        // Fills all 63 cells, 7 rows of 9, with d1 in the middle.
        Board(Enumerable.Repeat("a7 a7 a7 a7 d1 a7 a7 a7 a7", 7).ToArray());
        // The flags 36 are Instance (4) and NonPublic (32), which reach the private field. Chain d
        // now gives a1, an item that needs a cell, where coins would need none.
        typeof(MergeBonusChainConfig).GetField("_bonusItem", (System.Reflection.BindingFlags)36)!.SetValue(Config.Chains[3], Item("a1"));
        Tap(4, 3, times: 2);
        Assert.Equal(Item("d1"), At(4, 3)!.Reference);
        Assert.True(Host.Shows("There's no room on the board"));
    }
}
