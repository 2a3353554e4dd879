/*
 * Checks things that make items over time: a stall that is paid, works for 60 seconds and then
 * waits to be emptied, and a porch chest that fills once an hour for free. EnterStall and
 * EnterPorch build the map with the thing at x = 4, and the tests go on by its bubbles or by
 * touching it. The amounts show that each price is taken once and each product given once, also
 * across restarts and shifts of the clock. A full board must delay a product or gift, not lose it.
 */
using Core.Events;
using Core.UI.Components.HUD;
using Engine.Ui;
using Game.Expedition.Search.Model;
using Game.Search;
using Game.Search.Strategy;

/// <summary>What things make by themselves: the stall for a price, the porch chest for nothing.</summary>
public sealed class ProductionTests : GiverFixture
{
    private const string Price = "EnergyTooltip/Paper";
    private const string Result = "ProductionReadyTooltip/Paper";
    private const string Gift = "FreeGeneratorInlay/Gift/Paper";
    private const string Lantern = "Common/Items/Lanterns2";

    /// <summary>
    /// EnterStall writes this into the stall's configuration, so a test that wants another product
    /// must set it first.
    /// </summary>
    private string _product = "7 Coin";

    [Fact]
    public void A_stall_takes_its_price_then_its_time_and_gives_its_product_once()
    {
        EnterStall("2 MetaEnergy");
        Assert.NotNull(Host.TryFind("MapArrow"));
        Give(Oil, 5 - Amount(Oil));
        var coins = Amount(Coin);
        Host.Tap(Price);
        Host.Seconds(1);
        Assert.Null(Host.TryFind("MapArrow"));
        // The price is gone at the start, 5 - 2 = 3, but no coins come before the result is taken.
        Assert.Equal((3, coins), (Amount(Oil), Amount(Coin)));
        Touch(4);
        // Touching a stall at work must not charge a second time.
        Touch(4);
        Assert.Equal(3, Amount(Oil));
        Host.Seconds(62);
        Host.Tap(Result);
        // The second tap comes right after the first and must give nothing more: 7 + 2 = 9 coins,
        // once.
        Host.Tap(Result);
        Host.Seconds(1);
        Assert.Equal((3, coins + 9), (Amount(Oil), Amount(Coin)));

        Host.Tap(Price);
        Host.Seconds(1);
        Assert.Equal(1, Amount(Oil));
        Host.Seconds(35);
        // Some 36 of the 60 seconds have passed. The free button ends the rest at once, and the
        // product is whole all the same: 2 × 9 = 18 coins in all.
        Host.Tap("EntityProcessInlay/Free");
        Host.Seconds(1.5);
        Host.Tap(Result);
        Assert.Equal(coins + 18, Amount(Coin));
    }

    [Fact]
    public void The_arrow_over_a_stall_leaves_with_the_bubbles_while_the_hud_is_away()
    {
        EnterStall("2 MetaEnergy");
        var arrow = Host.Find("MapArrow").Get<CanvasGroup>()!;
        Assert.Equal(1, arrow.Alpha);
        Get<EventDispatcher>().Dispatch(new HUDEvent(HUDEvent.HIDE));
        Host.Frames(2);
        // The arrow is faded out with the HUD and not removed, so the group found before can still
        // be asked.
        Assert.Equal(0, arrow.Alpha);
    }

    [Fact]
    public void An_arrow_leads_to_a_stall_once_the_player_can_pay_there_and_lets_a_search_lead_elsewhere()
    {
        EnterStall("2 MetaEnergy");
        Give(Oil, -Amount(Oil));
        Host.Seconds(1);
        Assert.Null(Host.TryFind("MapArrow"));
        Restart();
        Assert.Null(Host.TryFind("MapArrow"));
        // Exactly the price, so the arrow must return at 2 oil. The restart before shows that it
        // doesn't come back without the means.
        Give(Oil, 2);
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind("MapArrow"));

        Assert.True(Get<SearchService>().Search<SearchQuestEntityStrategy>(new EntitySearchModel(Find('Z').EntityConfig)));
        Host.Seconds(5);
        // Another change in oil could bring the stall's arrow back, as the one above did. After a
        // search has led elsewhere, it must not.
        Give(Oil, 1);
        Host.Seconds(1);
        Assert.Null(Host.TryFind("MapArrow"));
    }

    [Fact]
    public void A_stall_at_work_says_what_comes_and_when_and_so_does_its_clock()
    {
        EnterStall("2 MetaEnergy");
        Host.Tap(Price);
        Host.Seconds(10);
        Touch(4);
        Assert.True(Host.Shows("7 Coin in 50 s"));
        Host.Seconds(10);
        Host.Tap("EntityProcessInlay/Time");
        Host.Frames(10);
        // Touch itself takes 0.6 seconds, so some 20.6 have passed by now and the clock says 39,
        // not 40.
        Assert.True(Host.Shows("7 Coin in 39 s"));
    }

    /// <summary>
    /// The first price is simply too high. In the second the oil would do but the coins won't, and
    /// no oil may be taken. In the third each part could be paid alone, but together they make 6 of
    /// the 5 there are.
    /// </summary>
    [Theory]
    [InlineData("200 MetaEnergy")]
    [InlineData("1 MetaEnergy", "200 Coin")]
    [InlineData("3 MetaEnergy", "3 MetaEnergy")]
    public void Nobody_produces_what_they_cannot_pay(params string[] cost)
    {
        EnterStall(cost);
        Give(Oil, 5 - Amount(Oil));
        var coins = Amount(Coin);
        Host.Tap(Price);
        // Longer than the 60 seconds of production, so a start by mistake would show up as a
        // result.
        Host.Seconds(65);
        Assert.Equal((5, coins), (Amount(Oil), Amount(Coin)));
        Assert.NotNull(Host.TryFind(Price));
        Assert.Null(Host.TryFind(Result));
        Assert.Null(Host.TryFind("MapArrow"));
    }

    /// <summary>
    /// After 20 seconds away the product isn't ready, after 61 it is. A very long absence still
    /// yields one product, and a clock set far back must not stretch the rest beyond the 60
    /// seconds.
    /// </summary>
    [Theory]
    [InlineData(20)]
    [InlineData(61)]
    [InlineData(1_000_000)]
    [InlineData(-1_000_000)]
    public void Production_goes_on_while_the_game_is_closed_and_never_longer_than_the_whole_time(double later)
    {
        EnterStall("2 MetaEnergy");
        Give(Oil, 5 - Amount(Oil));
        Host.Tap(Price);
        Host.Seconds(1);
        var coins = Amount(Coin);
        Restart(later);
        Assert.Equal(later > 60, Host.TryFind(Result) is not null);
        Host.Seconds(61);
        Host.Tap(Result);
        Host.Seconds(1);
        // Starts once more after the product was taken: it must not be there again, and the stall
        // must ask for its price anew.
        Restart();
        Assert.Equal((3, coins + 9), (Amount(Oil), Amount(Coin)));
        Assert.NotNull(Host.TryFind(Price));
    }

    /// <summary>
    /// 1000 seconds are too few for the next gift, 3700 are more than the 3600 needed. With the
    /// clock set back it isn't ready, but the wait must not grow beyond an hour.
    /// </summary>
    [Theory]
    [InlineData(1000, false)]
    [InlineData(3700, true)]
    [InlineData(-1_000_000, false)]
    public void A_gift_comes_every_hour_since_the_last_was_taken(double later, bool isReady)
    {
        EnterPorch(Coin, 7);
        var coins = Amount(Coin);
        Host.Seconds(2);
        Host.Tap(Gift);
        Host.Frames(2);
        Assert.Equal(coins + 7, Amount(Coin));
        Host.Seconds(8);
        Assert.Null(Host.TryFind(Gift));
        Touch(4);
        // With nothing to take, a touch on the chest tells the player to wait.
        Assert.NotNull(Host.TryFind("Notification"));

        Restart(later);
        Assert.Equal(isReady, Host.TryFind(Gift) is not null);
        Host.Seconds(3602);
        Host.Tap(Gift);
        // One more gift in each case, 2 × 7 = 14. Where the gift was ready at the start, the
        // further hour must not add another to it.
        Assert.Equal(coins + 14, Amount(Coin));
    }

    [Fact]
    public void A_gift_is_also_taken_with_a_tap_on_the_thing_and_on_the_tail_of_its_bubble()
    {
        EnterPorch(Coin, 7);
        var coins = Amount(Coin);
        Host.Seconds(2);
        Touch(4);
        Assert.Equal((coins + 7, false), (Amount(Coin), Host.CanTap(Gift)));
        Host.Seconds(3610);
        // Aims at the tail and not the paper, as the tail must take the tap too.
        Host.Tap(Host.PointOf(Host.Find("FreeGeneratorInlay/Gift/Tail")));
        Host.Frames(2);
        Assert.Equal((coins + 14, false), (Amount(Coin), Host.CanTap(Gift)));
    }

    [Fact]
    public void A_product_for_which_a_full_board_has_no_room_waits_and_says_so()
    {
        _product = "1 Lanterns2";
        EnterStall("2 MetaEnergy");
        Give(Oil, 5 - Amount(Oil));
        Host.Tap(Price);
        Host.Seconds(62);
        // Filled only once the product is ready, so it is the collecting that fails and not the
        // start.
        FillBoard(Lantern);
        var (lanterns, coins) = (Amount(Lantern), Amount(Coin));
        Host.Tap(Result);
        Host.Seconds(1);
        Assert.True(Host.Shows("There's no room on the board."));
        // Makes room for the lantern: two go and one comes, which leaves one fewer than before.
        // The coins were read before the refused tap, so a gain of just 2 shows that it didn't
        // hand out the extra product alone.
        Give(Lantern, -2);
        Host.Tap(Result);
        Host.Seconds(1);
        Assert.Equal((lanterns - 1, coins + 2), (Amount(Lantern), Amount(Coin)));
    }

    [Fact]
    public void A_gift_for_which_a_full_board_has_no_room_waits()
    {
        EnterPorch(Lantern, 1);
        FillBoard(Lantern);
        var lanterns = Amount(Lantern);
        Host.Seconds(2);
        Host.Tap(Gift);
        Host.Seconds(1);
        // The refused gift must still be there once there is room. Two lanterns go and one comes,
        // and the bubble leaves only now.
        Give(Lantern, -2);
        Host.Tap(Gift);
        Host.Seconds(1);
        Assert.Equal(lanterns - 1, Amount(Lantern));
        Assert.Null(Host.TryFind(Gift));
    }

    // Once an hour, and the first at once.
    private void EnterPorch(string item, int amount)
    {
        // Both ends of the range are the same, so the amount is fixed and the tests can count on
        // it.
        Giver('P', "ResourceGeneratorBehaviour", $$"""
            {
              "$type": "FreeGenerator",
              "loot": [{ "$type": "FixedLootItems", "items": [{ "itemReference": "{{item}}", "amountRange": [{{amount}}, {{amount}}] }] }],
              "duration": 3600, "startFull": true, "notReadyNotificationKey": "map.porch_chest.wait"
            }
            """);
        EnterRow("wsZsPsw");
    }

    // Two coins a minute, and seven more or what the test asks for.
    private void EnterStall(params string[] cost)
    {
        // Each price is quoted and joined into a list, so a stall can ask for several things, or
        // for the same one twice.
        Giver('M', "ResourceGeneratorBehaviour", $$"""
            {
              "$type": "ProductionBuilding",
              "cost": [{{string.Join(',', cost.Select(pack => $"\"{pack}\""))}}],
              "mainProduct": "{{_product}}", "extraProducts": ["2 Coin"], "duration": 60
            }
            """);
        EnterRow("wsZsMsw");
    }
}
