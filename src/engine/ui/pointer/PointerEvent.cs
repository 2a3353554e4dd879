using System.Numerics;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>One finger, or the mouse with its left button down, as handlers see it. Good only during the call.</summary>
public sealed class PointerEvent
{
    internal PointerEvent(int id, Vector2 position)
    {
        Id = id;
        Position = position;
        PressPosition = position;
    }

    /// <summary>Tells fingers apart.</summary>
    public int Id { get; }

    /// <summary>Where it is now, in pixels of the window.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Where it came down, in pixels of the window.</summary>
    public Vector2 PressPosition { get; }

    /// <summary>The point of the world under it.</summary>
    public Vector3 WorldPosition =>
        new(Vector2.Transform(CanvasSpace.FromPixels(Position), CanvasSpace.Instance.ToWorld), 0);

    /// <summary>The frontmost element under it.</summary>
    public SceneObject? Under { get; internal set; }

    /// <summary>Where it is in the coordinates of a canvas element.</summary>
    public Vector2 PositionIn(RectTransform element) =>
        Matrix3x2.Invert(element.ToSpace, out var toElement)
            ? Vector2.Transform(CanvasSpace.FromPixels(Position), toElement)
            : Vector2.Zero;
}
