/*
 * Checks how an object is moved, turned and faded between two points, by one animator or by a
 * sequence of them. Tests either call Play and let frames pass, or ask Sample and GetDuration for
 * a value without any flight. The default animation lasts one second at 60 frames a second, so
 * Frames(30) is halfway and 31 more frames bring it safely past the end. The callbacks count up
 * _ended, which shows whether a flight was brought to its end.
 */
using System.Numerics;
using Engine.Flows;
using Engine.Motion;
using Engine.Scenes;
using Game.Lerp;

public class LerpAnimatorTests : GameFixture
{
    private readonly Transform _item = LoadedScenes.Current.Active.Create("item").Transform;
    private readonly Alpha _alpha;
    private int _ended;

    /// <summary>
    /// The component starts with a value of 0, so an alpha of 1 in a test means that the animator
    /// has set it.
    /// </summary>
    public LerpAnimatorTests() => _alpha = _item.SceneObject.Add<Alpha>();

    [Fact]
    public void Without_curves_an_object_flies_straight_turns_and_keeps_its_size()
    {
        _item.LocalScale = new Vector3(2, 2, 1);
        var animator = new LerpAnimator { Animation = new LerpAnimation() };
        // The target asks for a scale of 9, which must have no effect as long as no scale curve is
        // set.
        var target = new LerpAnimatorPointTarget(new Vector3(10, 4, 0), new Vector3(0, 0, 90), new Vector3(9));
        var flight = animator.Play(new LerpAnimatorData(_item, target, callback: () => _ended++), local: false);

        Frames(30);
        AssertNear(new Vector3(5, 2, 0), _item.Position);
        AssertNear(new Vector3(0, 0, 45), _item.Euler);
        Assert.Equal((new Vector3(2, 2, 1), 1), (_item.LocalScale, _alpha.Value));

        Frames(31);
        AssertNear(new Vector3(10, 4, 0), _item.Position);
        Assert.Equal((true, 1), (flight.IsCompleted, _ended));
    }

    /// <summary>
    /// The curve peaks at 0.2 of the distance, so a path of 10 bulges by 2. Without mirroring the
    /// bulge stays to the left of the flight: -2 in x going up, +2 going down. With mirroring both
    /// directions bulge to -2, and both horizontal paths to +2 in y.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 10, -2)]
    [InlineData(true, 0, -10, -2)]
    [InlineData(false, 0, 10, -2)]
    [InlineData(false, 0, -10, 2)]
    [InlineData(true, 10, 0, 2)]
    [InlineData(true, -10, 0, 2)]
    public void Mirrored_paths_bulge_to_the_same_side(bool isMirrored, float x, float y, float bulge)
    {
        var animator = new LerpAnimator
        {
            Animation = new LerpAnimation
            {
                PositionCurveY = new Curve((0, 0), (0.5f, 0.2f), (1, 0)),
                MirrorHorizontal = isMirrored,
                MirrorVertical = isMirrored,
            },
        };
        var middle = animator.Sample(At(0, 0), At(x, y), 0.5f).Position;
        // The bulge stands at right angles to the path, so a vertical path is shifted in x and a
        // horizontal one in y.
        AssertNear(new Vector3(x / 2, y / 2, 0) + (x == 0 ? new Vector3(bulge, 0, 0) : new Vector3(0, bulge, 0)), middle);

        static LerpAnimator.AnimationData At(float x, float y) => new(new Vector3(x, y, 0), default, Vector3.One, 0);
    }

    /// <summary>
    /// From 350 to 10 the short way leads on to 370, so halfway is 360; the plain way gives (350 +
    /// 10) / 2 = 180. From 10 to 350 it leads back to -10, halfway 0. The angle isn't wrapped, so
    /// 360 stays 360.
    /// </summary>
    [Theory]
    [InlineData(true, 350, 10, 360)]
    [InlineData(false, 350, 10, 180)]
    [InlineData(true, 0, 180, 90)]
    [InlineData(true, 10, 350, 0)]
    public void A_turn_can_take_the_shorter_way(bool usesNearest, float from, float to, float halfWay)
    {
        var animator = new LerpAnimator { Animation = new LerpAnimation { UseNearestRotationZ = usesNearest } };
        var middle = animator.Sample(Turned(from), Turned(to), 0.5f);
        Assert.Equal(halfWay, middle.Rotation.Z, 3);

        static LerpAnimator.AnimationData Turned(float angle) => new(default, new Vector3(0, 0, angle), Vector3.One, 0);
    }

    [Fact]
    public void The_distance_can_decide_how_long_it_takes()
    {
        var animator = new LerpAnimator
        {
            Animation = new LerpAnimation { TimeSource = TimeSource.Distance, Speed = 100 },
        };
        // A distance of 300 at a speed of 100 takes 3 seconds.
        Assert.Equal(3, animator.GetDuration(_item, new LerpAnimatorPointTarget(new Vector3(0, 300, 0))), 4);
    }

    [Fact]
    public void A_moving_target_is_followed_and_a_lost_one_is_where_it_was_at_the_start()
    {
        var goal = LoadedScenes.Current.Active.Create("goal").Transform;
        goal.Position = new Vector3(4, 0, 0);
        var target = new LerpAnimatorTransformTarget(goal);
        var animator = new LerpAnimator { Animation = new LerpAnimation() };
        animator.Play(new LerpAnimatorData(_item, target), local: false);

        goal.Position = new Vector3(8, 0, 0);
        Frames(30);
        // Halfway to the new place at 8 is 4; a target that wasn't followed would give 2.
        Assert.Equal(4, _item.Position.X, 3);

        goal.SceneObject.Destroy();
        Frames(31);
        // The same number for another reason: once the goal is destroyed, the flight ends where
        // the goal stood at the start, which was 4 and not 8.
        Assert.Equal(4, _item.Position.X, 3);
    }

    /// <summary>
    /// The second Play puts the object at the first target, 10, calls the first callback and lets
    /// the first flow succeed before it moves anything itself. Whoever waits for the first flight
    /// is therefore not left hanging.
    /// </summary>
    [Fact]
    public void A_new_flight_first_brings_the_running_one_to_its_end()
    {
        var animator = new LerpAnimator { Animation = new LerpAnimation() };
        var first = animator.Play(Flight(10), local: true);
        Frames(5);

        animator.Play(Flight(20), local: true);

        Assert.Equal((FlowStatus.Succeeded, 1), (first.Status, _ended));
        Assert.Equal(10, _item.LocalPosition.X);
    }

    /// <summary>
    /// A flight cancelled on its way counts as succeeded but stays at 5 without calling back. With
    /// a token that is already cancelled the flow is canceled, and the object doesn't move.
    /// </summary>
    [Fact]
    public void A_cancelled_flight_stops_in_the_air_and_one_cancelled_before_never_starts()
    {
        using var cancellation = new CancellationTokenSource();
        var animator = new LerpAnimator { Animation = new LerpAnimation() };
        var flight = animator.Play(Flight(10), local: true, cancellation.Token);
        Frames(30);
        cancellation.Cancel();
        Frames(5);
        Assert.Equal(FlowStatus.Succeeded, flight.Status);
        Assert.Equal(5, _item.LocalPosition.X, 3);

        var late = animator.Play(Flight(20), local: true, cancellation.Token);
        Frames(5);
        Assert.Equal(FlowStatus.Canceled, late.Status);
        Assert.Equal(5, _item.LocalPosition.X, 3);
        Assert.Equal(0, _ended);
    }

    /// <summary>
    /// After half a second the first object is at 5. The other waited 0.25 seconds and has flown
    /// for 0.25, so it is at 2.5: a delay moves the start and doesn't shorten the flight. Stop with
    /// complete set takes both to their targets and calls both callbacks.
    /// </summary>
    [Fact]
    public void Several_objects_fly_at_once_each_after_its_delay()
    {
        var other = LoadedScenes.Current.Active.Create("other").Transform;
        var animator = new SequenceAnimator { Animation = new LerpAnimation() };
        var target = new LerpAnimatorPointTarget(new Vector3(10, 0, 0));
        animator.Data = [Flight(10), new LerpAnimatorData(other, target, delay: 0.25f, () => _ended++)];
        var flight = animator.Play(local: true);

        Frames(30);
        Assert.Equal((5, 2.5f), (MathF.Round(_item.LocalPosition.X, 3), MathF.Round(other.LocalPosition.X, 3)));

        animator.Stop(complete: true);
        Assert.Equal((true, 2), (flight.IsCompleted, _ended));
        Assert.Equal(10, other.LocalPosition.X);
    }

    /// <summary>
    /// The flow comes back completed, so a caller that waits for it goes on; the warning is the one
    /// sign that nothing was played.
    /// </summary>
    [Fact]
    public void Without_an_animation_or_objects_nothing_flies_and_a_warning_says_so()
    {
        Assert.True(new LerpAnimator().Play(Flight(1), local: true).IsCompleted);
        Assert.True(new SequenceAnimator { Animation = new LerpAnimation() }.Play(local: true).IsCompleted);
        Assert.Equal(
            ["[Lerp Animator] Animation is not set!", "[Lerp Animator] Different amount of sources and targets!"],
            Log.Select(line => line.Text));
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} is not {expected}");

    /// <summary>
    /// Flies from wherever the object is at the moment, so the starting point depends on the
    /// flights before it.
    /// </summary>
    private LerpAnimatorData Flight(float x) =>
        new(_item, new LerpAnimatorPointTarget(new Vector3(x, 0, 0)), callback: () => _ended++);

    private sealed class Alpha : Component, ILerpAnimatorAlpha
    {
        public float Value { get; private set; }

        public void SetAlpha(float value) => Value = value;
    }
}
