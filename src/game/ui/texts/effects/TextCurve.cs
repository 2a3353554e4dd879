using System.Numerics;
using Engine.Motion;
using Engine.Text;

namespace Core.UI.Components;

/// <summary>Lets the letters stand on a curve that runs from the left to the right end of the label.</summary>
public sealed class TextCurve : TextEffect
{
    private const float Step = 0.0001f;

    private Curve _curve = new(new CurveKey(0, 0), new CurveKey(0.5f, 0.5f), new CurveKey(1, 0));
    private float _scale = 10;

    public Curve Curve
    {
        get => _curve;
        set => Set(ref _curve, value);
    }

    /// <summary>Height of a curve's 1.</summary>
    public float Scale
    {
        get => _scale;
        set => Set(ref _scale, value);
    }

    protected override void Bend(List<Glyph> glyphs)
    {
        var area = SceneObject.Rect.Rect;
        for (var i = 0; i < glyphs.Count; i++)
        {
            var foot = glyphs[i].Foot();
            var place = (foot.X - area.Min.X) / area.Size.X;
            var height = _curve.Evaluate(place) * _scale;
            var slope = (_curve.Evaluate(place + Step) * _scale) - height;
            var turn = Matrix3x2.CreateRotation(MathF.Atan2(slope, area.Size.X * Step));
            glyphs[i] = glyphs[i].Move(corner => foot + new Vector2(0, height) + Vector2.Transform(corner - foot, turn));
        }
    }
}
