/*
 * Copies position, rotation and scale of an EffectTarget to its own transform, each only if its
 * flag is set. That happens once in SetTarget and, unless OneTime is set, again in each
 * LateUpdate. Subclasses change single steps by overriding OnSetTarget, SetPosition or SetScale.
 */
using System.Numerics;

namespace Game.Effects.View;

/// <summary>Keeps a part of an effect's view at the target.</summary>
public class TransformFollower : Component, ILateUpdate
{
    private EffectTarget _target;

    public bool Position { get; init; } = true;

    public bool Rotation { get; init; } = true;

    public bool Scale { get; init; } = true;

    /// <summary>Goes to the target once and stays there.</summary>
    public bool OneTime { get; init; }

    public void SetTarget(EffectTarget target)
    {
        _target = target;
        OnSetTarget();
    }

    public void LateUpdate()
    {
        // When the target is gone, the part stays where it was last put.
        if (!OneTime && !_target.IsGone)
        {
            Synchronize();
        }
    }

    protected virtual void OnSetTarget() => Synchronize();

    protected virtual void SetPosition(Vector3 position) => Transform.Position = position;

    protected virtual void SetScale(Vector2 scale) => Transform.LocalScale = new Vector3(scale, 1);

    private void Synchronize()
    {
        if (Position)
        {
            SetPosition(_target.GetPosition());
        }

        if (Rotation)
        {
            Transform.Euler = _target.GetRotation();
        }

        if (Scale)
        {
            // Only width and height are taken over: a target scale of (2, 3, 5) reaches the
            // transform as (2, 3, 1).
            var scale = _target.GetScale();
            SetScale(new Vector2(scale.X, scale.Y));
        }
    }
}
