using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture in pixels: some part of a page.</summary>
internal readonly record struct PictureBitmap(BitmapPage Page, SKRectI Area);
