using System.Numerics;

namespace Game.Effects;

/// <summary>Where an effect plays: at an object, which it follows, or at a point of the world.</summary>
public readonly struct EffectTarget : IEquatable<EffectTarget>
{
    private const float Tolerance = 1e-10f;

    private readonly Transform? _transform;
    private readonly Vector3 _position;

    public EffectTarget(Transform? transform) => _transform = transform;

    public EffectTarget(Vector3 position) => _position = position;

    /// <summary>An effect over the canvas is seen while the map isn't drawn, and one over the map goes with it.</summary>
    public Layer Layer => Transform?.SceneObject.Layer ?? Layer.Default;

    /// <summary>Whether it was an object that is there no more.</summary>
    public bool IsGone => _transform is { IsDestroyed: true };

    private Transform? Transform => _transform is { IsDestroyed: false } ? _transform : null;

    public static implicit operator EffectTarget(Transform? transform) => new(transform);

    public static implicit operator EffectTarget(Vector3 position) => new(position);

    public static bool operator ==(EffectTarget a, EffectTarget b) => a.Equals(b);

    public static bool operator !=(EffectTarget a, EffectTarget b) => !a.Equals(b);

    public Vector3 GetPosition() => Transform?.Position ?? _position;

    public Vector3 GetRotation() => Transform?.Euler ?? Vector3.Zero;

    public Vector3 GetScale() => Transform?.Scale ?? Vector3.One;

    public bool Equals(EffectTarget other) =>
        ReferenceEquals(Transform, other.Transform)
        && Vector3.DistanceSquared(GetPosition(), other.GetPosition()) < Tolerance;

    public override bool Equals(object? obj) => obj is EffectTarget other && Equals(other);

    public override int GetHashCode() => _transform?.GetHashCode() ?? _position.GetHashCode();
}
