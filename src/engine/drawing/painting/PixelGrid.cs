using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Where a picture's edges come to lie: in pixels, and on the canvas in whole ones.
/// </summary>
internal readonly record struct PixelGrid(Matrix3x2 Matrix, bool IsPixels, bool IsWhole)
{
    /// <summary>A rectangle with y upward as one with y downward.</summary>
    public SKRect Place(Bounds area)
    {
        var (left, right) = ((area.Min.X * Matrix.M11) + Matrix.M31, (area.Max.X * Matrix.M11) + Matrix.M31);
        var (top, bottom) = ((area.Max.Y * Matrix.M22) + Matrix.M32, (area.Min.Y * Matrix.M22) + Matrix.M32);
        return new SKRect(MathF.Min(left, right), MathF.Min(top, bottom), MathF.Max(left, right), MathF.Max(top, bottom));
    }

    public static SKRect Round(SKRect rect) => new(Whole(rect.Left), Whole(rect.Top), Whole(rect.Right), Whole(rect.Bottom));

    // Always upward from the middle: with rounding to even, neighbours of equal width would differ.
    private static float Whole(float value) => MathF.Floor(value + 0.5f);
}
