using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Stops the scaling of an object where it is, and whatever else runs in the object's name.</summary>
public sealed class KillObjectTweens : Action
{
    public SceneObject? Object { get; init; }

    protected override Flow OnExecute(CancellationToken token)
    {
        if (Object is not null)
        {
            RunningTweens.Current.Kill(Object);
        }

        return Flow.Completed;
    }
}
