using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// A picture that is a part of a larger one. The matrix leads from its own coordinates to those of the larger one; both
/// are picture units with y upward.
/// </summary>
internal readonly record struct PicturePiece(Picture Picture, Matrix3x2 Place, Color Color)
{
    private static readonly Matrix3x2 s_upsideDown = Matrix3x2.CreateScale(1, -1);

    /// <summary>The rectangle that it covers.</summary>
    public Bounds Area => Picture.Rect.Transform(Place);

    /// <summary>Makes one picture of pieces that lie in an area, from back to front. It is cut to what there is.</summary>
    public static Picture Join(string name, IReadOnlyList<PicturePiece> pieces, Bounds within)
    {
        var area = pieces.Select(piece => piece.Area).Aggregate((a, b) => a.Union(b)).Intersect(within);
        return new Picture
        {
            Name = name,
            Size = area.Size,
            Pivot = -area.Min / area.Size,
            IsPiece = true,
            Draw = canvas =>
            {
                foreach (var piece in pieces)
                {
                    // A coloured piece adds a layer of its own.
                    var before = canvas.Save();
                    piece.Draw(canvas, new Vector2(area.Min.X, area.Max.Y));
                    canvas.RestoreToCount(before);
                }
            },
        };
    }

    private void Draw(SKCanvas canvas, Vector2 upperLeft)
    {
        var matrix = s_upsideDown * Matrix3x2.CreateTranslation(Picture.Rect.Min.X, Picture.Rect.Max.Y)
            * Place * Matrix3x2.CreateTranslation(-upperLeft) * s_upsideDown;
        canvas.Concat(new SKMatrix(matrix.M11, matrix.M21, matrix.M31, matrix.M12, matrix.M22, matrix.M32, 0, 0, 1));
        if (Color == Color.White)
        {
            Picture.Draw(canvas);
            return;
        }

        using var filter = SKColorFilter.CreateBlendMode((SKColor)Color.ToSkia(), SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(paint);
        Picture.Draw(canvas);
    }
}
