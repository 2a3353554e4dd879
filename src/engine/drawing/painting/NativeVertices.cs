/*
 * Hands spans of vertices to Skia's native library: Draw pins them, has a native vertices object
 * made from them, draws it and releases it, all within one call.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Draws triangles straight from buffers. Skia's own classes take whole arrays, and make an object for each call.</summary>
internal static partial class NativeVertices
{
    private const string Library = "libSkiaSharp";
    private const int Triangles = 0;

    /// <summary>
    /// Texels and colours need at least as many entries as places, because only the length of
    /// places is passed on. Corners are indices into these, three to a triangle.
    /// </summary>
    public static unsafe void Draw(
        SKCanvas canvas,
        ReadOnlySpan<SKPoint> places,
        ReadOnlySpan<SKPoint> texels,
        ReadOnlySpan<SKColor> colors,
        ReadOnlySpan<ushort> corners,
        SKPaint paint)
    {
        fixed (SKPoint* place = places, texel = texels)
        fixed (SKColor* color = colors)
        fixed (ushort* corner = corners)
        {
            // Skia copies the buffers here, so the caller may refill them as soon as Draw returns.
            var vertices = Make(Triangles, places.Length, place, texel, color, corners.Length, corner);
            Draw(canvas.Handle, vertices, SKBlendMode.Modulate, paint.Handle);
            // Gives back the reference that Make returned; the garbage collector doesn't know of
            // it, so each call would leak memory.
            Release(vertices);
        }
    }

    [LibraryImport(Library, EntryPoint = "sk_vertices_make_copy")]
    private static unsafe partial nint Make(
        int mode, int count, SKPoint* places, SKPoint* texels, SKColor* colors, int cornerCount, ushort* corners);

    [LibraryImport(Library, EntryPoint = "sk_canvas_draw_vertices")]
    private static partial void Draw(nint canvas, nint vertices, SKBlendMode mode, nint paint);

    [LibraryImport(Library, EntryPoint = "sk_vertices_unref")]
    private static partial void Release(nint vertices);
}
