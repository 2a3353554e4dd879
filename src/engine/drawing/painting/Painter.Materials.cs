using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    /// <summary>Draws a picture as its material says; one without a material covers what lies behind it.</summary>
    public void Draw(Picture picture, Bounds area, Color tint, Material? material)
    {
        if (material is null)
        {
            Draw(picture, area, tint);
            return;
        }

        var canvas = Canvas;
        _clips.Push((_visiblePixels, _toPixels));
        canvas.SaveLayer(new SKRect(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y), material.Paint);
        Draw(picture, area, tint);
        PopClip();
    }
}
