using System.Numerics;

namespace Game.Lerp;

/// <summary>One motion: what moves, where to, after which delay, and who is told of its end.</summary>
public sealed class LerpAnimatorData(
    Transform source, ILerpAnimatorTarget target, float delay = 0, Action? callback = null)
{
    private Vector3? _targetRotationOverride;

    public Transform Source { get; } = source;

    public ILerpAnimatorTarget Target { get; } = target;

    public float Delay { get; } = delay;

    public Action? Callback { get; } = callback;

    /// <summary>Ends the turn at these angles, whatever the target's.</summary>
    public void OverrideTargetRotation(Vector3 angles) => _targetRotationOverride = angles;

    public LerpAnimator.AnimationData TargetToAnimationData(bool local) => new(
        local ? Target.LocalPosition : Target.Position,
        _targetRotationOverride ?? (local ? Target.LocalEulerAngles : Target.EulerAngles),
        Target.LocalScale,
        Alpha: 1);
}
