/*
 * Checks how a character with a 3D model turns, moves, rests under fog and plays its animations on
 * the map. The constructor defines the letters M for the character and C for a cloud; each test
 * then draws its own island with Enter. Body, Model and Yaw look the character up anew at every
 * use through Find, which needs exactly one M on the island. Movement is started by tapping a
 * cell, while turns and deeds are asked of Body directly.
 */
using Engine.Flows;
using Engine.Motion;
using Game.Characters3D.Behavior;
using Game.Expedition.Characters;

/// <summary>Somebody with depth, who lives among drawn people.</summary>
public sealed class ModelCharacterTests : MapFixture
{
    public ModelCharacterTests()
    {
        // Action is listed twice on purpose, first lasting 5 seconds and then 1, for the test of
        // how long a deed takes.
        Thing('M', """
            "passable": "All", "group": "Characters", "model": "moth", "behaviour": { "$type": "Character" },
            "components": [{
              "$type": "CharacterAnimationBehavior",
              "animationSwitchCases": [
                { "animState": "Idle", "animParam": [{ "$type": "AnimInt", "name": "animation", "value": 0 }] },
                { "animState": "Walk", "animParam": [{ "$type": "AnimInt", "name": "animation", "value": 2 }] },
                { "animState": "Run", "animParam": [{ "$type": "AnimInt", "name": "animation", "value": 3 }] },
                { "animState": "Action", "animParam": [{ "$type": "AnimInt", "name": "animation", "value": 1, "duration": 5 }] },
                { "animState": "Action", "animParam": [{ "$type": "AnimInt", "name": "animation", "value": 4, "duration": 1 }] }
              ]
            }]
            """);
        // The cloud covers 3 by 3 cells but watches only the one at offset (2, 1): drawn at (2,
        // 1), it watches (4, 2).
        Thing('C', """
            "size": [3, 3], "isFog": true, "group": "Clouds",
            "behaviour": { "$type": "Cloud", "trackingAxialOffset": [2, 1], "trackingAxialSize": [1, 1] },
            "components": [{ "$type": "CloudThreshold", "threshold": 0 }]
            """);
    }

    private CharacterAnimationBehavior Body => Find('M').SceneObject.Get<CharacterAnimationBehavior>()!;

    /// <summary>
    /// Inactive children are searched too, so the model is found even while it is hidden.
    /// </summary>
    private PosedModel Model => Find('M').SceneObject.GetInChildren<PosedModel>(includeInactive: true)!;

    private float Yaw => Model.Transform.LocalEuler.Y;

    /// <summary>
    /// From (3, 3) each goal lies three cells along one axis. The axes of the grid run diagonally
    /// in the world, so the angles are 45 and its steps of 90. After a second it is still on its
    /// way, which lets the turn be read in flight.
    /// </summary>
    [Theory]
    [InlineData(6, 3, 45)]
    [InlineData(3, 6, 315)]
    [InlineData(0, 3, 225)]
    [InlineData(3, 0, 135)]
    public void It_turns_to_where_it_flies(int x, int y, float yaw)
    {
        Enter("sssssss", "sssssss", "sssssss", "sssMsss", "sssssss", "sssssss", "Zssssss");
        Tap(x, y);
        Host.Seconds(1);
        Assert.Equal(yaw, Yaw, 0.5f);
        Assert.Equal("walk", Model.Animator.Current().Name);
        Host.Until(() => Model.Animator.Current().Name == "idle");
        Assert.Equal((x, y), (Find('M').AxialPosition.X, Find('M').AxialPosition.Y));
    }

    /// <summary>
    /// M at (3, 3) lies under the cloud over (2, 1) to (4, 3). Through 100 seconds of taps it
    /// neither moves nor has a job running. Clearing the tree at (4, 2), the watched cell, lifts
    /// the cloud, and the same tap then works.
    /// </summary>
    [Fact]
    public void It_rests_unseen_under_fog_and_comes_when_that_has_lifted()
    {
        Enter("ssssssss", "ssssssss", "ssssssss", "sssMssss", "ssssdsss", "ssCsssss", "Zsssssss");
        var place = Find('M').AxialPosition;
        for (var i = 0; i < 10; i++)
        {
            Host.Seconds(10);
            Tap(7, 6);
        }

        Assert.Equal(place, Find('M').AxialPosition);
        Assert.Empty(Get<CharactersManager>().GetJobRunners());
        Clear(4, 2);
        Host.Seconds(2);
        Tap(7, 6);
        Host.Until(() => Find('M').AxialPosition is { X: 7, Y: 6 });
    }

    /// <summary>
    /// Still pending after 0.5 seconds and done after 1.1, so the later entry's duration of 1 holds
    /// and not the 5 of the first.
    /// </summary>
    [Fact]
    public void The_last_thing_it_was_told_says_how_long_that_takes()
    {
        Enter("sssss", "sZMss", "sssss");
        var deed = Body.Execute(CharacterAnimationState.Action, default);
        Host.Seconds(0.5);
        Assert.Equal(("action", FlowStatus.Pending), (Model.Animator.Current().Name, deed.Status));
        Host.Seconds(0.6);
        Assert.Equal(FlowStatus.Succeeded, deed.Status);
    }

    /// <summary>
    /// Cancelling doesn't leave the turn halfway: the model jumps to the final angle and the flow
    /// succeeds instead of being cancelled. One unit along the world's x is 90 degrees, unlike a
    /// step along the grid's x, which is 45.
    /// </summary>
    [Fact]
    public void Who_is_disturbed_while_turning_looks_there_at_once()
    {
        Enter("sssss", "sZMss", "sssss");
        using var disturbance = new CancellationTokenSource();
        var turn = Body.LookAt(Find('M').WorldPosition + new System.Numerics.Vector3(1, 0, 0), disturbance.Token);
        Host.Seconds(0.1);
        Assert.NotEqual(90, Yaw, 0.5f);
        disturbance.Cancel();
        Host.Frames(2);
        Assert.Equal(90, Yaw, 0.5f);
        Assert.Equal(FlowStatus.Succeeded, turn.Status);
    }
}
