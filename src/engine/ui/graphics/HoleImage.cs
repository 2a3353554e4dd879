using System.Numerics;
using Engine.Drawing;

namespace Engine.Ui;

/// <summary>A veil of one colour with a round hole that has soft edges.</summary>
public sealed class HoleImage : Graphic
{
    /// <summary>Middle of the hole, from (0, 0) lower left to (1, 1) upper right.</summary>
    public Vector2 Center { get; set; } = new(0.5f);

    /// <summary>Radius of the hole; 1 reaches from the middle into the corners.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>Width of the soft edge around the hole, measured like the radius.</summary>
    public float Softness { get; set; }

    /// <summary>Opacity of the veil around the hole.</summary>
    public float Alpha { get; set; } = 1;

    /// <inheritdoc/>
    protected internal override void Draw(Painter painter)
    {
        var area = SceneObject.Rect.Rect;
        var unit = area.Size.Length() / 2;
        painter.FillWithHole(
            area,
            Color.WithAlpha(Color.A * Alpha),
            area.Min + (area.Size * Center),
            Radius * unit,
            Softness * unit);
    }
}
