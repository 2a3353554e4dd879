using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Stops the scaling of an object where it is, and whatever else runs in the object's name.</summary>
public sealed class KillObjectTweens : Action
{
    /// <summary>For a thing of the map it needs no name: it is what is seen of the thing.</summary>
    public SceneObject? Object { get; init; }

    protected override Flow OnExecute(Living context, CancellationToken token)
    {
        if ((Object ?? ActionRun.FindTargets<SceneObject>(context).FirstOrDefault()) is { } moved)
        {
            RunningTweens.Current.Kill(moved);
        }

        return Flow.Completed;
    }
}
