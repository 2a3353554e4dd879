using System.Numerics;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Bends a line of text onto a circle.</summary>
public sealed class TextCircleCurve : TextEffect
{
    private Vector2 _pivot;
    private float _radius;
    private float _angle;
    private bool _allowDeformation;

    /// <summary>The point of the baseline that stays where it is.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>Negative for an arch, positive for a bowl, 0 for a quarter of a circle as long as the text.</summary>
    public float Radius
    {
        get => _radius;
        set => Set(ref _radius, value);
    }

    /// <summary>Turns the whole arc around the pivot, in degrees.</summary>
    public float Angle
    {
        get => _angle;
        set => Set(ref _angle, value);
    }

    /// <summary>Bends every letter with the line, rather than turning it as it is.</summary>
    public bool AllowDeformation
    {
        get => _allowDeformation;
        set => Set(ref _allowDeformation, value);
    }

    /// <summary>The middle of the circle.</summary>
    public Vector2 Center
    {
        get => _pivot + (Direction(float.DegreesToRadians(_angle + 90)) * _radius);
        set
        {
            var way = value - _pivot;
            var angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90 + (_radius < 0 ? 180 : 0);
            Angle = angle > 180 ? angle - 360 : angle;
            Radius = _radius < 0 ? -way.Length() : way.Length();
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (_radius == 0 && Text.GetGlyphs() is { Count: > 0 } glyphs)
        {
            var width = glyphs.Max(glyph => glyph.UpperRight.X) - glyphs.Min(glyph => glyph.LowerLeft.X);
            _radius = -2 * width / MathF.PI;
        }
    }

    protected override void Bend(List<Glyph> glyphs)
    {
        var center = Center;
        for (var i = 0; i < glyphs.Count; i++)
        {
            if (_allowDeformation)
            {
                glyphs[i] = glyphs[i].Move(corner => OnCircle(center, corner, AngleAt(corner.X)));
                continue;
            }

            var middle = glyphs[i].Middle();
            var angle = AngleAt(middle.X);
            var place = OnCircle(center, middle, angle);
            var turn = Matrix3x2.CreateRotation(angle + (MathF.PI / 2));
            glyphs[i] = glyphs[i].Move(corner => place + Vector2.Transform(corner - middle, turn));
        }
    }

    private static Vector2 Direction(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    private Vector2 OnCircle(Vector2 center, Vector2 point, float angle) => center + (Direction(angle) * (_radius - point.Y));

    // A length along the line is as long on the circle.
    private float AngleAt(float x) =>
        float.DegreesToRadians(_angle - 90) + (_radius == 0 ? 0 : (x - _pivot.X) / _radius);
}
