/*
 * Checks a lesson that only suggests: its arrow shows while the player has what a better kitchen
 * costs, and goes when that is gone or a window is open. Give switches the arrow on and off, and
 * the tests watch it through IsPointing and the camera through View. The player must stay free to
 * look elsewhere or read a bubble meanwhile.
 */
using System.Numerics;
using Core.Events;
using Engine.Drawing;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.Location.CameraControl;
using Shared.TaskUtils;

/// <summary>The lesson that points at a workshop as long as the player could improve it.</summary>
public sealed class ImproveWorkshopTests : HomeFixture
{
    private const string Lesson = "UpgradeBuildingSoftTutorial";

    public ImproveWorkshopTests()
        : base("M_001ML_Quest11", Lesson) => HearPeopleOut();

    private static bool IsPointing => Get<AdvisorController>().IsActive<MapArrowModel>();

    private static Vector3 View => Camera.Main!.Transform.Position;

    [Fact]
    public void An_arrow_and_a_hand_lead_to_a_better_kitchen_which_nobody_must_follow()
    {
        Assert.False(IsPointing);
        Give("1 Pots4", "1 Bakes4");
        Host.Until(() => IsPointing);
        var kitchen = View;

        // Isn't awaited; the second below is ample for a scroll of 0.1 seconds.
        Get<CameraController>().ScrollToAsync(Find("M_001ML_Stall_00")!.GetPivot(PivotType.Top).WorldPosition, duration: 0.1f).SafeForget();
        Host.Seconds(1);
        var elsewhere = View;
        Assert.NotEqual(kitchen, elsewhere);
        Host.Tap("Settings");
        Host.Seconds(1.5);
        Assert.False(IsPointing);
        Host.Tap("Body/Close");
        Host.Seconds(1.5);
        Assert.True(IsPointing);
        // The arrow is back, but the view must stay where the player left it; only the first
        // showing may move it.
        Assert.Equal(elsewhere, View);

        // A negative count takes the item away, so the price is no longer covered.
        Give("-1 Pots4");
        Host.Seconds(1.5);
        Assert.False(IsPointing);

        Give("1 Pots4");
        Host.Seconds(1.5);
        PlayUntil(() => Get<AdvisorController>().IsActive<TutorialUiHandModel>());
        PlayUntil(() => IsPassed(Lesson));
        PlayUntil(() => Find("M_001ML_Kitchen_03") is not null);
        Assert.Empty(Leftovers.Find());
    }

    [Fact]
    public void The_arrow_closes_no_bubble_that_the_player_reads()
    {
        var heap = Find("M_001ML_Heap")!;
        // Opens the bubble before the price is given, so that the arrow comes while it is being
        // read.
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, heap));
        Host.Until(() => Get<MapTooltipController>().IsTooltipOpened(heap));
        Give("1 Pots4", "1 Bakes4");
        Host.Until(() => IsPointing);
        Assert.True(Get<MapTooltipController>().IsTooltipOpened(heap));
    }
}
