using System.Numerics;

namespace Engine.Drawing;

/// <summary>An upright rectangle that can be hit.</summary>
public sealed class BoxShape : Shape
{
    /// <summary>Width and height.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <inheritdoc/>
    protected override bool Covers(Vector2 point) =>
        MathF.Abs(point.X) <= Size.X / 2 && MathF.Abs(point.Y) <= Size.Y / 2;
}

/// <summary>A circle that can be hit.</summary>
public sealed class CircleShape : Shape
{
    /// <summary>Distance from the middle to the edge.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <inheritdoc/>
    protected override bool Covers(Vector2 point) => point.LengthSquared() <= Radius * Radius;
}

/// <summary>An area with corners that can be hit; it may be hollow.</summary>
public sealed class PolygonShape : Shape
{
    /// <summary>The corners, one after the other around the area.</summary>
    public IReadOnlyList<Vector2> Points { get; set; } = [];

    /// <inheritdoc/>
    protected override bool Covers(Vector2 point)
    {
        // From a point within, a ray to the right crosses the outline an odd number of times.
        var isWithin = false;
        for (var i = 0; i < Points.Count; i++)
        {
            var (a, b) = (Points[i], Points[(i + 1) % Points.Count]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + ((b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)))
            {
                isWithin = !isWithin;
            }
        }

        return isWithin;
    }
}
