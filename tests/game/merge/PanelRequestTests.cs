/*
 * Checks the requests that the info panel sends, without the panel: Ask dispatches the event
 * itself, and the board, the coins and the heard events show what came of it. Reach does the same
 * for a level gained, by setting it and reporting the level-up window as closed.
 */
using Core.Events;
using Core.Items;
using Core.PlayerProfile;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Profile;

public sealed class PanelRequestTests : BoardFixture
{
    /// <summary>
    /// The second request finds nothing left to bring back, so there is one a2 and not two.
    /// </summary>
    [Fact]
    public void What_was_thrown_away_comes_back_once_to_its_cell_or_beside_it()
    {
        Board("a2 b1 .");
        Tap(0, 0);
        Ask(MergeItemEvent.TRASH, At(0, 0));
        Assert.Equal([". b1"], Look());

        Ask(MergeItemEvent.UNDO);
        Ask(MergeItemEvent.UNDO);
        Assert.Equal(["a2 b1"], Look());
    }

    [Fact]
    public void After_another_selection_nothing_comes_back()
    {
        Board("a2 b1");
        Tap(0, 0);
        Ask(MergeItemEvent.TRASH, At(0, 0));
        Tap(1, 0);
        Ask(MergeItemEvent.UNDO);
        Assert.Equal([". b1"], Look());
    }

    /// <summary>
    /// The second request for the same piece costs nothing more. Coins are paid before the piece is
    /// reported as unlocked, and only then does it count as owned, from 0 to 1.
    /// </summary>
    [Fact]
    public void Coins_tear_a_net_once_and_lift_the_fog_around_it()
    {
        Board("#a1 ~b1");
        var coins = Amount(Coin);
        var item = At(0, 0);
        Heard.Events.Clear();
        Ask(MergeItemEvent.UNLOCK, item);
        Ask(MergeItemEvent.UNLOCK, item);

        var price = Get<ItemCostManager>().GetUnlockPrice(Item("a1"));
        Assert.Equal(["a1 #b1"], Look());
        Assert.Equal(coins - price, Amount(Coin));
        Assert.Equal(
            [$"ItemEvent.CHANGE {coins} -> {coins - price}", "MergeItemEvent.UPDATED", "MergeItemEvent.UNLOCKED", "ItemEvent.CHANGE 0 -> 1"],
            Heard.Events);
    }

    [Fact]
    public void Without_enough_coins_the_net_stays()
    {
        Board("#a1 ~b1");
        Assert.True(Get<ItemManager>().Apply(new Transaction(new ConsumablePack(Coin, -Amount(Coin)), "test")));
        Ask(MergeItemEvent.UNLOCK, At(0, 0));
        Assert.Equal(["#a1 ~b1"], Look());
    }

    /// <summary>
    /// At level 4 the padlocks hold. At 5 they go, but fog beneath a padlock becomes a net. Only
    /// a2, which is then wholly free, lifts the fog beside it, at (3, 2); the cells around the new
    /// nets stay fogged.
    /// </summary>
    [Fact]
    public void Cells_open_with_the_players_level()
    {
        Board("!~a1 . !~b1 ~b2", "~b3 ~b3 ~b3 ~b3", ". . . ~b1 !a2");
        Reach(4);
        Assert.Equal("~!a1 . ~!b1 ~b2", Look()[0]);

        Reach(5);
        Assert.Equal(["#a1 . #b1 ~b2", "~b3 ~b3 ~b3 ~b3", ". . . #b1 a2"], Look());
        Assert.Contains("MergeEvent.RESTRICTION_REMOVED", Heard.Events);
    }

    private static ItemReference Coin => Get<Game.Items.ItemConfig>().Coin;

    private static void Ask(string request, MergeItemRecord? item = null) =>
        Get<EventDispatcher>().Dispatch(new MergeItemEvent(request, item));

    private void Reach(int level)
    {
        Get<IProfileManager>().Get<PlayerRecord>().Level = level;
        Get<EventDispatcher>().Dispatch(new Game.Profile.Events.LevelUpWindowEvent(Game.Profile.Events.LevelUpWindowEvent.CLOSED));
        // The cells open over time, so the board is read only after this wait.
        Host.Seconds(2);
    }
}
