using System.Numerics;

namespace Engine.Scenes;

public partial class Transform
{
    /// <summary>Position in the world. For an element of the canvas: the point of the map that lies under it now.</summary>
    public Vector3 Position
    {
        get => new(ToWorld.Translation, WorldZ(LocalPosition.Z));
        set
        {
            var local = Parent is null ? SpacePoint(value) : Parent.ToLocal(value);
            LocalPosition = local;
        }
    }

    /// <summary>Rotation in the world, in degrees from 0 up to 360.</summary>
    public Vector3 Euler
    {
        get
        {
            var euler = _localEuler + (Parent?.Euler ?? Vector3.Zero);
            return new Vector3(Turn(euler.X), Turn(euler.Y), Turn(euler.Z));
        }
        set => LocalEuler = value - (Parent?.Euler ?? Vector3.Zero);
    }

    /// <summary>Scale in the world.</summary>
    public Vector3 Scale
    {
        get
        {
            var around = Parent?.Scale ?? Vector3.One;
            return _ownSpace is null ? _localScale * around : _localScale * around * new Vector3(_ownSpace.Scale, _ownSpace.Scale, 1);
        }
    }

    /// <summary>A point of this transform's own coordinates, in the world.</summary>
    public Vector3 ToWorldPoint(Vector3 local) =>
        new(Vector2.Transform(new Vector2(local.X, local.Y), ToWorld), Position.Z + (local.Z * Scale.Z));

    /// <summary>A point of the world in this transform's own coordinates. A scale of 0 gives 0, never infinity.</summary>
    public Vector3 ToLocal(Vector3 world)
    {
        var point = Matrix3x2.Invert(ToWorld, out var toLocal)
            ? Vector2.Transform(new Vector2(world.X, world.Y), toLocal)
            : Vector2.Zero;
        var scaleZ = Scale.Z;
        return new Vector3(point, scaleZ == 0 ? 0 : (world.Z - Position.Z) / scaleZ);
    }

    private float WorldZ(float localZ) => Parent is null ? localZ : Parent.Position.Z + (localZ * Parent.Scale.Z);

    private Vector3 SpacePoint(Vector3 world) =>
        _space is not null && Matrix3x2.Invert(_space.ToWorld, out var toSpace)
            ? new Vector3(Vector2.Transform(new Vector2(world.X, world.Y), toSpace), world.Z)
            : world;
}
