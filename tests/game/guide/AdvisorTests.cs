/*
 * Runs the advisor on a small map and checks the hands and arrows that it shows to the player. A
 * test hands a model to ShowMarker or HoldMarker, lets the host run for some time, and then looks
 * up the pointer in the scene by name to read its alpha or position. Models carry an owner key,
 * and the advisor keeps one active pointer for an owner, which is why many tests share one key.
 * Pointers fade and move over time, so the waits between steps are part of what is checked.
 */
using System.Numerics;
using Core.Events;
using Core.UI.Components.Window;
using Engine.Input;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.Meta.UI;
using Game.Module.Tutorial.Triggers;
using Game.Tags;
using Game.Tutorial;
using Game.Tutorial.Utils;
using Shared.TaskUtils;

public sealed class AdvisorTests : MapFixture
{
    /// <summary>
    /// The owner of most pointers here. Pointers that have to be visible together need different
    /// owners.
    /// </summary>
    private readonly object _key = new();

    public AdvisorTests()
    {
        // The tests fetch things by number, so the order in the rows matters: T is 1 and carries
        // the tag that the selector looks for, d is 3, and P is 4 and costs energy to interact
        // with. The last row has the vertical coordinate 0, which is why P is tapped at (1, 0).
        Thing('T', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """, tags: "\"Meant\"");
        Thing(
            'P',
            """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/driftwood" """,
            """{ "$type": "InteractionCost", "packs": ["2 Energy"] }""");
        Enter("ssss", "sTZd", "sPss");
    }

    private static AdvisorController Advisor => Get<AdvisorController>();

    /// <summary>
    /// A pointer that was sent away can stay in the tree, marked as switched off, so such lines are
    /// left out of the count.
    /// </summary>
    private int Hands => Host.Tree().Split('\n').Count(line => line.TrimStart().StartsWith("TutorialHandEntity") && !line.Contains("(off)"));

    [Fact]
    public void Each_owner_has_one_pointer_and_gets_another_as_soon_as_the_first_is_sent_away()
    {
        var (first, second) = (Hand(1), Hand(3));
        Advisor.ShowMarker(first);
        // The owner already has a pointer, so this request changes nothing: the lookup below still
        // returns the first model.
        Advisor.ShowMarker(second);
        Host.Seconds(1);
        Assert.Equal(1, Hands);
        // Hiding a model that is not the one shown must leave the other pointer alone, even though
        // both have the same owner.
        Advisor.HideMarker(second);
        Assert.True(Advisor.TryGetActiveMarker(_key, out TutorialHandEntityModel? shown));
        Assert.Same(first, shown);

        Advisor.HideMarker(first);
        // No frame passes between hiding and showing, so the owner has to be free at once and not
        // only when the first hand has faded.
        Advisor.ShowMarker(Hand(3));
        Host.Seconds(1);
        Assert.Equal(1, Hands);
        Advisor.TryGetActiveMarker(_key, out shown);
        Advisor.HideMarker(shown);
        Host.Seconds(1);
        Assert.Equal(0, Hands);
    }

    [Fact]
    public void Whoever_holds_one_has_it_though_somebody_points_at_the_same()
    {
        var (first, second) = (Hand(1), Hand(3));
        var old = Advisor.HoldMarker(first);
        using var held = Advisor.HoldMarker(second);
        // Holding the second model has taken the place over from the first. Releasing the old hold
        // late must therefore not remove the pointer that now belongs to the second.
        old.Dispose();
        Host.Seconds(1);
        Assert.Equal(1, Hands);
        Assert.True(Advisor.TryGetActiveMarker(_key, out TutorialHandEntityModel? shown));
        Assert.Same(second, shown);
    }

    [Fact]
    public void It_goes_on_to_the_price_which_stays_while_the_player_reads()
    {
        var thing = Map.GetEntity(4)!;
        // The thing itself is the owner here, not the shared key.
        Advisor.ShowMarker(new TutorialHandEntityModel(thing, thing.GetPivot(PivotType.Middle), hard: true));
        Host.Seconds(1);
        var hand = Host.Find("TutorialHandEntity (1)");
        var place = hand.Transform.Position;
        Tap(1, 0);
        // The long wait shows that the hand does not give up while the tooltip is open. It has
        // moved by more than half a unit from the thing towards the price.
        Host.Seconds(10);
        Assert.True(Get<MapTooltipController>().IsTooltipOpened(thing));
        Assert.Equal(1, hand.Get<Engine.Ui.CanvasGroup>()!.Alpha);
        Assert.True(Vector3.Distance(hand.Transform.Position, place) > 0.5f);

        // The tap goes to where the hand points. The thing disappears only if that spot really is
        // the button that pays.
        Host.Tap(Host.PointOf(hand));
        Host.Seconds(3);
        Assert.Null(Map.GetEntity(4));
    }

    [Theory]
    [InlineData("Meant")]
    [InlineData(null)]
    public void A_hand_goes_for_good_only_when_the_thing_that_it_means_has_been_dealt_with(string? tag)
    {
        var (meant, other) = (Map.GetEntity(1)!, Map.GetEntity(3)!);
        var selector = tag is null ? null : ITagSelector.Parse(tag);
        Advisor.ShowMarker(new TutorialHandEntityModel(meant, selector, meant.GetPivot(PivotType.Middle), hard: true));
        Host.Seconds(1);
        var alpha = () => Host.Find("TutorialHandEntity (1)").Get<Engine.Ui.CanvasGroup>()!.Alpha;
        Assert.Equal(1, alpha());
        // Neither a tap on another thing nor its removal may disturb the hand.
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, other));
        Map.RemoveEntity(other);
        Assert.Equal(1, alpha());
        Get<EventDispatcher>().Dispatch(new TapEvent(TapEvent.ENTITY, meant));
        // The tap hides the hand within the dispatch, before any frame runs.
        Assert.Equal(0, alpha());
        // A tap alone does not settle the matter, so the hand is back after about three seconds.
        // After the interaction below, the wait is longer than this pause, which proves that it
        // stays away.
        Host.Seconds(3.2);
        Assert.Equal(1, alpha());
        Get<EventDispatcher>().Dispatch(new EntityEvent(EntityEvent.INTERACTION, meant));
        Host.Seconds(4);
        Assert.Equal(0, alpha());
    }

    [Fact]
    public void An_arrow_to_something_that_leaves_does_not_stay_behind()
    {
        var thing = Map.GetEntity(1)!;
        // The duration is far longer than the four seconds that the test takes, so the arrow can
        // only have ended because its thing left.
        Advisor.ShowMarker(new MapArrowModel(thing, thing.GetPivot(PivotType.Top), duration: 10, hard: false, rotation: 0));
        Host.Seconds(2);
        Assert.True(Advisor.IsActive<MapArrowModel>());
        Map.RemoveEntity(thing);
        Host.Seconds(2);
        Assert.False(Advisor.IsActive<MapArrowModel>());
    }

    [Fact]
    public void A_hand_and_an_arrow_stay_at_their_element_when_the_window_changes()
    {
        // The button has to be active before a pointer can look for its anchor, so the event and
        // two frames come first.
        Get<EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, MergeButton.ANCHOR));
        Host.Frames(2);
        Advisor.ShowMarker(new TutorialUiHandModel(_key, MergeButton.CENTER_ANCHOR, 0, hard: true));
        Advisor.ShowMarker(new UIArrowModel("arrow", MergeButton.CENTER_ANCHOR, 0, duration: 0, hard: true, infinite: true));
        Host.Seconds(1);
        // The resize comes after both pointers have settled, so they have to follow the element
        // and cannot keep the place they found at the start.
        Engine.Drawing.Screen.Resize(1000, 800);
        Host.Frames(3);
        var element = Host.PointOf(Host.Find("Merge board/Button/Center"));
        // Pointers and button have different parents, so they are compared as points on the
        // screen, with one unit of tolerance.
        Assert.All(["TutorialUiHand (1)", "UIArrow (1)"], pointer => Assert.InRange(Vector2.Distance(element, Host.PointOf(Host.Find(pointer))), 0, 1));
    }

    [Fact]
    public void A_hand_rests_while_its_element_is_away_or_a_window_lies_over_it()
    {
        Get<EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, MergeButton.ANCHOR));
        Host.Frames(2);
        Advisor.ShowMarker(new TutorialUiHandModel(_key, MergeButton.CENTER_ANCHOR, 0, hard: true));
        Host.Seconds(1);
        var alpha = () => Host.Find("TutorialUiHand (1)").Get<Engine.Ui.CanvasGroup>()!.Alpha;
        Assert.Equal(1, alpha());
        var button = Host.Find("Merge board");
        button.SetActive(false);
        // The model stays registered while the hand is invisible. That is why it returns below
        // without another call to ShowMarker.
        Host.Seconds(1);
        Assert.Equal(0, alpha());
        button.SetActive(true);
        Host.Frames(2);
        Assert.Equal(1, alpha());
        using (Get<WindowManager>().ShowVeil())
        {
            Host.Seconds(1);
            Assert.Equal(0, alpha());
            // Lifting the anchor above the veil makes the hand visible again though the veil is
            // still there. The highlight is declared inside the block, so it ends before the veil
            // does.
            using var lifted = HighlightUtil.HighlightAnchor(MergeButton.ANCHOR);
            Host.Frames(2);
            Assert.Equal(1, alpha());
        }

        Host.Seconds(1);
        Assert.Equal(1, alpha());
    }

    [Fact]
    public void What_has_nothing_to_point_at_points_at_nothing()
    {
        Get<EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, MergeButton.ANCHOR));
        Host.Frames(2);
        var button = Host.Find("Merge board/Button/Center").Transform;
        var arrow = Arrow(MergeButton.CENTER_ANCHOR);
        Advisor.ShowMarker(arrow);
        // The hand has its own owner, so it and the arrow can be shown side by side.
        var hand = new TutorialUIMoveHandModel("hand", hard: true, rotation: 0, new PlacesOf([button]));
        Advisor.ShowMarker(hand);
        Host.Seconds(1);
        Advisor.HideMarker(arrow);
        // An empty set of places does not remove the hand; it only leaves it without a way to
        // show, and the wait lets a running round end.
        hand.UpdatePoints(new PlacesOf([]));
        Host.Seconds(3);
        Assert.Equal(0, Host.Find("TutorialUIMoveHand (1)/Hand").Get<Engine.Ui.CanvasGroup>()!.Alpha);

        // The error has to be announced before the call that causes it.
        Host.ExpectError("nothing called Nowhere");
        Advisor.ShowMarker(Arrow("Nowhere"));
        Host.Seconds(1);
        Assert.Null(Host.TryFind("UIArrow (1)"));
        // A pointer that found no element must not keep its owner occupied.
        Assert.False(Advisor.TryGetActiveMarker(_key, out UIArrowModel? _));

        UIArrowModel Arrow(string anchor) => new(_key, anchor, 0, duration: 0, hard: true, infinite: true);
    }

    [Fact]
    public void A_hand_that_shows_a_way_is_not_in_the_way_of_the_players_own()
    {
        Get<EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, MergeButton.ANCHOR));
        Host.Frames(2);
        var button = Host.Find("Merge board/Button/Center");
        Advisor.ShowMarker(new TutorialUIMoveHandModel(_key, hard: true, rotation: 0, new PlacesOf([button.Transform])));
        // By this time the hand is visible within its first round, so the alpha of 0 below comes
        // from the touch and not from a pause.
        Host.Seconds(0.6);
        var alpha = () => Host.Find("TutorialUIMoveHand (1)/Hand").Get<Engine.Ui.CanvasGroup>()!.Alpha;
        Assert.Equal(1, alpha());
        // The touch begins and is never ended, so the hand has to leave on the first contact.
        Host.Touch(Host.PointOf(button), TouchPhase.Began);
        Host.Frames(2);
        Assert.Equal(0, alpha());
    }

    [Fact]
    public void A_hand_that_shows_a_way_rests_below_a_window_and_comes_back()
    {
        Get<EventDispatcher>().Dispatch(new GameTutorialEvent(GameTutorialEvent.HARD_ACTIVATE_BUTTON, MergeButton.ANCHOR));
        Host.Frames(2);
        Advisor.ShowMarker(new TutorialUIMoveHandModel(_key, hard: true, rotation: 0, new PlacesOf([Host.Find("Merge board/Button").Transform])));
        Assert.True(IsSeen());
        using (Get<WindowManager>().ShowVeil())
        {
            Host.Frames(2);
            // A negative answer takes the full four seconds of looking, so a pause between two
            // rounds cannot be mistaken for the effect of the veil.
            Assert.False(IsSeen());
        }

        Assert.True(IsSeen());

        // Between two rounds it rests anyway.
        bool IsSeen()
        {
            var hand = Host.Find("TutorialUIMoveHand (1)/Hand").Get<Engine.Ui.CanvasGroup>()!;
            // Looks up to 40 times, a tenth of a second apart, and stops as soon as the hand is
            // visible.
            for (var tenth = 0; tenth < 40 && hand.Alpha == 0; tenth++)
            {
                Host.Seconds(0.1);
            }

            return hand.Alpha > 0;
        }
    }

    [Fact]
    public void An_arrow_stands_on_the_bubble_of_its_thing()
    {
        var (thing, top) = (Map.GetEntity(1)!, Map.GetEntity(1)!.GetPivot(PivotType.Top));
        Advisor.ShowMarker(new MapArrowModel(thing, top, duration: 0, hard: true, rotation: 0));
        Host.Seconds(1);
        var arrow = Host.Find("MapArrow (1)").Transform;
        // The height without a bubble is the base for both later checks, so it is read before the
        // tooltip opens.
        var low = arrow.LocalPosition.Y;
        Get<MapTooltipController>().OpenTooltip(new MapFreeTooltipModel(tapCallback: null), top, thing, isPermanent: true);
        Host.Seconds(1);

        // Its tip touches the paper.
        var upperEdge = low + Host.Find("FreeTooltip (1)").Rect.Size.Y;
        // The arrow rises by the height of the bubble, less an overlap of 10 to 30 units.
        Assert.InRange(arrow.LocalPosition.Y, upperEdge - 30, upperEdge - 10);
        Get<MapTooltipController>().RemovePermanentTooltip(thing).SafeForget();
        Host.Seconds(1);
        Assert.Equal(low, arrow.LocalPosition.Y, tolerance: 1f);
    }

    [Fact]
    public void An_arrow_on_a_bubble_steps_aside_from_what_is_written_over_a_neighbour()
    {
        var (thing, neighbour, tooltips) = (Map.GetEntity(1)!, Map.GetEntity(3)!, Get<MapTooltipController>());
        var top = thing.GetPivot(PivotType.Top);
        // The point hangs on the first thing, 0.8 to the right of its top and 1.8 above it, but
        // the tooltip opened there belongs to the neighbour. This puts the second bubble close to
        // the arrow.
        var beside = new Pivot(PivotType.Top, thing.SceneObject.Transform, top.WorldPosition - thing.WorldPosition + new Vector3(0.8f, 1.8f, 0));
        tooltips.OpenTooltip(new MapFreeTooltipModel(tapCallback: null), top, thing, isPermanent: true);
        Advisor.ShowMarker(new MapArrowModel(thing, top, duration: 0, hard: true, rotation: 0));
        Host.Seconds(1);
        var arrow = Host.Find("MapArrow (1)").Transform;
        // Both values are taken before the second bubble opens, while the arrow still stands in
        // the middle of its own.
        var (middle, reach) = (arrow.LocalPosition.X, Host.Find("FreeTooltip (1)").Rect.Size.X / 2);
        tooltips.OpenTooltip(new MapFreeTooltipModel(tapCallback: null), beside, neighbour, isPermanent: true);
        Host.Seconds(1);
        // The arrow moves left by at least 10 units, yet no further than half the width of its
        // bubble, so it still stands on it.
        Assert.InRange(arrow.LocalPosition.X, middle - reach, middle - 10);
    }

    [Fact]
    public void An_arrow_that_only_gives_advice_rests_while_a_lesson_locks_something_or_another_pointer_is_shown()
    {
        var top = Map.GetEntity(1)!.GetPivot(PivotType.Top);
        Advisor.ShowMarker(new MapArrowModel(_key, top, duration: 0, hard: true, rotation: 0) { GivesWay = true });
        Host.Seconds(1);
        var alpha = () => Host.Find("MapArrow (1)").Get<Engine.Ui.CanvasGroup>()!.Alpha;
        Assert.Equal(1, alpha());
        using (Get<TutorialLockManager>().CreateLock(TutorialLockFlags.Tooltip))
        {
            Host.Frames(2);
            Assert.Equal(0, alpha());
        }

        Host.Frames(2);
        Assert.Equal(1, alpha());
        // A fresh owner is needed: with the shared key, the request would compete for the same
        // place instead of adding a second pointer.
        using (Advisor.HoldMarker(new MapArrowModel(new object(), top, duration: 0, hard: true, rotation: 0)))
        {
            Host.Frames(2);
            Assert.Equal(0, alpha());
        }

        Host.Frames(2);
        Assert.Equal(1, alpha());
    }

    /// <summary>
    /// Hands made here have the same owner and differ in their place, and each call returns a new
    /// model, so tests can tell them apart by reference.
    /// </summary>
    private TutorialHandEntityModel Hand(int thing) => new(_key, Map.GetEntity(thing)!.GetPivot(PivotType.Middle), hard: true);
}
