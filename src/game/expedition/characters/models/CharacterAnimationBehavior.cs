using System.Numerics;
using Engine.Motion;

namespace Game.Characters3D.Behavior;

/// <summary>Lets somebody with depth rest, walk and work, and turns them to where they go or look.</summary>
public sealed class CharacterAnimationBehavior : Component
{
    private const float TimeToLook = 0.5f;

    private readonly List<AnimationSwitchCase> _animationSwitchCases = [];
    private Tween? _turn;

    private PosedModel Model => field ??= SceneObject.GetInChildren<PosedModel>(includeInactive: true)!;

    // Turns while the root keeps its place on the cell.
    private Transform Body => Model.Transform;

    private Vector3 RootOffset => Body.Parent!.LocalPosition;

    /// <summary>Begins to do something. Ends when it has been seen, if it says how long that takes.</summary>
    public Flow Execute(CharacterAnimationState state, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        return SetAnimation(state, token);
    }

    /// <summary>The same on the way from one place to another. They turn round meanwhile.</summary>
    public Flow Execute(
        CharacterAnimationState state, Vector3 position, Vector3 targetPosition, float backRotationDuration, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        if (backRotationDuration > 0)
        {
            Rotate(YawFrom(position + RootOffset, targetPosition), backRotationDuration, token).SafeForget();
        }

        return SetAnimation(state, token);
    }

    public Flow LookAt(Vector3 lookAt, CancellationToken token) =>
        Rotate(YawFrom(Body.Position, lookAt), TimeToLook, token);

    /// <summary>The point of the ground that is seen at a point of the flat map: what lies higher there is further away.</summary>
    public Vector3 GetTargetFromPlane(Vector3 position)
    {
        var body = Body.Position;
        return position with { Z = body.Z + (2 * (position.Y - body.Y)) };
    }

    private float YawFrom(Vector3 position, Vector3 target)
    {
        var way = GetTargetFromPlane(target + RootOffset) - GetTargetFromPlane(position);
        var degrees = MathF.Atan2(way.X, way.Z) * (180 / MathF.PI);
        return degrees < 0 ? degrees + 360 : degrees;
    }

    private Flow Rotate(float yaw, float duration, CancellationToken token)
    {
        if (token.IsCancellationRequested)
        {
            return Flow.Completed;
        }

        _turn?.Kill();
        _turn = Body.RotateTo(new Vector3(0, yaw, 0), duration).With(Ease.Linear);
        return _turn.ToFlow(token, TweenCancelBehaviour.Complete);
    }

    private async Flow SetAnimation(CharacterAnimationState state, CancellationToken token)
    {
        IAnimParam? last = null;
        foreach (var animation in _animationSwitchCases)
        {
            if (animation.AnimState == state)
            {
                last = animation.AnimParam[Rng.Range(0, animation.AnimParam.Count)];
                Apply(last);
            }
        }

        if (last?.AnimationDuration is { Ticks: > 0 } duration)
        {
            await Flow.WhenAny(Flow.Delay((float)duration.TotalSeconds, token));
        }
    }

    private void Apply(IAnimParam parameter)
    {
        switch (parameter.Value)
        {
            case float number:
                Model.Animator.SetFloat(parameter.Name, number);
                break;
            case int number:
                Model.Animator.SetInteger(parameter.Name, number);
                break;
            case bool isOn:
                Model.Animator.SetBool(parameter.Name, isOn);
                break;
            default:
                Model.Animator.SetTrigger(parameter.Name);
                break;
        }
    }
}
