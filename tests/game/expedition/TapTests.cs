/*
 * Checks what a touch on the map leads to: an event for a thing or for the ground, a selection, an
 * effect, a hint, a camera movement or nothing. Most tests enter a map through Play, touch it
 * through Host or Tap, and read the events that Ears has written down. Ears hears nothing until
 * the container has injected it, so a test that enters its own map and listens has to do that
 * itself. Rows are given from top to bottom but counted from the bottom, so R is at (4, 2) and T
 * at (6, 2).
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Scenes;
using Game.Expedition;
using Game.Expedition.Entities.Views;
using Game.Expedition.Selection;
using Game.Expedition.Utilities;
using Game.Location.CameraControl;
using Game.Location.Input;
using Game.Tags;
using Game.Tutorial;

/// <summary>What becomes of a finger on the map.</summary>
public sealed class TapTests : MapFixture
{
    /// <summary>
    /// R carries this and can be selected. T does not, so a tap on it merely ends the selection of
    /// R.
    /// </summary>
    private const string Selectable = """{ "$type": "UpgradeRequirement" }""";

    private readonly Ears _ears = new();

    public TapTests()
    {
        Thing('R', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/rock_small" """, Selectable, """ "stone" """);
        Thing('T', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/tree_round" """, tags: """ "tree" """);
    }

    private SelectionManager Selection => Get<SelectionManager>();

    [Fact]
    public void What_can_be_worked_on_shines_for_three_seconds_after_the_last_tap()
    {
        Play();
        Host.Tap("R");
        Assert.Equal(["TapEvent.ENTITY R"], _ears.Heard);
        Assert.True(Selection.IsSelected(At(4, 2)!));
        // The second tap starts the time anew: two seconds after it, and four after the first, R
        // is still selected, and at 3.2 seconds it no longer is.
        Host.Seconds(2);
        Host.Tap("R");
        Host.Seconds(2);
        Assert.True(Selection.IsSelected(At(4, 2)!));
        Host.Seconds(1.2);
        Assert.False(Selection.IsSelected(At(4, 2)!));

        Host.Tap("R");
        Host.Tap("T");
        Assert.False(Selection.IsSelected(At(4, 2)!) || Selection.IsSelected(At(6, 2)!));
        Host.Tap("R");
        Tap(2, 0);
        Assert.False(Selection.IsSelected(At(4, 2)!));
        Assert.Equal("TapEvent.WORLD", _ears.Heard[^1]);
    }

    [Fact]
    public void What_nobody_sees_takes_no_tap()
    {
        Play();
        // Taken before the rock is hidden, and tapped as a point, because Host.Tap with a name
        // throws when something else is hit.
        var place = PointOf(4, 2);
        At(4, 2)!.SceneObject.Get<EntityLook>()!.Hide();
        Host.Tap(place);
        Assert.DoesNotContain("TapEvent.ENTITY R", _ears.Heard);
    }

    [Theory]
    [InlineData(0, 0, "WaterSplash")]
    [InlineData(2, 1, "SandPuff")]
    [InlineData(2, 3, "GrassRustle")]
    public void The_ground_answers_as_what_it_is(int x, int y, string effect)
    {
        Play();
        // Two taps have to give two effects at the same time, and both must be gone after 1.5
        // seconds.
        Tap(x, y);
        Tap(x, y);
        Assert.Equal([effect, effect], Map.EffectContainer.Children.Select(child => child.SceneObject.Name));
        Host.Seconds(1.5);
        Assert.Empty(Map.EffectContainer.Children);
    }

    [Theory]
    [InlineData("R", true)]
    [InlineData("P", false)]
    public void Ground_that_nobody_gets_to_says_what_comes_first_only_if_that_ever_goes(string obstacle, bool isToldWhy)
    {
        // P has MultipleEntity and never goes away, so the ground behind it stays silent. R can be
        // removed, so the player is told.
        Thing('P', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/tree_pine" """, """{ "$type": "MultipleEntity" }""");
        Enter("wwwwwww", $"wZs{obstacle}ssw", "wwwwwww");
        Tap(5, 1);
        Host.Frames(10);
        Assert.Equal(isToldWhy, Host.Shows("What is in the way goes first."));
    }

    [Fact]
    public void Lessons_and_stories_choose_who_answers()
    {
        Play();
        var restrictions = Get<ExpeditionInputRestrictionController>();
        // With IsForbidden set to false the named thing is the one that may still answer, and the
        // rest gets the hint.
        restrictions.SetRestriction("lesson", RestrictionReason.Tutorial, At(6, 2)!.InstanceId).IsForbidden = false;
        Host.Tap("R");
        Assert.True(Host.Shows("First do what you are shown."));
        Host.Tap("T");
        Assert.Equal(["TapEvent.ENTITY T"], _ears.Heard);

        restrictions.RemoveRestriction("lesson");
        // IsForbidden is left at its default here, and the effect is the reverse: what the
        // selector matches stays silent and R answers.
        restrictions.SetRestriction("story", RestrictionReason.Other, new SimpleTagSelector("tree"));
        Host.Tap("T");
        Host.Tap("R");
        Assert.Equal(["TapEvent.ENTITY T", "TapEvent.ENTITY R"], _ears.Heard);

        // Neither things nor ground answer now, so the count stays at the two events from before.
        Get<ExpeditionsInputModule>().Locked = true;
        Host.Tap("R");
        Tap(2, 0);
        Assert.Equal(2, _ears.Heard.Count);
    }

    [Fact]
    public void Who_taps_a_map_that_a_lesson_has_locked_hears_what_comes_first()
    {
        Play();
        Get<TutorialLockManager>().CreateLock(TutorialLockManager.AllFlags);
        Host.Tap("R");
        Assert.True(Host.Shows("First do what you are shown."));
        Assert.Empty(_ears.Heard);
    }

    [Fact]
    public void Who_taps_what_peeps_out_behind_a_tower_means_that_and_not_the_tower()
    {
        Thing('L', """ "size": [2, 2], "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/lighthouse_1" """);
        Thing('B', """ "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/bush" """);
        Enter("wwwwwwwww", "wssssssww", "wssssBsww", "wssssssww", "wssLsssww", "wssssssww", "wwwwwwwww");
        Get<Engine.Injection.Container>().Inject(_ears);
        var bush = Host.PointOf(Host.Find("B"));
        // The tower covers the middle of the bush, while 45 pixels to either side the bush shows.
        // The three taps therefore mean bush, tower and bush.
        Host.Tap(bush - new Vector2(45, 0));
        Host.Tap(bush);
        Host.Tap(bush + new Vector2(45, 0));
        Assert.Equal(["TapEvent.ENTITY B", "TapEvent.ENTITY L", "TapEvent.ENTITY B"], _ears.Heard);
    }

    /// <summary>
    /// The numbers are measured from the foot of the thing in map units. The lighthouse is hit 3.9
    /// above its foot, but 1.3 to the side at the same height the tap falls through to the ground.
    /// </summary>
    [Theory]
    [InlineData('L', 0, 3.9f, "TapEvent.ENTITY L")]
    [InlineData('L', 1.3f, 3.9f, "TapEvent.WORLD")]
    [InlineData('F', 0, 1.3f, "TapEvent.ENTITY F")]
    [InlineData('C', 0, 1.7f, "TapEvent.ENTITY C")]
    [InlineData('K', 0, 1.6f, "TapEvent.ENTITY K")]
    public void What_is_painted_takes_the_tap_up_to_its_top_and_the_corners_beside_it_take_none(char letter, float x, float y, string heard)
    {
        Thing('L', """ "size": [2, 2], "behaviour": { "$type": "Obstacle" }, "picture": "map/objects/lighthouse_1" """);
        Thing('F', """
            "behaviour": { "$type": "HarvestableBehaviour" }, "picture": "map/objects/wheat_1",
            "states": { "NotReady": "map/objects/wheat_1", "Ready": "map/objects/wheat_2" }
            """);
        Thing('C', """ "isFog": true, "size": [2, 2], "behaviour": { "$type": "Obstacle" } """);
        Thing('K', """ "passable": "All", "group": "Characters", "behaviour": { "$type": "Character" }, "figure": "map/characters/keeper", "skeleton": "figures/people" """);
        Enter("ssssssssss", "ssssssssss", "ssssssssss", "sssssTssss", "LssCFsssKs", "ssssssssss", "ssssssssss", "ssssssssss");
        Get<Engine.Injection.Container>().Inject(_ears);
        // The field is switched before the tap, so what counts is the picture shown now and not
        // the one it started with.
        Find('F').SceneObject.Get<Core.UI.StateView.StateViewContainer>()!.State = "Ready";
        var foot = Find(letter).SceneObject.Get<EntityLook>()!.Body.Position;
        Host.Tap(Vector2.Transform(new Vector2(foot.X + x, foot.Y + y), Camera.Main!.View.ToPixels));
        Assert.Equal([heard], _ears.Heard);
    }

    [Fact]
    public void A_drag_a_long_press_and_a_finger_from_a_button_are_no_taps()
    {
        Play();
        var rock = Host.PointOf(Host.Find("R"));
        Host.Drag(rock, rock + new Vector2(120, 0));
        Host.Seconds(2);
        // The drag has moved the map, so the rock is now at another point of the screen.
        rock = Host.PointOf(Host.Find("R"));
        Host.Touch(rock, TouchPhase.Began);
        Host.Seconds(1);
        Host.Touch(rock, TouchPhase.Ended);
        Host.Drag(Host.PointOf(Host.Find("Travel")), rock);
        Host.Seconds(1);
        Host.Touch(rock, TouchPhase.Began);
        // Ends the touch without an Ended phase, and that must not pass for a tap either.
        InputState.Current.ReleaseAll();
        Host.Frames(1);
        Assert.Empty(_ears.Heard);
    }

    [Fact]
    public void Some_elements_of_the_canvas_let_the_map_be_touched()
    {
        Play();
        var pane = new Engine.Ui.Ui(Host.Find("Canvas")).Child("Pane").Fill().Image("ui/panel_card");
        SceneObject element = pane;
        Host.Frames(1);
        Host.Tap(Host.PointOf(Host.Find("R")));
        Assert.Empty(_ears.Heard);
        // The pane fills the canvas and swallows the first tap. With this component on it the same
        // tap reaches the rock.
        element.Add<Game.UI.UIRaycastBlock>();
        Host.Seconds(1);
        Host.Tap(Host.PointOf(Host.Find("R")));
        Assert.Single(_ears.Heard);
    }

    [Fact]
    public void The_second_finger_zooms_and_the_last_one_goes_on_alone()
    {
        Enter([.. Enumerable.Repeat(new string('s', 30), 30)]);
        var (a, b) = (new Vector2(700, 400), new Vector2(900, 500));
        var size = Camera.Main!.Size;
        Host.Touch(a, TouchPhase.Began);
        Host.Touch(b, TouchPhase.Began, finger: 2);
        // The fingers move apart, from (200, 100) to (260, 130), so the camera shows a smaller
        // part of the map.
        Host.Touch(b + new Vector2(60, 30), TouchPhase.Held, finger: 2);
        Assert.True(Camera.Main.Size < size);
        Host.Touch(a, TouchPhase.Ended);
        // The point of the map under the remaining finger has to stay under it while it moves,
        // without a jump when the first one lifts.
        var under = Camera.Main.ScreenToWorld(b + new Vector2(60, 30));
        Host.Touch(b, TouchPhase.Held, finger: 2);
        Assert.InRange(Vector2.Distance(under, Camera.Main.ScreenToWorld(b)), 0, 0.01f);

        // Whoever looks away lets go.
        Get<InputController>().InputLocked = true;
        var view = Camera.Main.View;
        // The finger moves while input is locked and again after it is unlocked. It never left the
        // screen, yet the drag must not resume, so the view stays where it was.
        Host.Touch(a, TouchPhase.Held, finger: 2);
        Get<InputController>().InputLocked = false;
        Host.Touch(b, TouchPhase.Held, finger: 2);
        Assert.False(Get<CameraController>().DragEnabled);
        Assert.Equal(view.Center, Camera.Main.View.Center);
    }

    [Fact]
    public void Nobody_taps_through_what_lies_over_a_thing()
    {
        Play();
        var rock = Host.PointOf(Host.Find("R"));
        var cover = LoadedScenes.Current.Active.Create("cover");
        cover.Transform.Position = new Vector3(Camera.Main!.ScreenToWorld(rock), 0);
        cover.Add(new BoxShape());
        cover.Add(new SpriteRenderer { SortingOrder = int.MaxValue });
        // Host.Tap with a name checks what is really hit and names it in the exception, so a test
        // cannot tap something that is covered.
        Assert.Contains("hits cover", Assert.Throws<InvalidOperationException>(() => Host.Tap("R")).Message, StringComparison.Ordinal);

        cover.Destroy();
        var button = Host.PointOf(Host.Find("Travel"));
        // Moves the camera by the distance between the two points, which brings the rock exactly
        // under the button.
        Camera.Main.Transform.Position += new Vector3(Camera.Main.ScreenToWorld(rock) - Camera.Main.ScreenToWorld(button), 0);
        Assert.DoesNotContain("hits nothing", Assert.Throws<InvalidOperationException>(() => Host.Tap("R")).Message, StringComparison.Ordinal);
        Assert.Empty(_ears.Heard);
    }

    [Fact]
    public void The_front_one_is_hit_first_and_technical_areas_only_when_asked_for()
    {
        Play();
        // Away from the island, so that nothing but the six things placed here can be hit.
        var place = new Vector3(100, 100, 0);
        Put("behind", SortingLayer.Default, 5);
        Put("before", SortingLayer.Default, 10);
        Put("above", SortingLayer.Middleground, 1);
        Put("bare", null, 0);
        Put("technical", null, 0).Layer = Layer.Technical;
        Put("trigger", null, 0).Get<Shape>()!.IsTrigger = true;
        // Within a layer the higher order comes first. Default comes before Middleground, and what
        // has no renderer comes last. The technical one and the trigger are missing.
        Assert.Equal(["before", "behind", "above", "bare"], RaycastUtility.GetWorldObjects(place).Select(hit => hit.Name));
        // With the full filter five of the six are found, one more than by default.
        Assert.Equal(5, RaycastUtility.GetWorldObjects(place, ExpeditionRaycastUtility.FULL_CONTACT_FILTER).Count());

        SceneObject Put(string name, SortingLayer? layer, int order)
        {
            var thing = LoadedScenes.Current.Active.Create(name);
            thing.Transform.Position = place;
            thing.Add(new BoxShape());
            if (layer is { } known)
            {
                thing.Add(new SpriteRenderer { SortingLayer = known, SortingOrder = order });
            }

            return thing;
        }
    }

    private void Play()
    {
        Enter("wwwwwwwww", "wsggsssww", "wsssRsTww", "wssssssww", "wwwwwwwww");
        Get<Engine.Injection.Container>().Inject(_ears);
    }

    private sealed class Ears
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Writes down type and id, as in "TapEvent.ENTITY R", so that a test can compare both the
        /// order and the target of the taps.
        /// </summary>
        [Core.Events.EventHandler(TapEvent.ENTITY)]
        private void OnEntity(TapEvent tap) => Heard.Add($"{tap.Type} {tap.Entity.EntityConfig.Id}");

        [Core.Events.EventHandler(TapEvent.WORLD)]
        private void OnWorld() => Heard.Add(TapEvent.WORLD);
    }
}
