using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>An area of the map that can be hit, around its object's position. <see cref="PointQuery"/> finds it.</summary>
public abstract class Shape : Component
{
    /// <summary>Moves the area away from the object's position.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>Only queries that ask for triggers find it.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>Whether a point of the world lies within.</summary>
    public bool Contains(Vector2 world) =>
        Matrix3x2.Invert(Transform.ToWorld, out var toLocal) && Covers(Vector2.Transform(world, toLocal) - Offset);

    /// <summary>Whether a point lies within, measured from the middle of the area.</summary>
    protected abstract bool Covers(Vector2 point);
}
