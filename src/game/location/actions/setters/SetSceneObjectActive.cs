/*
 * Switches its target on or off at once; with Active left out, it switches the target off.
 */
namespace Game.Location.Actions;

/// <summary>Switches an object on or off.</summary>
public sealed class SetSceneObjectActive : TargetAction<SceneObject>
{
    public bool Active { get; init; }

    protected override Flow OnExecute(SceneObject target, CancellationToken token)
    {
        target.SetActive(Active);
        return Flow.Completed;
    }
}
