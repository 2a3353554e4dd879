/*
 * Passes on the starts and completions of a skeleton below this object to one callback. The
 * skeleton is looked up in OnCreate, hooked in OnStart and let go in OnDestroy. Without a skeleton
 * the callback is never called.
 */
using Engine.Motion;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Tells one listener whenever an animation of the figure begins or has come round.</summary>
public sealed class SkeletonAnimationStateEventListener : Component
{
    private Skeleton? _skeleton;
    private System.Action? _action;

    /// <summary>
    /// A second subscriber replaces the first.
    /// </summary>
    public void SubscribeAnimationStart(System.Action action) => _action = action;

    public void UnsubscribeAnimationStart() => _action = null;

    protected override void OnCreate() => _skeleton = SceneObject.GetInChildren<Skeleton>(includeInactive: true);

    protected override void OnStart()
    {
        _skeleton?.Started += AnimationCallback;
        _skeleton?.Completed += AnimationCallback;
    }

    protected override void OnDestroy()
    {
        _skeleton?.Started -= AnimationCallback;
        _skeleton?.Completed -= AnimationCallback;
    }

    private void AnimationCallback(string animationName) => _action?.Invoke();
}
