using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// What a file shows: a rectangle in the coordinates of its author, y downward, and how to draw it from its upper left
/// corner.
/// </summary>
internal sealed record PictureDrawing(SKRect Frame, Action<SKCanvas> Draw);
