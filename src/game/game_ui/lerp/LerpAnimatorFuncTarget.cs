using System.Numerics;

namespace Game.Lerp;

/// <summary>A place that is worked out whenever it is asked for.</summary>
public sealed class LerpAnimatorFuncTarget(Func<Vector3> position) : ILerpAnimatorTarget
{
    private readonly Func<Vector3> _position = position;

    public Vector3 LocalPosition => _position();

    public Vector3 Position => _position();

    public Vector3 LocalEulerAngles => Vector3.Zero;

    public Vector3 EulerAngles => Vector3.Zero;

    public Vector3 LocalScale => Vector3.One;
}
