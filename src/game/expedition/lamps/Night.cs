using System.Numerics;
using Engine.Drawing;

namespace Game.Expedition.Lamps;

/// <summary>Darkness over all that is seen of the map, less and less towards a light that stands here.</summary>
internal sealed class Night : StageComponent
{
    // A circle on the ground, as it is seen from here.
    private const float Flatness = 0.62f;

    public Color Color { get; set; } = Color.White.WithAlpha(0);

    /// <summary>How far the light is seen on the ground.</summary>
    public float Reach { get; set; }

    public override void Draw(Painter painter)
    {
        painter.Enter(space: null, Matrix3x2.CreateScale(1, Flatness) * Transform.ToWorld);
        painter.FillWithHole(painter.Visible, Color, Vector2.Zero, radius: 0, softness: Reach);
    }
}
