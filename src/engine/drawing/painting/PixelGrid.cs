using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Where a picture's edges come to lie. Whole pixels are sharp and fast; on the map in a window sprites may lie
/// between pixels, or slow walkers would jerk.
/// </summary>
internal readonly record struct PixelGrid(Matrix3x2 Matrix, bool IsPixels, bool IsWhole)
{
    /// <summary>A rectangle with y upward as one with y downward.</summary>
    public SKRect Place(Bounds area) => new(
        (area.Min.X * Matrix.M11) + Matrix.M31,
        (area.Max.Y * Matrix.M22) + Matrix.M32,
        (area.Max.X * Matrix.M11) + Matrix.M31,
        (area.Min.Y * Matrix.M22) + Matrix.M32);

    public SKRect Round(SKRect rect) => IsWhole
        ? new SKRect(Whole(rect.Left), Whole(rect.Top), Whole(rect.Right), Whole(rect.Bottom))
        : rect;

    // Always upward from the middle: with rounding to even, neighbours of equal width would differ.
    private static float Whole(float value) => MathF.Floor(value + 0.5f);
}
