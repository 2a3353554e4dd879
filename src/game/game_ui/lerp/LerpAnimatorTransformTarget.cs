/*
 * Lets a motion aim at another object and survive that object's destruction. Each property reads
 * the living transform when asked, so a moving target is followed, and falls back to a copy taken
 * in the constructor.
 */
using System.Numerics;

namespace Game.Lerp;

/// <summary>The place of an object, as it was when the motion began if the object is gone by now.</summary>
public sealed class LerpAnimatorTransformTarget : ILerpAnimatorTarget
{
    private readonly Transform? _transform;
    private readonly Vector3 _cachedLocalPosition;
    private readonly Vector3 _cachedPosition;
    private readonly Vector3 _cachedLocalEuler;
    private readonly Vector3 _cachedEuler;
    private readonly Vector3 _cachedScale;

    public LerpAnimatorTransformTarget(Transform? transform)
    {
        _transform = transform;
        // The copies are made once and not refreshed: a target that moves and is then destroyed
        // yields its place at construction, not its last one. Without a living transform here, the
        // vectors stay zero.
        if (Alive is { } place)
        {
            _cachedLocalPosition = place.LocalPosition;
            _cachedPosition = place.Position;
            _cachedLocalEuler = place.LocalEuler;
            _cachedEuler = place.Euler;
            _cachedScale = place.LocalScale;
        }
    }

    public Vector3 LocalPosition => Alive?.LocalPosition ?? _cachedLocalPosition;

    public Vector3 Position => Alive?.Position ?? _cachedPosition;

    public Vector3 LocalEulerAngles => Alive?.LocalEuler ?? _cachedLocalEuler;

    public Vector3 EulerAngles => Alive?.Euler ?? _cachedEuler;

    public Vector3 LocalScale => Alive?.LocalScale ?? _cachedScale;

    private Transform? Alive => _transform is { IsDestroyed: false } ? _transform : null;
}
