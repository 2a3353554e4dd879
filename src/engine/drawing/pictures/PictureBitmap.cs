using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture in pixels: some part of a page.</summary>
internal sealed record PictureBitmap(Picture Picture, BitmapPage Page, SKRectI Area)
{
    /// <summary>The frame in which it was seen last.</summary>
    public long LastSeen { get; set; }

    public int Pixels => Area.Width * Area.Height;
}
