/*
 * Checks how long a skeleton animation is waited for, how several names are used, how a position
 * in time carries over and what a missing name does. Both animations last one second, so 58 frames
 * fall just short of a round and 62 go just past it.
 */
using Engine.Flows;
using Engine.Motion;
using Engine.Scenes;
using Game.Location.Actions.Skeleton;

public sealed class PlaySkeletonAnimationTests : GameFixture
{
    private readonly Skeleton _figure;

    public PlaySkeletonAnimationTests() => _figure = LoadedScenes.Current.Active.Create("Keeper").Add(new Skeleton
    {
        Data = new SkeletonData { Animations = { ["walk"] = new() { Length = 1 }, ["run"] = new() { Length = 1 } } },
    });

    /// <summary>
    /// Looping doesn't prolong the wait for a single name. Without looping, one of several names is
    /// played, not one after the other, or the last case would need two seconds.
    /// </summary>
    [Theory]
    [InlineData("walk", false)]
    [InlineData("walk", true)]
    [InlineData("walk run", false)]
    public void An_animation_is_waited_for_until_its_first_round_ends(string names, bool loop)
    {
        var run = Play(names, loop);
        Frames(58);
        Assert.False(run.IsCompleted);

        Frames(4);
        Assert.Equal(FlowStatus.Succeeded, run.Status);
    }

    [Fact]
    public void Several_looping_animations_take_turns_until_the_run_is_cancelled()
    {
        using var cancellation = new CancellationTokenSource();
        var seen = new HashSet<string>();
        _figure.Started += name => seen.Add(name);
        var run = Play("walk run", loop: true, token: cancellation.Token);
        // Twenty seconds give about twenty rounds, in which both names must have come up while the
        // run stays open.
        Frames(60 * 20);
        Assert.Equal((false, 2), (run.IsCompleted, seen.Count));

        cancellation.Cancel();
        Assert.Equal(FlowStatus.Canceled, run.Status);
    }

    [Fact]
    public void A_walk_can_turn_into_a_run_in_step()
    {
        Play("walk", loop: true);
        Frames(31);
        var time = _figure.TrackTime;
        Assert.InRange(time, 0.45f, 0.55f);
        Play("run", loop: true, inStep: true);
        // No frame passes between reading the time and the switch, so the track time must be
        // carried over exactly.
        Assert.Equal(("run", time), (_figure.AnimationName, _figure.TrackTime));
    }

    [Fact]
    public void An_animation_that_the_figure_lacks_is_reported_and_ends_the_run()
    {
        Assert.Equal(FlowStatus.Canceled, Play("fly", loop: false).Status);
        Assert.Single(Errors);
    }

    /// <summary>
    /// The figure is both target and context, and the names are split at spaces.
    /// </summary>
    private Flow Play(string names, bool loop, bool inStep = false, CancellationToken token = default) =>
        new PlaySkeletonAnimation
        {
            Target = _figure,
            AnimationNames = names.Split(' '),
            Loop = loop,
            SaveTimestamp = inStep,
        }.Execute(_figure, token);
}
