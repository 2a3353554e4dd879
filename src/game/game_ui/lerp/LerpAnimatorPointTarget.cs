/*
 * Gives a motion a fixed place, turn and scale, kept from construction on. Local and world
 * properties return the same vectors, so the numbers are read in whichever space the motion asks
 * for.
 */
using System.Numerics;

namespace Game.Lerp;

/// <summary>A place that stays.</summary>
public sealed class LerpAnimatorPointTarget(Vector3 position, Vector3 eulerAngle, Vector3 scale) : ILerpAnimatorTarget
{
    private readonly Vector3 _position = position;
    private readonly Vector3 _eulerAngle = eulerAngle;
    private readonly Vector3 _scale = scale;

    /// <summary>
    /// With only a position given, the motion ends unturned and at scale one.
    /// </summary>
    public LerpAnimatorPointTarget(Vector3 position)
        : this(position, Vector3.Zero, Vector3.One)
    {
    }

    public Vector3 LocalPosition => _position;

    public Vector3 Position => _position;

    public Vector3 LocalEulerAngles => _eulerAngle;

    public Vector3 EulerAngles => _eulerAngle;

    public Vector3 LocalScale => _scale;
}
