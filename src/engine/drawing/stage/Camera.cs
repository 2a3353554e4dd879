using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>
/// Looks at the world from its object's position. Points of the screen are pixels from the upper left corner, points of
/// the viewport run from (0, 0) lower left to (1, 1) upper right. All conversions hold for the size and position of this
/// moment.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>The camera that the player looks through: the one switched on last.</summary>
    public static Camera? Main => Stage.Current.Camera;

    /// <summary>Half the height of what it sees, in the world's units.</summary>
    public float Size { get; set; } = View.Default.Size;

    /// <summary>The layers that it shows.</summary>
    public Layer Layers { get; set; } = Layer.All;

    /// <summary>The colour behind everything.</summary>
    public Color Background { get; set; } = new(0, 0, 0);

    /// <summary>What it sees now.</summary>
    public View View => new(new Vector2(Transform.Position.X, Transform.Position.Y), Size);

    /// <summary>The point of the world under a point of the screen.</summary>
    public Vector2 ScreenToWorld(Vector2 screen) => Vector2.Transform(screen, View.FromPixels);

    /// <summary>The point of the screen at which a point of the world is seen.</summary>
    public Vector2 WorldToScreen(Vector2 world) => Vector2.Transform(world, View.ToPixels);

    /// <summary>The point of the viewport at which a point of the world is seen; outside 0..1 when it isn't.</summary>
    public Vector2 WorldToViewport(Vector2 world)
    {
        var area = View.Area;
        return (world - area.Min) / area.Size;
    }

    /// <summary>The point of the world at a point of the viewport.</summary>
    public Vector2 ViewportToWorld(Vector2 viewport)
    {
        var area = View.Area;
        return area.Min + (viewport * area.Size);
    }

    /// <summary>Whether some of a part of the world is in sight.</summary>
    public bool Sees(Bounds area, Layer layer) => (Layers & layer) != 0 && View.Area.Overlaps(area);

    /// <inheritdoc/>
    protected override void OnEnable() => Stage.Current.Add(this);

    /// <inheritdoc/>
    protected override void OnDisable() => Stage.Current.Remove(this);
}
