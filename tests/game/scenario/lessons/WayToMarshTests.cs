/*
 * Plays one lesson, from the quest at home to the island P_002MM, with players who obey the hands,
 * take the boat themselves, restart in between or do as they like. HomeFixture brings the game to
 * the quest, HearPeopleOut ends the talk before the map, and the tests then wait for IsAtMarsh.
 * Getting there is not the whole of it: several tests also check that the tutorial counts as
 * passed or that nothing is left over.
 */
using Core.Common;
using Core.Common.Extensions;
using Core.PlayerProfile;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Tutorial;

/// <summary>The lesson about the sea map, which leads to the first island after home.</summary>
public sealed class WayToMarshTests() : HomeFixture("M_001ML_Quest07", WorldMap)
{
    private const string WorldMap = "FarmContent18Tutorial";

    /// <summary>
    /// While places change there may be no container, context or model. The comparison with null is
    /// then false, so this can be polled during the journey.
    /// </summary>
    private static bool IsAtMarsh => ContainerContext.Instance.Container?.Find<ILocationContext>()?.LocationModel?.ID == "P_002MM";

    [Fact]
    public void Nobody_can_sail_before_they_have_heard_why()
    {
        // Without this wait the next check would also pass on a screen where nothing has appeared
        // yet.
        Host.Until(() => Host.TryFind("DialogWindow") is not null);
        Assert.Null(Host.TryFind("Ways/Open"));
        HearPeopleOut();
        Host.Until(() => Host.CanTap("Ways/Open/Travel"));
    }

    [Fact]
    public void Hands_lead_over_the_map_to_the_marsh()
    {
        HearPeopleOut();
        Host.Seconds(2);
        PlayUntil(() => IsAtMarsh);
        Assert.True(IsPassed(WorldMap));
        Assert.True(Get<IProfileManager>().Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.MetaFarmContent1Completed));
        Host.Seconds(5);
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1200, 900)]
    public void The_hand_at_the_map_leaves_the_boat_free(int width, int height)
    {
        Host.Resize(width, height);
        HearPeopleOut();
        Host.Until(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        var (hand, boat) = (Host.Find("TutorialUiHand/Body").Rect, Host.Find("Ways/Open/Travel").Rect);
        // Bounds are read anew in every frame, so a hand that moves over the boat for just a
        // moment within the 1.5 seconds is found too.
        for (var tap = Host.Clock.Now.AddSeconds(1.5); Host.Clock.Now < tap; Host.Frames(1))
        {
            Assert.False(hand.GetBounds().Overlaps(boat.GetBounds()));
        }
    }

    [Fact]
    public void Who_takes_the_boat_although_a_hand_shows_the_map_gets_there_as_well()
    {
        HearPeopleOut();
        Host.Until(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        Host.Seconds(1);
        Host.Tap("Ways/Open/Travel");
        Host.Until(() => IsAtMarsh);
        Host.Seconds(3);
        GoHome();
        Host.Until(() => IsPassed(WorldMap));
    }

    [Fact]
    public void Who_ends_the_game_at_each_hand_is_shown_the_way_again_but_not_twice()
    {
        HearPeopleOut();
        Host.Seconds(2);
        // In the order in which the lesson shows them: first the button of the map, then the
        // island on it.
        foreach (var hand in new[] { "MapButton_Center", "P_002MM" })
        {
            PlayUntil(() => Get<AdvisorController>().GetLifecycle<TutorialUiHandModel>()?.Anchor == hand);
            Restart();

            // Otherwise the player sails without any help.
            Host.Seconds(1);
        }

        PlayUntil(() => IsAtMarsh);
        // A restart at the goal must not bring the lesson back, which the checks after the way
        // home would show.
        Restart();
        GoHome();
        Host.Seconds(5);
        Assert.True(IsPassed(WorldMap));
        Assert.Empty(Leftovers.Find());
    }

    [Theory]
    [MemberData(nameof(UnrulyPlayerTests.Seeds), MemberType = typeof(UnrulyPlayerTests))]
    public void Nobody_gets_stuck_who_does_something_else(int seed)
    {
        MisbehaveUntil(() => IsAtMarsh, new Random(seed));
        Host.Seconds(5);
        Assert.Empty(Leftovers.Find());
    }
}
