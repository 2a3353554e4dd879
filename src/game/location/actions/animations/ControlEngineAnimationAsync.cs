using Core.Common.Animations;
using Engine.Motion;

namespace Game.Location.Actions;

/// <summary>Sets a parameter of an animator and waits for the event that this leads to.</summary>
public sealed class ControlEngineAnimationAsync : TargetAction<AnimatorAsyncProxy>
{
    public string ParameterName { get; init; } = "";

    public AnimatorOperation Operation { get; init; }

    public bool BoolValue { get; init; }

    public int IntValue { get; init; }

    public float FloatValue { get; init; }

    public string EventName { get; init; } = "";

    // A thing of the map gets one with the first action that needs it.
    protected override IReadOnlyList<AnimatorAsyncProxy> FindTargets(Living context) =>
        [.. ActionRun.FindTargets<Animator>(context).Select(animator => animator.SceneObject.GetOrAdd<AnimatorAsyncProxy>())];

    protected override Flow OnExecute(AnimatorAsyncProxy target, CancellationToken token) => Operation switch
    {
        AnimatorOperation.Trigger => target.SetTrigger(ParameterName, EventName, token),
        AnimatorOperation.Boolean => target.SetBool(ParameterName, BoolValue, EventName, token),
        AnimatorOperation.Integer => target.SetInteger(ParameterName, IntValue, EventName, token),
        AnimatorOperation.Float => target.SetFloat(ParameterName, FloatValue, EventName, token),
        _ => throw new InvalidOperationException($"There is no kind of parameter {Operation}."),
    };
}
