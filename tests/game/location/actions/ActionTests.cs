/*
 * Runs location actions against scene objects and checks how each run ends: by finishing, by
 * cancellation, by failure, for want of a target or because a newer run takes over. Execute starts
 * an action for a context object and returns a flow; Frames then moves time on, about sixty frames
 * to the second, and the tests read the flow's status and the state of the objects. Frame counts
 * are chosen a little below or above a duration, so changing a duration means changing them too.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Flows;
using Engine.Motion;
using Engine.Scenes;
using Game.Core.Effects;
using Game.Location.Actions;
using Batch = Game.Location.Actions.Batch;
using Delay = Game.Location.Actions.Delay;
using Sequence = Game.Location.Actions.Sequence;

public sealed class ActionTests : GameFixture
{
    private readonly SceneObject _context;
    private readonly SceneObject _door;

    public ActionTests()
    {
        _context = LoadedScenes.Current.Active.Create("Hut");
        _door = LoadedScenes.Current.Active.Create("Door");
    }

    [Fact]
    public void A_sequence_ends_with_its_context_and_does_nothing_more()
    {
        // The context goes after half of the one-second delay. The second step would switch the
        // door off, so a door that is still active after another second shows that it never ran.
        var run = new Sequence { Actions = [new Delay { Duration = 1 }, new SetSceneObjectActive { Target = _door }] }.Execute(_context);
        Frames(30);
        _context.Destroy();
        Frames(60);

        Assert.Equal(FlowStatus.Canceled, run.Status);
        Assert.True(_door.IsActive);
    }

    [Fact]
    public void A_batch_takes_as_long_as_its_longest_part()
    {
        var run = new Batch { Actions = [new Delay { Duration = 1 }, new Delay { Duration = 2 }] }.Execute(_context);
        // 118 frames are just under the two seconds of the longer delay, and four more take the
        // run past them. The one-second part alone must not end it.
        Frames(118);
        Assert.False(run.IsCompleted);

        Frames(4);
        Assert.Equal(FlowStatus.Succeeded, run.Status);
    }

    [Fact]
    public void A_material_reaches_what_is_there_and_a_missing_target_ends_the_action()
    {
        var sprite = _door.Add<SpriteRenderer>();
        var lighten = new SetRendererMaterial { Target = sprite, Material = Material.Light };
        // A token that is cancelled beforehand must stop the action before it touches the sprite;
        // the same action then succeeds without it.
        Assert.Equal(FlowStatus.Canceled, lighten.Execute(_context, new CancellationToken(canceled: true)).Status);
        Assert.Null(sprite.Material);

        Assert.Equal(FlowStatus.Succeeded, lighten.Execute(_context).Status);
        Assert.Same(Material.Light, sprite.Material);
        Assert.Equal(FlowStatus.Canceled, new SetSpriteMaterial { Material = Material.Grey }.Execute(_context).Status);
    }

    [Fact]
    public void A_failure_says_for_whom_the_action_ran_and_ends_the_script()
    {
        var run = new Sequence
        {
            Actions =
            [
                new InvokeEngineEvent { Event = () => throw new InvalidOperationException("Stuck") },
                new SetSceneObjectActive { Target = _door },
            ],
        }.Execute(_context);

        // The message names the context and its type ahead of the thrown text, so a failing script
        // can be traced to its object. The door shows that the step after the failure was skipped.
        Assert.StartsWith("Operation execution exception Hut (Engine.Scenes.SceneObject) ", run.Error!.Message);
        Assert.Contains("Stuck", run.Error.Message);
        Assert.True(_door.IsActive);
    }

    [Fact]
    public void Without_a_target_an_action_ends_as_cancelled_and_in_silence()
    {
        Assert.Equal(FlowStatus.Canceled, new SetSceneObjectActive().Execute(_context).Status);
        Assert.Equal(FlowStatus.Canceled, new DoTransformScale { Duration = 1 }.Execute(_context).Status);
        // A missing target isn't an error here: the run is cancelled and nothing is logged.
        Assert.Empty(Log);
    }

    // A waiter that nobody ends would hold a whole script for good.
    [Fact]
    public void Tinting_anew_starts_from_the_first_colour_and_ends_the_earlier_run()
    {
        var sprite = _door.Add<SpriteRenderer>();
        var tint = new DoSpriteRendererColor { Target = sprite, TargetColor = new Color(1, 0, 0), Duration = 1 };
        var first = tint.Execute(_context);
        Frames(30);
        var second = tint.Execute(_context);

        // The earlier run ends as succeeded, not cancelled, so a sequence waiting for it can go
        // on. The colour is back at white at once, before any frame, because the new run starts
        // from the colour the first one found.
        Assert.Equal((FlowStatus.Succeeded, FlowStatus.Pending), (first.Status, second.Status));
        Assert.Equal(Color.White, sprite.Color);

        Frames(62);
        Assert.Equal((FlowStatus.Succeeded, new Color(1, 0, 0)), (second.Status, sprite.Color));
    }

    [Fact]
    public void A_second_punch_takes_back_the_first_and_lets_the_object_go_on_moving()
    {
        var punch = new DoTransformPunchScale { Target = _door.Transform, Punch = Vector3.One, Duration = 1 };
        new DoTransformLocalMove { Target = _door.Transform, EndValue = new Vector3(4, 0, 0), Duration = 1 }.Execute(_context);
        punch.Execute(_context);
        Frames(5);
        Assert.NotEqual(Vector3.One, _door.Transform.LocalScale);

        // Without taking the first punch back, the second would treat a half-punched scale as its
        // resting one and the object would keep it. Only the scale is reset; the move started
        // earlier must still arrive at 4.
        punch.Execute(_context);
        Assert.Equal(Vector3.One, _door.Transform.LocalScale);

        Frames(62);
        Assert.Equal((new Vector3(4, 0, 0), Vector3.One), (_door.Transform.LocalPosition, _door.Transform.LocalScale));
    }

    [Theory]
    [InlineData(TweenCancelBehaviour.Complete, FlowStatus.Succeeded, 2)]
    [InlineData(TweenCancelBehaviour.KillAndCancelAwait, FlowStatus.Canceled, 1)]
    public void A_cancelled_run_treats_its_motion_as_the_action_says(TweenCancelBehaviour behaviour, FlowStatus status, int scale)
    {
        using var cancellation = new CancellationTokenSource();
        var run = new DoTransformScale
        {
            Target = _door.Transform,
            EndValue = new Vector3(2),
            Duration = 1,
            AnimationCurve = new Curve((0, 0), (0.9f, 0), (1, 1)),
            TweenCancelBehaviour = behaviour,
        }.Execute(_context, cancellation.Token);
        Frames(10);
        cancellation.Cancel();
        Frames(1);

        Assert.Equal((status, new Vector3(scale)), (run.Status, _door.Transform.LocalScale));
    }

    [Fact]
    public void Killing_an_objects_tweens_stops_its_scaling_and_ends_the_wait()
    {
        var run = new DoTransformScale { Target = _door.Transform, EndValue = new Vector3(2), Duration = 1 }.Execute(_context);
        Frames(10);
        new KillObjectTweens { Object = _door }.Execute(_context);

        // Killing the tween from outside ends the wait as succeeded and leaves the scale where it
        // was, between start and end.
        Assert.Equal(FlowStatus.Succeeded, run.Status);
        Assert.InRange(_door.Transform.LocalScale.X, 1.1f, 1.9f);
    }
}
