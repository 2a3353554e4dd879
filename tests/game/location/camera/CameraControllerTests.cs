/*
 * Drives the camera controller as hands and scripts do and checks where the camera ends up. Visit
 * starts a session, creates a camera and places it at the middle of the map at size 8; Drag and
 * the Hand calls then feed in screen positions, and Frames lets the motion run. Size is half the
 * height of the view in units. The view comes to rest at least 2 units inside the map's rim and at
 * sizes from 6 to 12, one step within the configured 5 and 13, while a hand can pull it beyond.
 * The screen is shared state, so it is set before each test and put back afterwards.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Injection;
using Engine.Motion;
using Engine.Scenes;
using Game.Location;
using Game.Location.CameraControl;
using Game.UI;

/// <summary>A map of 60 by 30 units, of which the camera sees 16 by 9 pixels of a hundred at size 8.</summary>
public sealed class CameraControllerTests : PlayFixture
{
    /// <summary>
    /// World units per pixel at size 8: the view is 16 units high on 900 pixels. It doesn't hold at
    /// another size or screen height.
    /// </summary>
    private const float Units = 16 / 900f;

    private static readonly Vector2 s_middle = new(800, 450);

    private Camera _camera = null!;

    public CameraControllerTests()
    {
        Write("Camera", """
            {
              "$type": "CameraSettings",
              "pixelDragThreshold": 3,
              "zoomMinOrthographicSize": 5,
              "zoomMaxOrthographicSize": 13,
              "scrollDecelerationRate": 2
            }
            """);
        // The size of the view depends on the screen, so this comes before the camera is placed.
        Screen.Resize(1600, 900);
        Visit();
    }

    private CameraController Hand => Container.Get<CameraController>();

    private Vector2 Eye => _camera.View.Center;

    public override void Dispose()
    {
        Screen.Resize(1600, 900);
        base.Dispose();
    }

    [Fact]
    public void What_was_touched_stays_under_the_finger_until_the_map_ends()
    {
        var touched = Hand.GetWorldPosition(s_middle);
        Hand.BeginDrag(s_middle);
        // 300 pixels move the view about 5.3 units to the left, still short of its limit, so the
        // touched point must follow exactly.
        Drag(new Vector2(300, 100), frames: 5);
        AssertNear(new Vector2(touched.X, touched.Y), _camera.ScreenToWorld(s_middle + new Vector2(300, 100)));

        // 8 units from the rim, 14.2 wide: the further the finger pulls, the less the map follows.
        var before = Eye.X;
        var steps = new List<float>();
        for (var i = 0; i < 10; i++)
        {
            Drag(new Vector2(600 + (i * 200), 0), frames: 1);
            steps.Add(before - Eye.X);
            before = Eye.X;
        }

        // After the first step the finger moves the same 200 pixels each time, so the shrinking
        // steps come from the resistance alone.
        Assert.Equal(steps.OrderDescending(), steps);
        Assert.True(_camera.View.Area.Min.X > 0);

        // Caught while it springs back, it doesn't jump.
        Hand.EndDrag();
        Frames(20);
        var caught = Eye;
        Hand.BeginDrag(s_middle);
        // The finger hasn't moved, so the camera must take the sprung position as its new start
        // and not the one the first drag had pulled it to.
        Hand.UpdateDrag(s_middle);
        AssertNear(caught, Eye);
        Hand.BeginZoom(s_middle, Vector2.Zero);
        Hand.UpdateZoom(s_middle, Vector2.Zero);
        AssertNear(caught, Eye);

        Hand.EndZoom();
        Frames(90);
        Assert.Equal(2, _camera.View.Area.Min.X, 0.01f);
    }

    [Fact]
    public void A_flick_runs_out_evenly_and_a_slow_hand_leaves_the_map_at_rest()
    {
        Hand.BeginDrag(s_middle);
        Drag(new Vector2(-90, 0), frames: 9);
        Hand.EndDrag();
        var way = new List<float>();
        for (var i = 0; i < 40; i++)
        {
            var before = Eye.X;
            // The finger has been going 10 pixels a frame, and the first frame after the release
            // still covers about that. The motion ends after some 30 of the 40 frames, so the last
            // entry is exactly 0.
            Frames(1);
            way.Add(Eye.X - before);
        }

        // Ten pixels a frame are 600 a second; at rest after half a second, it has gone a quarter of that.
        Assert.Equal(150 * Units, way.Sum(), 0.05f);
        Assert.Equal(10 * Units, way[0], 0.02f);
        Assert.Equal(0, way[^1]);
        Assert.All(way.Zip(way.Skip(1)), pair => Assert.True(pair.Second <= pair.First + 0.001f, string.Join(' ', way)));

        Hand.BeginDrag(s_middle);
        // Two pixels a frame, where the flick above had ten, are too slow to send the map on.
        Drag(new Vector2(-18, 0), frames: 9);
        Hand.EndDrag();
        var rest = Eye;
        Frames(30);
        Assert.Equal(rest, Eye);
    }

    [Fact]
    public void Two_fingers_zoom_about_their_middle_and_take_the_map_along()
    {
        var (a, b) = (new Vector2(600, 400), new Vector2(800, 400));
        var middle = _camera.ScreenToWorld((a + b) / 2);
        Hand.BeginZoom(a, b);
        // The fingers go from 200 to 240 pixels apart, a factor of 1.2, so the size falls from 8
        // to 8 / 1.2.
        Hand.UpdateZoom(a - new Vector2(20, 0), b + new Vector2(20, 0));
        Assert.Equal(8 / 1.2f, _camera.Size, 0.01f);
        AssertNear(middle, _camera.ScreenToWorld((a + b) / 2));

        var pan = new Vector2(50, 70);
        // The gap is 200 again, so the size is back at 8: the zoom is measured from the start of
        // the gesture, not from the last update. The middle moves by the pan and takes its world
        // point along.
        Hand.UpdateZoom(a + pan, b + pan);
        Assert.Equal(8, _camera.Size, 0.01f);
        AssertNear(middle, _camera.ScreenToWorld(((a + b) / 2) + pan));

        // Elastic at its ends, and back within them afterwards.
        Hand.UpdateZoom(a, a + new Vector2(10, 0));
        Assert.InRange(_camera.Size, 12, 13);
        // Both fingers on one spot give a distance of zero, which must not spoil the size.
        Hand.UpdateZoom(a, a);
        Hand.EndZoom();
        Frames(70);
        Assert.Equal(12, _camera.Size, 0.01f);
    }

    [Fact]
    public void The_wheel_keeps_the_point_under_the_mouse_and_takes_one_step_at_a_time()
    {
        var mouse = new Vector2(1100, 300);
        var point = _camera.ScreenToWorld(mouse);
        Hand.SetZoom(-1, mouse);
        for (var i = 0; i < 31; i++)
        {
            Frames(1);
            // Asking in every frame while a step still runs doesn't add up: 31 requests take the
            // size only from 8 to 7.
            Hand.SetZoom(-1, mouse);
            AssertNear(point, _camera.ScreenToWorld(mouse));
        }

        Assert.Equal(7, _camera.Size, 0.01f);
        // Four steps from 7 would be 3, so the size stops at its lower resting limit of 6.
        Hand.SetZoom(-4, mouse);
        Frames(60);
        Assert.Equal(6, _camera.Size, 0.01f);
    }

    [Fact]
    public void A_newer_scroll_takes_over_from_an_older_one_and_no_hand_disturbs_it()
    {
        var heard = new Scrolls();
        Container.Inject(heard);
        var first = Hand.ScrollToAsync(new Vector3(40, 15, 0), 1);
        Frames(20);
        var second = Hand.ScrollToAsync(new Vector3(1000, 15, 0), 0.5f);
        Frames(2);
        Assert.True(first.IsCompleted);
        Hand.BeginDrag(s_middle);
        Assert.False(Hand.DragEnabled);
        // The target is cut to what the camera can reach: 60 minus half the view's width of 14.2
        // minus the margin of 2, about 43.8. It is known at once, before the camera arrives.
        Assert.Equal(Hand.TargetWorldPosition, new Vector3(60 - (8 * 16 / 9f) - 2, 15, 0));

        Frames(30);
        Assert.True(second.IsCompleted);
        AssertNear(new Vector2(Hand.TargetWorldPosition.X, 15), Eye);
        // The scroll that was replaced is announced as completed too, with its own target, though
        // the camera never got there.
        Assert.Equal([40, Eye.X], heard.Targets);

        // As near as that already.
        Assert.True(Hand.ScrollToAsync(new Vector3(Eye, 0), 1, minimumDistance: 0.1f).IsCompleted);
        Assert.Equal(2, heard.Targets.Count);

        using var source = new CancellationTokenSource();
        var third = Hand.ScrollToAsync(new Vector3(20, 15, 0), 1, token: source.Token);
        Frames(30);
        source.Cancel();
        var place = Eye;
        Frames(30);
        Assert.True(third.IsCompleted);
        // A cancelled scroll completes and leaves the camera where it was, neither finishing the
        // way nor going back.
        Assert.Equal(place, Eye);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hand_that_holds_the_map_while_a_story_moves_it_neither_takes_it_back_nor_sends_it_on(bool stirs)
    {
        Hand.BeginDrag(s_middle);
        Drag(new Vector2(-90, 0), frames: 9);
        _ = Hand.ScrollToAsync(new Vector3(20, 15, 0), 0.5f);
        // The scroll lasts about 30 frames. With 40 it is over before the finger stirs and lets
        // go; with 5 the finger lets go in the middle of it. Either way the drag from before must
        // count no more, neither its grip nor its speed.
        Frames(stirs ? 40 : 5);
        if (stirs)
        {
            Hand.UpdateDrag(s_middle - new Vector2(88, 0));
        }

        Hand.EndDrag();
        Frames(60);
        AssertNear(new Vector2(20, 15), Eye);
    }

    [Fact]
    public void Place_and_size_move_together_and_end_within_the_limits_of_that_size()
    {
        var flow = Hand.PlayAnimationAsync(CameraController.CreateAnimation().ToPosition(new Vector3(60, 30, 0)).WithZoom(6).WithCustomDuration(0.5f));
        Frames(32);
        Assert.True(flow.IsCompleted);
        Assert.Equal(6, _camera.Size, 0.001f);
        // The limits must be those of size 6. Held to those of size 8, the centre would stop at
        // about 43.8 and the right edge at only 54.4, not 58.
        AssertNear(new Vector2(58, 28), _camera.View.Area.Max);
    }

    [Fact]
    public void The_next_visit_begins_where_the_last_flick_was_headed()
    {
        Frames(1, seconds: 31);
        Hand.BeginDrag(s_middle);
        Drag(new Vector2(-90, 0), frames: 9);
        Hand.EndDrag();
        // The target is already the end of the run-out, and the session is quit before the camera
        // gets there. Visit asks for the middle of the map again, so landing at the target shows
        // that the saved place goes before the given one.
        var headed = Hand.TargetWorldPosition;
        Assert.True(headed.X > Eye.X + 1);
        Quit();

        Visit();
        AssertNear(new Vector2(headed.X, headed.Y), Eye);
    }

    [Fact]
    public void Views_wider_than_the_map_look_at_its_middle_and_another_window_brings_the_camera_back()
    {
        Hand.SetZoom(10, s_middle);
        Frames(60);
        Hand.BeginDrag(s_middle);
        Drag(new Vector2(4000, 0), frames: 5);
        Hand.EndDrag();
        Frames(90);
        Assert.Equal(2, _camera.View.Area.Min.X, 0.01f);

        // At size 12 the view is now 72 units wide on a map of 60. No position fits within the
        // limits, so the camera takes the middle, and a drag can't move it sideways.
        Screen.Resize(2700, 900);
        Frames(1);
        Assert.Equal(30, Eye.X, 0.01f);
        Hand.BeginDrag(s_middle);
        Drag(new Vector2(500, 0), frames: 5);
        Assert.Equal(30, Eye.X, 0.01f);
    }

    [Fact]
    public void Locks_end_what_a_hand_does_and_let_stories_go_on()
    {
        Hand.BeginDrag(s_middle);
        // The lock comes in the middle of a drag: it ends that drag, and neither the next movement
        // nor a new BeginDrag has any effect. The view must equal the one from Visit exactly.
        Hand.LockScroll();
        Drag(new Vector2(100, 0), frames: 1);
        Hand.BeginDrag(s_middle);
        Hand.LockZoom();
        Hand.BeginZoom(s_middle, Vector2.Zero);
        Hand.SetZoom(1, s_middle);
        Frames(10);
        Assert.Equal(new View(new Vector2(30, 15), 8), _camera.View);

        // Scrolls asked for by code aren't bound by the locks.
        _ = Hand.ScrollToAsync(new Vector3(25, 15, 0), 0.1f, ease: Ease.Linear);
        Frames(10);
        AssertNear(new Vector2(25, 15), Eye);
    }

    [Theory]
    [InlineData(0, 450, -1, 0, 1)]
    [InlineData(80, 450, -1, 0, 0.5f)]
    [InlineData(1600, 450, 1, 0, 1)]
    [InlineData(800, 0, 0, 1, 1)]
    [InlineData(800, 900, 0, -1, 1)]
    [InlineData(800, 450, 0, 0, 1)]
    public void The_map_scrolls_towards_the_rim_that_is_near(float x, float y, int right, int up, float depth)
    {
        // The border is a tenth of the screen, 160 pixels at each side: x = 80 lies halfway into
        // it and gives 0.5, the rim itself gives 1. Screen Y counts downwards, so 0 means up. In
        // the middle the direction is zero although the depth reads 1, so only the direction tells
        // whether to scroll.
        var (direction, depths) = CameraController.GetAutoscrollDirection(new Vector2(0.1f), new Vector2(x, y));
        Assert.Equal(new Vector2(right, up), direction);
        Assert.Equal(depth, right != 0 ? depths.X : depths.Y, 0.001f);
    }

    protected override void Install(Container container)
    {
        container.AddInstance(LoadAnew<CameraSettings>("Camera"));
        container.AddInstance(new Place());
        container.Add<Attention>();
        container.Add<CameraController>();
    }

    private void Visit()
    {
        Start();
        _camera = LoadedScenes.Current.Active.Create("Camera").Add<Camera>();
        // The controller comes from the container and needs the camera, so Start and the new
        // camera go first. The frame afterwards lets it settle before a test reads the view.
        Hand.Initialize(_camera, new Bounds(Vector2.Zero, new Vector2(60, 30)), new Vector2(30, 15), 8);
        Frames(1);
    }

    /// <summary>Moves the finger this far from the middle of the screen.</summary>
    private void Drag(Vector2 way, int frames)
    {
        for (var i = 1; i <= frames; i++)
        {
            // Each position is measured from the middle, not from the last one, and the last
            // update lands exactly on the full way. One frame per update gives the finger its
            // speed: 90 pixels in 9 frames are 10 a frame.
            Hand.UpdateDrag(s_middle + (way * i / frames));
            Frames(1);
        }
    }

    /// <summary>
    /// A hundredth of a unit is a little over half a pixel at size 8.
    /// </summary>
    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{actual} is not near {expected}");

    private sealed class Place : ILocationContext
    {
        public CancellationTokenSource? CancellationTokenSource => null;

        public string LocationGuid => "reef";

        public ILocationModel? LocationModel => null;

        public ILocationBase? LocationBase => null;
    }

    private sealed class Scrolls
    {
        public List<float> Targets { get; } = [];

        [Core.Events.EventHandler(ScrollEvent.COMPLETED)]
        private void OnScroll(Vector3 worldPosition) => Targets.Add(worldPosition.X);
    }
}
