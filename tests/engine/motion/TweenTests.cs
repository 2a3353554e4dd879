/*
 * Starts tweens of known length, runs frames of a sixtieth of a second and compares the values
 * reached. Most tests use linear tweens, so that the share of time passed is also the share of the
 * way. Watched builds the tween used wherever the calls matter: it writes to _value and notes
 * "complete" and "kill" in the order in which they are made. Other tests move a box and check how
 * tweens are found or ended by target, by id, or with their object.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;

public class TweenTests : LoopFixture
{
    private readonly List<string> _calls = [];
    /// <summary>
    /// Begins outside the range of the tweens used here, so a value that was never written can be
    /// told from a start at 0.
    /// </summary>
    private float _value = -1;

    [Fact]
    public void A_tween_takes_as_long_as_a_delay_of_the_same_time()
    {
        var tween = Tween.Value(0f, 10f, 1, value => _value = value).With(Ease.Linear);
        var delay = Flow.Delay(1);

        Frames(30);
        Assert.Equal(5, _value, 4);
        Assert.Equal(0.5f, tween.Elapsed, 4);

        // One frame before the end both must still be running, and the next frame must end both.
        // Code that waits for a delay beside a tween can then rely on them ending together.
        Frames(29);
        Assert.True(tween.IsAlive && !delay.IsCompleted);

        Frames(1);
        Assert.False(tween.IsAlive);
        Assert.True(delay.IsCompleted);
        Assert.Equal(10, _value);
    }

    [Fact]
    public void A_property_starts_from_where_it_is_when_the_delay_is_over()
    {
        var box = Loop.Scenes.Active.Create("box").Transform;
        box.MoveLocalTo(new Vector3(10, 0, 0), 1).With(Ease.Linear).After(0.5f);
        Frames(15);
        Assert.Equal(Vector3.Zero, box.LocalPosition);

        // Moved during the delay: the tween must start from 20, not from the 0 at which it was
        // created. Half a second into the move it is half way from 20 to 10, at 15.
        box.LocalPosition = new Vector3(20, 0, 0);
        Frames(45);
        Assert.Equal(15, box.LocalPosition.X, 3);
    }

    /// <summary>
    /// Four rounds of one second. Yoyo ends at 0 because its fourth round goes back, and
    /// Incremental adds 10 each round: 25 after 2.5 rounds, 40 at the end.
    /// </summary>
    [Theory]
    [InlineData(LoopType.Restart, 2.5, 5, 10)]
    [InlineData(LoopType.Yoyo, 1.5, 5, 0)]
    [InlineData(LoopType.Yoyo, 1.25, 7.5, 0)]
    [InlineData(LoopType.Incremental, 2.5, 25, 40)]
    public void Rounds_restart_go_back_or_go_on(LoopType type, double time, float then, float atEnd)
    {
        var tween = Tween.Value(0f, 10f, 1, value => _value = value).With(Ease.Linear).Repeat(4, type);
        // Steps of 0.01 s make the frame count a whole number for each of the times above.
        Frames((int)(time * 100), 0.01);
        Assert.Equal(then, _value, 3);

        Frames(400 - (int)(time * 100), 0.01);
        Assert.False(tween.IsAlive);
        Assert.Equal(atEnd, _value);
    }

    [Fact]
    public void An_endless_tween_ends_only_when_killed()
    {
        var tween = Tween.Value(0f, 10f, 1, value => _value = value).Repeat(-1);
        Frames(1000);
        Assert.True(tween.IsAlive);

        // An endless tween has no last round, so completing it gives the end value of a round.
        tween.Kill(complete: true);
        Assert.Equal(10, _value);
    }

    [Fact]
    public void A_turn_takes_the_shorter_way_round()
    {
        var box = Loop.Scenes.Active.Create("box").Transform;
        box.LocalEuler = new Vector3(0, 0, 350);
        // From 350 to 10 the short way is 20 degrees upwards through 0. Three quarters of it is
        // 365, which reads as 5.
        box.RotateTo(10, 1).With(Ease.Linear);

        Frames(45);

        Assert.Equal(5, box.LocalEuler.Z, 2);
    }

    [Fact]
    public void A_punch_swells_swings_back_and_comes_to_rest()
    {
        var box = Loop.Scenes.Active.Create("box").Transform;
        box.LocalScale = new Vector3(2, 2, 1);
        box.PunchScale(new Vector3(1, 1, 0), 1, vibrato: 4);
        var widths = new List<float>();
        // Looks at each frame, since the peaks lie somewhere in between. The scale must rise by
        // most of the punch, fall below its rest of 2, and end exactly there.
        for (var i = 0; i < 60; i++)
        {
            Frames(1);
            widths.Add(box.LocalScale.X);
        }

        Assert.InRange(widths.Max(), 2.7f, 3);
        Assert.InRange(widths.Min(), 1.2f, 1.7f);
        Assert.Equal(new Vector3(2, 2, 1), box.LocalScale);
    }

    [Fact]
    public void A_path_is_walked_at_an_even_speed()
    {
        var box = Loop.Scenes.Active.Create("box").Transform;
        // The path is 3 + 1 = 4 long, so half the time leads to 2 on the first stretch. Equal time
        // for each stretch would put the box at the corner already.
        box.MoveLocalAlong([Vector3.Zero, new Vector3(3, 0, 0), new Vector3(3, 1, 0)], 1).With(Ease.Linear);
        Frames(30);
        Assert.Equal(2, box.LocalPosition.X, 3);
        Frames(30);
        Assert.Equal(new Vector3(3, 1, 0), box.LocalPosition);
    }

    [Fact]
    public void Colours_and_whole_numbers_can_be_led_too()
    {
        var (color, count) = (Color.Clear, 0L);
        Tween.Value(Color.Clear, Color.White, 1, value => color = value).With(Ease.Linear);
        // A float could not tell these two numbers apart, as its steps are about 537 million at
        // this size. The middle is 50.5 above the start, so either neighbour is accepted.
        Tween.Value(9_000_000_000_000_000, 9_000_000_000_000_101, 1, value => count = value).With(Ease.Linear);

        Frames(30);
        Assert.Equal(0.5f, color.A, 4);
        Assert.InRange(count, 9_000_000_000_000_050, 9_000_000_000_000_051);

        Frames(30);
        Assert.Equal(9_000_000_000_000_101, count);
    }

    [Fact]
    public void Completing_by_hand_applies_the_end_and_makes_the_calls_at_once()
    {
        var tween = Watched(5);
        Frames(1);

        tween.Kill(complete: true);
        // The second Kill meets a tween that has already ended and must not repeat its calls.
        tween.Kill(complete: true);

        Assert.Equal(10, _value);
        Assert.Equal(["complete", "kill"], _calls);
    }

    [Fact]
    public void A_killed_tween_stays_where_it_is()
    {
        var tween = Watched(1);
        Frames(30);
        var reached = _value;

        tween.Kill();
        Frames(60);

        Assert.Equal(reached, _value);
        // Without completion there is no "complete", only "kill".
        Assert.Equal(["kill"], _calls);
    }

    [Fact]
    public void A_completion_call_may_end_its_own_tween()
    {
        Tween? tween = null;
        // A second completion call joins the one from Watched instead of replacing it. Killing
        // from inside it must not make the calls again.
        tween = Watched(0.1f).OnComplete(() => tween!.Kill(complete: true));
        Frames(10);
        Assert.Equal(["complete", "kill"], _calls);
    }

    [Fact]
    public void A_rewound_tween_stands_at_its_start_until_it_is_resumed()
    {
        var tween = Watched(1);
        Frames(30);

        tween.Rewind();
        Frames(30);
        // Rewinding also pauses, which is why 30 more frames change nothing. Once resumed, the
        // tween needs its full second again.
        Assert.Equal(0, _value);

        tween.IsPaused = false;
        Frames(60);
        Assert.Equal(["complete", "kill"], _calls);
    }

    [Fact]
    public void Tweens_taken_back_end_at_their_start()
    {
        var box = Loop.Scenes.Active.Create("box").Transform;
        var move = box.MoveLocalTo(Vector3.One, 1);
        var punch = box.PunchScale(Vector3.One, 1).WithId(5);
        Frames(5);

        // Only the punch carries the id, so it alone is undone and the scale is back at 1, while
        // the move on the same box goes on.
        RunningTweens.Current.TakeBack(box, id: 5);

        Assert.Equal((true, false), (move.IsAlive, punch.IsAlive));
        Assert.Equal(Vector3.One, box.LocalScale);
        Assert.NotEqual(Vector3.Zero, box.LocalPosition);
    }

    [Fact]
    public void Tweens_are_found_and_killed_by_target_or_id()
    {
        var box = Loop.Scenes.Active.Create("box").Transform;
        var move = box.MoveLocalTo(Vector3.One, 1);
        var paused = box.ScaleTo(2, 1);
        paused.IsPaused = true;
        var named = Watched(1).WithId(7);
        var found = new List<Tween>();

        // Finding leaves out paused tweens, but killing by target reaches them too. Watched
        // changes no object, so only its id finds it.
        RunningTweens.Current.FindPlaying(box, found);
        Assert.Equal([move], found);

        RunningTweens.Current.Kill(box);
        Assert.Equal((false, false, true), (move.IsAlive, paused.IsAlive, named.IsAlive));

        RunningTweens.Current.Kill(7);
        Assert.False(named.IsAlive);
    }

    [Fact]
    public void A_tween_ends_with_the_object_that_it_changes()
    {
        var box = Loop.Scenes.Active.Create("box");
        var tween = box.Transform.ScaleTo(2, 1);
        var wait = tween.ToFlow();
        box.Destroy();
        Frames(1);
        Assert.False(tween.IsAlive);
        // A destroyed target counts as a normal end, so whoever awaits the tween goes on without
        // an error.
        Assert.Equal(FlowStatus.Succeeded, wait.Status);
    }

    [Fact]
    public void Tweens_follow_game_time_unless_they_are_unscaled()
    {
        var scaled = Watched(0.5f);
        var unscaled = Watched(0.5f).Unscaled();
        Clock.Scale = 0;
        // 40 frames exceed the 0.5 s of both tweens, but game time stands still and only the
        // unscaled one gets to its end.
        Frames(40);
        Assert.Equal((true, false), (scaled.IsAlive, unscaled.IsAlive));
    }

    [Fact]
    public void A_call_that_throws_ends_its_own_tween_only()
    {
        // The exception must reach whoever waits for this tween and go no further: the tween
        // started after it still completes in the same frames.
        var broken = Tween.Value(0f, 1f, 1, _ => throw new InvalidDataException());
        var wait = broken.ToFlow();
        var other = Watched(0.1f);
        Frames(10);
        Assert.IsType<InvalidDataException>(wait.Error);
        Assert.False(broken.IsAlive || other.IsAlive);
        Assert.Equal(["complete", "kill"], _calls);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        var box = Loop.Scenes.Active.Create("box").Transform;
        new Sequence().Append(box.MoveLocalTo(Vector3.One, 1)).Join(box.ScaleTo(2, 1)).Repeat(-1, LoopType.Yoyo);
        box.RotateTo(90, 1).Repeat(-1);
        // Lets several rounds pass first, so that one-time allocations and the turns between
        // rounds are not counted as a cost of running.
        Frames(400);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private ValueTween Watched(float duration) => Tween.Value(0f, 10f, duration, value => _value = value)
        .OnComplete(() => _calls.Add("complete"))
        .OnKill(() => _calls.Add("kill"));
}
