using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Gathers bitmaps of one page and draws them all with one call, for a call costs a GPU more than the pixels do. Places
/// are pixels of the surface.
/// </summary>
internal sealed class SpriteBatch : IDisposable
{
    private const int Capacity = 4096;

    private static readonly ushort[] s_corners = MakeCorners();

    private readonly SKPoint[] _places = new SKPoint[4 * Capacity];
    private readonly SKPoint[] _texels = new SKPoint[4 * Capacity];
    private readonly SKColor[] _colors = new SKColor[4 * Capacity];
    private readonly SKPaint _paint = new();
    private BitmapPage? _page;
    private bool _isExact;
    private int _count;

    /// <summary>Whether nothing waits to be drawn.</summary>
    public bool IsEmpty => _count == 0;

    /// <summary>Whether a bitmap can join those that wait.</summary>
    public bool Takes(BitmapPage page, bool isExact) =>
        _count == 0 || (_count < Capacity && ReferenceEquals(_page, page) && _isExact == isExact);

    /// <summary>Adds a part of a page. The matrix leads from the target's coordinates to pixels.</summary>
    public void Add(BitmapPage page, bool isExact, SKRect source, SKRect target, in Matrix3x2 toPixels, SKColor color)
    {
        (_page, _isExact) = (page, isExact);
        var first = 4 * _count++;
        _places[first] = At(target.Left, target.Top, toPixels);
        _places[first + 1] = At(target.Right, target.Top, toPixels);
        _places[first + 2] = At(target.Right, target.Bottom, toPixels);
        _places[first + 3] = At(target.Left, target.Bottom, toPixels);
        _texels[first] = new SKPoint(source.Left, source.Top);
        _texels[first + 1] = new SKPoint(source.Right, source.Top);
        _texels[first + 2] = new SKPoint(source.Right, source.Bottom);
        _texels[first + 3] = new SKPoint(source.Left, source.Bottom);
        _colors.AsSpan(first, 4).Fill(color);
    }

    /// <summary>Draws all that waits. The canvas has the matrix of its pixels.</summary>
    public void Draw(SKCanvas canvas)
    {
        var corners = 4 * _count;
        _paint.Shader = _page!.GetShader(_isExact);
        NativeVertices.Draw(
            canvas, _places.AsSpan(0, corners), _texels.AsSpan(0, corners), _colors.AsSpan(0, corners), s_corners.AsSpan(0, 6 * _count), _paint);

        // The page can't change cheaply while someone holds its shader.
        _paint.Shader = null;
        _count = 0;
    }

    /// <summary>Forgets all that waits.</summary>
    public void Clear() => _count = 0;

    public void Dispose() => _paint.Dispose();

    private static SKPoint At(float x, float y, in Matrix3x2 matrix) =>
        new((x * matrix.M11) + (y * matrix.M21) + matrix.M31, (x * matrix.M12) + (y * matrix.M22) + matrix.M32);

    // Two triangles make a rectangle.
    private static ushort[] MakeCorners()
    {
        var corners = new ushort[6 * Capacity];
        for (var i = 0; i < corners.Length; i++)
        {
            corners[i] = (ushort)((4 * (i / 6)) + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 });
        }

        return corners;
    }
}
