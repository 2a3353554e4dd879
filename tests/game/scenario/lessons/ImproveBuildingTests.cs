/*
 * Follows the lesson that leads from the merge board to the cottage and has the player pay for a
 * better one. The constructor hears the people out, gives just what the cottage costs and opens
 * the board, so each test begins there. The tests then follow the hands, restart halfway, or take
 * away the cottage or part of the price. Success shows in the profile and in the new cottage on
 * the map.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Tutorial;

/// <summary>The lesson that leads from the board to the cottage, and shows how it is improved.</summary>
public sealed class ImproveBuildingTests : HomeFixture
{
    private const string Lesson = "UpgradeBuildingTutorial";
    private const string Window = "UpgradeBuildingWindow";

    public ImproveBuildingTests()
        : base("M_001ML_Quest03", Lesson)
    {
        HearPeopleOut();
        Give("1 Pots4", "1 Bakes3", "1 Garden3");
        Host.Tap("Merge board");
        Host.Seconds(1.5);
    }

    private static bool IsCottageBetter => Find("M_001ML_Cottage_02") is not null;

    [Fact]
    public void Hands_lead_from_the_board_to_a_better_cottage()
    {
        PlayUntil(() => Host.TryFind(Window) is not null);
        Host.Seconds(1);
        for (var given = 0; given < 3; given++)
        {
            // Each tap gives one of the three items, so the hand has 3, then 2, then 1 points
            // left. The first point is the next to tap, and the camera turns it from view into
            // pixels.
            var hand = Get<AdvisorController>().GetLifecycle<TutorialUIMoveHandModel>()!;
            Assert.Equal(3 - given, hand.Points.Count);
            Host.Tap(Vector2.Transform(new Vector2(hand.Points[0].X, hand.Points[0].Y), Camera.Main!.View.ToPixels));
            Host.Seconds(0.5);
        }

        Host.Seconds(3);
        Assert.True(IsCottageBetter && IsPassed(Lesson));
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void A_building_that_only_comes_later_gets_its_lesson_then()
    {
        var home = Get<LocationManager>().Get<IMergeExpeditionModel>("M_001ML")!.Record;
        // Only the record changes here; the pause lets it be saved, and the restart loads the map
        // without the cottage. The lesson must then stay silent but not count as passed.
        home.AddRemovedEntities(Find("M_001ML_Cottage_01")!.InstanceId);
        Host.Seconds(2.5);
        Restart();
        Host.Tap("Merge board");
        Host.Seconds(1.5);
        Assert.Empty(Leftovers.Find());
        Assert.False(IsPassed(Lesson));
    }

    [Fact]
    public void Who_ends_the_game_on_the_way_is_shown_the_cottage_again()
    {
        PlayUntil(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        Host.Seconds(2.5);
        Restart();
        // Read straight after the start, before the player acts: the lesson must take hold again
        // by itself.
        Assert.True(Get<TutorialLockManager>().IsLocked(TutorialLockFlags.UI));
        PlayUntil(() => IsPassed(Lesson));
        Host.Seconds(3);
        Assert.True(IsCottageBetter);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void Who_opens_the_board_right_after_a_start_is_led_on_when_they_come_back()
    {
        PlayUntil(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        Host.Seconds(2.5);
        // Without a rest the board opens before the lesson has led anywhere; the arrow must come
        // after the return.
        Restart(rest: 0);
        OpenBoard();
        Host.Tap("Page/Home");
        Host.Until(() => Get<AdvisorController>().IsActive<MapArrowModel>());
    }

    [Fact]
    public void Who_has_used_up_what_it_costs_is_led_nowhere_until_there_is_more()
    {
        PlayUntil(() => Get<AdvisorController>().IsActive<MapArrowModel>());
        // One missing item of the three is enough to keep the lesson quiet, and giving it back
        // must bring the lesson on again.
        Take("Pots4");
        Host.Seconds(2.5);
        Restart();
        Host.Seconds(2);
        Assert.Empty(Leftovers.Find());
        Give("1 Pots4");
        PlayUntil(() => IsPassed(Lesson));
    }
}
