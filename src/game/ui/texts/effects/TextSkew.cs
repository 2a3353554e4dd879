using Engine.Text;

namespace Core.UI.Components;

/// <summary>Leans every letter to the right, each on its own foot.</summary>
public sealed class TextSkew : TextEffect
{
    private float _angle;

    /// <summary>In degrees.</summary>
    public float Angle
    {
        get => _angle;
        set => Set(ref _angle, value);
    }

    protected override void Bend(List<Glyph> glyphs)
    {
        var lean = MathF.Tan(float.DegreesToRadians(_angle));
        for (var i = 0; i < glyphs.Count; i++)
        {
            var baseline = glyphs[i].Baseline;
            glyphs[i] = glyphs[i].Move(corner => corner with { X = corner.X + ((corner.Y - baseline) * lean) });
        }
    }
}
