using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>Shows a picture on the map, with the picture's pivot at the position of its object.</summary>
public sealed class SpriteRenderer : StageComponent, IHasColor
{
    /// <summary>Picture units in one unit of the world.</summary>
    public const float UnitsInWorld = 100;

    private Matrix3x2 _lastPlace;

    /// <summary>The picture; none shows nothing.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Tints the picture.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>What else becomes of the picture's colours; usually nothing.</summary>
    public Material? Material { get; set; }

    /// <summary>Mirrors the picture left to right, around its pivot.</summary>
    public bool FlipX { get; set; }

    /// <summary>Mirrors the picture top to bottom, around its pivot.</summary>
    public bool FlipY { get; set; }

    /// <summary>Units of the picture that make one unit of the object.</summary>
    public float PictureUnits { get; set; } = UnitsInWorld;

    /// <inheritdoc/>
    public override Bounds WorldBounds => LocalBounds.Transform(Mirror * Transform.ToWorld);

    /// <summary>From the picture's units, as seen from its pivot, to those of the sprite's space.</summary>
    internal Matrix3x2 PictureToSpace => Matrix3x2.CreateScale(1 / PictureUnits) * Mirror * Transform.ToSpace;

    private Bounds LocalBounds =>
        Picture?.Rect is { } rect ? new Bounds(rect.Min / PictureUnits, rect.Max / PictureUnits) : default;

    private Matrix3x2 Mirror => Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1);

    /// <summary>Whether the picture, and not only its frame, covers a point of the world.</summary>
    public bool Covers(Vector2 world) =>
        Picture is not null && WorldBounds.Contains(world) && Matrix3x2.Invert(Mirror * Transform.ToWorld, out var toPicture)
            && Picture.IsPaintedAt(Vector2.Transform(world, toPicture) * PictureUnits);

    /// <inheritdoc/>
    public override void Draw(Painter painter)
    {
        if (Picture is null)
        {
            return;
        }

        var place = FlipX || FlipY ? Mirror * Transform.ToSpace : Transform.ToSpace;
        painter.Enter(Transform.Space, place);
        painter.IsAtRest = place == _lastPlace;
        _lastPlace = place;
        painter.Draw(Picture, LocalBounds, Color, Material);
    }
}
