/*
 * Plays visits to the shop in the running game: purchases that succeed, fail or come late, how the
 * window folds and fits, and how a visit ends. Most tests start a game, go in with Enter, and use
 * Buy and Take from BankFixture. A new player has 100 coins, 100 energy and 20 oil, which the
 * expected purses build on. The store's behaviour is set through Store, after the game has started
 * and before the purchase.
 */
using System.Numerics;
using Bank;
using Core.Purchasing.Store;
using Core.UI.Components.Window;
using Engine.Input;
using Engine.Scenes;

public sealed class BankTests : BankFixture
{
    /// <summary>
    /// The sums include what the player had: the picnic adds 1200 coins, 100 energy and 70 oil to
    /// 100, 100 and 20.
    /// </summary>
    [Theory]
    [InlineData("coins1", 600, 100, 20, 0.99f)]
    [InlineData("coins2", 1750, 100, 20, 2.99f)]
    [InlineData("coins3", 3100, 100, 20, 4.99f)]
    [InlineData("picnic", 1300, 200, 90, 1.99f)]
    [InlineData("cellar", 7100, 300, 120, 9.99f)]
    public void What_is_bought_is_in_the_purse_when_the_player_has_taken_it(string tile, int coins, int energy, int oil, float usd)
    {
        using var game = Play();
        Enter(game);
        game.Tap("bank.more");
        game.Seconds(1);
        Buy(game, tile);
        game.Seconds(1);
        // Paid for, but not yet taken: the purse must not change before the reward is accepted.
        Assert.Equal((100, 100, 20), Purse);

        Take(game);
        Assert.Equal((coins, energy, oil), Purse);
        Assert.Equal((1, usd), (Payments.PaymentCnt, Payments.PaymentSum));
        // Taking the reward also closes the shop.
        Assert.Null(game.TryFind("Bank/Body"));
    }

    [Fact]
    public void The_last_tile_of_the_unfolded_shop_fills_its_lower_corner()
    {
        using var game = Play();
        Enter(game);
        game.Tap("bank.more");
        game.Seconds(1);
        var prices = new[] { "coins3", "coins2", "coins1" }.Select(tile => game.PointOf(game.Find($"bank.{tile}/Buy")).Y).ToList();
        // Y grows downwards, so the largest is the lowest. Tiles in the same row may share it, and
        // coins1, the last in the list, must not be above any other.
        Assert.Equal(prices.Max(), prices[^1]);
    }

    [Fact]
    public void The_unfolded_shop_fits_into_a_window_that_becomes_smaller()
    {
        using var game = Play();
        Enter(game);
        game.Tap("bank.more");
        game.Seconds(1);
        game.Resize(1024, 768);
        game.Seconds(1);
        var (shop, close) = (game.Find("Bank").Rect, game.Find("Bank/Body/Close").Rect);
        // The two rects have their own origins, so the corner of the close button goes through
        // world space into the units of the shop before it is compared with the shop's edge.
        Assert.InRange(shop.ToLocal(close.ToWorldPoint(new Vector3(close.Rect.Max, 0))).X, 0, shop.Rect.Max.X);
    }

    [Fact]
    public void Tiles_of_two_tabs_never_stand_side_by_side_however_quick_the_player_is()
    {
        using var game = Play();
        Enter(game);
        game.Tap("bank.more");
        // Tapped without a pause, while the first tab is still unfolding.
        game.Tap("energy/Closed");
        game.Seconds(1);
        // Exactly one of the two may be seen: both would be a mixture of the tabs, neither an
        // empty shop.
        Assert.NotEqual(game.Shows("Snack"), game.Shows("A Boot of Coins"));
    }

    [Fact]
    public void Energy_is_paid_with_coins_and_who_has_too_few_lands_where_there_are_more()
    {
        using var game = Play();
        Enter(game, BankPopupModel.ENERGY);
        game.Tap("bank.feast/Buy");
        game.Frames(2);
        // While the purchase is under way a second tap must not buy another feast.
        Assert.False(game.CanTap("bank.feast/Buy"));
        Take(game);
        // A feast costs 60 coins and gives 100 energy: 100 - 60 is 40, and 100 + 100 is 200.
        Assert.Equal((40, 200, 20), Purse);

        Enter(game, BankPopupModel.ENERGY);
        game.Tap("bank.feast/Buy");
        game.Seconds(1);
        // 40 coins are too few for 60, so nothing is taken, and the tab with coins opens, where
        // the picnic is.
        Assert.Equal(((40, 200, 20), true), (Purse, game.Shows("Picnic")));
    }

    /// <summary>
    /// The player says no, the store declines, or it can't be reached. In the last case no question
    /// is asked, hence the answer null.
    /// </summary>
    [Theory]
    [InlineData(SimulatedStore.Outcome.Delivered, No, true, "Nothing bought")]
    [InlineData(SimulatedStore.Outcome.Declined, Yes, true, "Nothing bought")]
    [InlineData(SimulatedStore.Outcome.Delivered, null, false, "No connection")]
    public void Who_gets_nothing_reads_so_and_can_try_again(SimulatedStore.Outcome outcome, int? answer, bool isReachable, string message)
    {
        using var game = Play();
        Enter(game);
        (Store.Next, Store.IsReachable) = (outcome, isReachable);
        game.Tap("bank.picnic/Buy");
        game.Frames(2);
        Assert.Equal(answer is null, game.Services.Question is null);
        if (answer is { } button)
        {
            game.Services.Answer(button);
        }

        game.Seconds(1);
        Assert.True(game.Shows(message));
        Assert.Equal((100, 100, 20), Purse);

        // The outcome is not set back, because it counts for one purchase: after a refusal the
        // next one is delivered.
        Store.IsReachable = true;
        game.Tap("AlertPopup/Button");
        game.Seconds(1);
        Buy(game, "picnic");
        Take(game);
        Assert.Equal((1300, 200, 90), Purse);
    }

    [Fact]
    public void Who_wants_more_than_there_is_in_a_day_reads_so_once()
    {
        using var game = Play();
        // Uses up the day's sales, so that the next purchase is one too many.
        for (var i = 0; i < SimulatedStore.SALES_A_DAY; i++)
        {
            Enter(game);
            Buy(game, "picnic");
            Take(game);
        }

        Enter(game);
        game.Tap("bank.picnic/Buy");
        game.Frames(2);
        Assert.Equal("The shelves are empty", game.Services.Question?.Title);
        game.Services.Answer(0);
        game.Seconds(1);
        // The store's own question has told the player already, so the shop adds no alert, and the
        // tile can be tapped again.
        Assert.Equal((null, true), (game.TryFind("AlertPopup"), game.CanTap("bank.picnic/Buy")));
    }

    [Fact]
    public void Where_no_way_leads_to_the_store_nobody_knows_its_prices()
    {
        using var game = Play();
        Store.IsReachable = false;
        Enter(game);
        Assert.Equal((false, true), (game.Shows("$1.99"), game.Shows("...")));
    }

    [Fact]
    public void What_comes_late_lets_the_player_go_and_finds_them_wherever_they_are()
    {
        using var game = Play();
        Enter(game);
        Store.Next = SimulatedStore.Outcome.Late;
        Buy(game, "picnic");
        // The waiting screen can't be left at 29 seconds, not even with Escape. At 31 it has a
        // button to close it.
        game.Seconds(29);
        game.Press(Key.Escape);
        Assert.NotNull(game.TryFind("BlockScreen"));
        game.Seconds(2);
        game.Tap("BlockScreen/Body/Close");
        game.Seconds(1);
        Assert.Equal((null, null), (game.TryFind("BlockScreen"), game.TryFind("Bank/Body")));

        Enter(game);
        // The late picnic is still open, and until it is settled another purchase is turned down.
        game.Tap("bank.cellar/Buy");
        game.Seconds(1);
        Assert.True(game.Shows("Nothing bought"));
        game.Tap("AlertPopup/Button");
        game.Seconds(1);
        game.Press(Key.Escape);

        game.Until(() => game.TryFind("BankRewardPopup") is not null, 20);
        Take(game);
        // The picnic alone has arrived; the cellar that was turned down has left no trace.
        Assert.Equal((1300, 200, 90), Purse);
    }

    [Fact]
    public void What_comes_late_is_given_by_its_window_whatever_else_is_given_before()
    {
        using var game = Play();
        Enter(game);
        Store.Next = SimulatedStore.Outcome.Late;
        Buy(game, "picnic");
        game.Seconds(31);
        game.Tap("BlockScreen/Body/Close");
        game.Seconds(1);
        game.Tap("Merge board");
        // The payment arrives while the player is at the board, where its window does not open
        // yet.
        game.Until(() => Payments.PaymentCnt == 1, seconds: 20);
        // Hands out waiting rewards as other parts of the game do. The picnic must not go with
        // them, or its window would have nothing left to give.
        Get<Core.RewardManager.RewardManager>().Apply();
        game.Seconds(1);
        Assert.Equal((100, 100, 20), Purse);

        game.Tap("Home");
        Take(game);
        Assert.Equal((1300, 200, 90), Purse);
    }

    [Fact]
    public void It_opens_folded_also_when_the_last_visit_ended_unfolded()
    {
        using var game = Play();
        Enter(game);
        var folded = Width();
        game.Tap("bank.more");
        game.Seconds(1);
        Assert.True(Width() > folded);

        game.Press(Key.Escape);
        game.Seconds(1);
        // Enter would wait another second. The width is taken as soon as the window is there, so a
        // shop that opens wide and folds afterwards is noticed.
        game.Tap("Coins");
        game.Until(() => game.TryFind("Bank/Body") is not null);
        Assert.Equal(folded, Width());

        float Width() => game.Find("Bank/Body").Rect.Size.X;
    }

    [Fact]
    public void Every_way_of_closing_takes_what_was_bought()
    {
        using var game = Play();
        // Both close the window of the reward without its button: one by key, the other by a tap
        // beside it.
        foreach (var close in new Action[] { () => game.Press(Key.Escape), () => game.Tap(new System.Numerics.Vector2(100, 450)) })
        {
            Enter(game);
            Buy(game, "picnic");
            game.Until(() => game.TryFind("BankRewardPopup") is not null);
            game.Seconds(1);
            close();
            game.Seconds(2);
        }

        // Two picnics: 100 + 2 * 1200 coins, 100 + 2 * 100 energy and 20 + 2 * 70 oil.
        Assert.Equal((2500, 300, 160), Purse);
    }

    [Fact]
    public void There_is_one_visit_at_a_time_which_can_turn_to_the_other_tab_and_whoever_waits_for_another_goes_on()
    {
        using var game = Play();
        Enter(game);
        var second = Get<BankMediator>().ShowImmediate(new BankPopupModel("test", BankPopupModel.ENERGY));
        // The second visit is over at once, so code that awaits its end goes on, while the first
        // stays open on its own tab.
        Assert.True(second.HideCompletion.IsCompleted);
        game.Seconds(1);
        Assert.Equal((true, false), (game.Shows("Picnic"), game.Shows("Snack")));
        game.Tap("Energy/More");
        game.Seconds(1);
        Assert.Equal((false, true), (game.Shows("Picnic"), game.Shows("Snack")));
    }

    [Fact]
    public void A_place_can_be_left_in_the_moment_in_which_the_tiles_appear()
    {
        using var game = Play();
        var visit = new BankPopupModel("test", BankPopupModel.COIN);
        // Put into the scene before the visit begins, so that it is there for the first frame of
        // the animation. Both share the same model.
        LoadedScenes.Current.Active.Create("Departure").Add(new Departure(visit));
        Get<BankMediator>().ShowImmediate(visit);
        game.Until(() => LoadedScenes.Current.Find<BankPopup>() is null);
        game.Seconds(1);
    }

    [Fact]
    public void A_shop_that_can_not_be_built_keeps_nobody_waiting()
    {
        using var game = Play();
        // Has to be announced before the visit that causes it.
        game.ExpectError("There is no tab 'hats'");
        var visit = Get<BankMediator>().ShowImmediate(new BankPopupModel("test", "hats"));
        game.Seconds(1);
        // The visit ends as a success although no window was shown, so whoever awaits it goes on,
        // and no window is left to block the next visit.
        Assert.Equal((Engine.Flows.FlowStatus.Succeeded, false), (visit.HideCompletion.Status, Get<WindowManager>().HasActive));
        Enter(game);
        Assert.True(game.Shows("Picnic"));
    }

    /// <summary>Takes the shop away as the end of its place does, before the frame is over.</summary>
    private sealed class Departure(BankPopupModel visit) : Component, ILateUpdate
    {
        public void LateUpdate()
        {
            // Waits for the animation, as that is the moment to be tested. In later frames the
            // popup may be gone already, and then nothing happens.
            if (visit.IsAnimating)
            {
                LoadedScenes.Current.Find<BankPopup>()?.SceneObject.Destroy();
            }
        }
    }
}
