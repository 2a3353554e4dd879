/*
 * Plays small scenes on maps drawn as text and checks which price the map opens unasked and how
 * taps on it are taken. The constructor registers things by letter; a test then lays out a map,
 * may start a quest with WantMoths, pays for something, and reads Offered or the energy spent. The
 * quest has to run before the payment, because the next price opens after it. In the map text the
 * last row is y = 0 and x counts from the left.
 */
using System.Numerics;
using Engine.Ui;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Location.CameraControl;
using Game.Quests;

/// <summary>Which price opens by itself, and which taps pay. Quests are about moths, among which reeds stand.</summary>
public sealed class OfferTests : WorkFixture
{
    private const string Energy = "Common/Items/Energy";

    public OfferTests()
    {
        // M and T carry the tag that the quest selects. At 9000 energy T is wanted but beyond what
        // the player can pay, while R is cheap and no quest asks for it.
        Work('M', Costs("6 Energy"), tags: "\"Moth\"");
        Work('T', Costs("9000 Energy"), tags: "\"Moth\"");
        Work('R', Costs("5 Energy"));
        Work('Q', $$"""{{Costs("5 Energy")}}, { "$type": "InteractionTime", "duration": 8 }, { "$type": "ProcessFinishConfirmation" }""");
    }

    /// <summary>
    /// Null while no price is open, which also satisfies the check that R is not offered.
    /// </summary>
    private static string? Offered => ((IEntity?)Get<MapTooltipController>().ActiveTarget)?.EntityConfig.Id;

    [Theory]
    [InlineData("wZMRsssMsssssw", 2, "M")]
    [InlineData("wZMRssssssMssw", 2, "R")]
    [InlineData("wZMRsssTsssssw", 2, "R")]
    [InlineData("wZMRsssMsssssw", 1, "R")]
    public void What_a_quest_still_wants_offers_itself_first_if_it_is_near_and_the_player_can_pay(string row, int count, string offered)
    {
        EnterBeach(row);
        // With a count of 2 no moth may stay, with 1 one may. Once M at x = 2 is paid for, a
        // second M at x = 7 still comes before R at x = 3, but at x = 10 it is too far away.
        WantMoths(count, mayStay: 2 - count);
        Use(2, 1);
        Assert.Equal(offered, Offered);
    }

    /// <param name="row">With something else that has a price, or without.</param>
    /// <param name="count">How many moths there are.</param>
    [Theory]
    [InlineData("wsssssTww", 2)]
    [InlineData("wsssssMww", 1)]
    public void No_price_opens_over_what_a_quest_wants_nor_over_what_has_just_been_paid_for_it(string row, int count)
    {
        // These are the cells of the M to pay for: in the upper row, or beside Z. R stands between
        // them at (4, 3).
        var paid = count == 1 ? (6, 5) : (2, 2);
        Enter("wwwwwwwww", "wsssssssw", row, "wsssssssw", "wsssRsssw", count == 1 ? "wZsssssww" : "wZMsssssw", "wsssssssw", "wwwwwwwww");
        WantMoths(count, mayStay: 0);
        Use(paid.Item1, paid.Item2);
        Assert.NotEqual("R", Offered);
    }

    /// <summary>Near the upper edge of the window, the price comes down onto the thing, right under the hand.</summary>
    [Theory]
    [InlineData(450)]
    [InlineData(140)]
    public void Two_taps_pay_wherever_the_thing_stands(float y)
    {
        var row = new string('s', 40);
        Enter([.. Enumerable.Repeat(row, 19), "sssssssssssssssssssZRsssssssssssssssssss", .. Enumerable.Repeat(row, 20)]);
        var camera = Get<CameraController>();
        // The point 450 - y below the thing goes to the middle of the screen, which lifts the
        // thing to height y: for 140 that point lies 310 lower.
        _ = camera.ScrollToAsync(camera.GetWorldPosition(PointOf(20, 20) + new Vector2(0, 450 - y)), duration: 0);
        Host.Seconds(1);
        Assert.Equal(5, PayFor(() => TapTwice(Host.PointOf(Host.Find("R")))));
    }

    [Fact]
    public void Two_taps_on_what_has_just_offered_itself_pay_as_well()
    {
        EnterBeach("wZRsRsw");
        TapTwice(PointOf(2, 1));
        Host.Until(() => Get<MapTooltipController>().IsTooltipOpened(At(4, 1)!));
        Assert.Equal(5, PayFor(() => TapTwice(PointOf(4, 1))));
    }

    /// <summary>A tap beside a price turns away from it, but was not about one that has come meanwhile.</summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0.5f)]
    public void A_tap_on_the_ground_dims_only_the_price_that_was_asked_for(bool isOffered, float alpha)
    {
        EnterBeach("wZRsRsssw");
        if (isOffered)
        {
            // Paying for the R at x = 2 makes the one at x = 4 offer itself; the other branch asks
            // for that one directly.
            TapTwice(PointOf(2, 1));
        }
        else
        {
            Tap(4, 1);
        }

        Host.Until(() => Get<MapTooltipController>().IsTooltipOpened(At(4, 1)!));
        Host.Seconds(0.6);
        Tap(7, 1);
        Host.Frames(2);
        Assert.Equal(alpha, Host.Find("EnergyTooltip").Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void A_tap_on_a_thing_says_that_the_player_has_seen_its_work_done()
    {
        EnterRow("wZsQssw");
        Use(3, 1);
        Host.Until(() => Host.CanTap("ProcessFinishedTooltip/Paper"));
        Host.Seconds(0.5);
        // The tap goes to the thing itself and not to the bubble that has just become tappable.
        Touch(3);
        Host.Seconds(2);
        Assert.Null(At(3, 1));
    }

    private void WantMoths(int count, int mayStay)
    {
        Story.Add("Moths", $$"""
            "task": { "$type": "EntityNotExistTaskConfig", "selector": "Moth", "count": {{count}}, "mayStay": {{mayStay}}, "name": "ui.ok", "icon": "items/coin" }
            """);
        Get<QuestManager>().SetDirty();
        Host.Seconds(6);
    }

    // With room to walk behind the things.
    private void EnterBeach(string row) => Enter(new string('w', row.Length), $"w{new string('s', row.Length - 2)}w", row, new string('w', row.Length));

    private int PayFor(Action taps)
    {
        var energy = Amount(Energy);
        taps();
        Host.Seconds(1);
        return energy - Amount(Energy);
    }

    private void TapTwice(Vector2 hand)
    {
        Host.Tap(hand);
        Host.Seconds(0.25);
        Host.Tap(hand);
    }
}
