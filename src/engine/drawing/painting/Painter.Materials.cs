using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    private readonly SKPaint _layer = new();

    /// <summary>Draws a picture as its material says; one without a material covers what lies behind it.</summary>
    public void Draw(Picture picture, Bounds area, Color tint, Material? material)
    {
        if (material is null)
        {
            Draw(picture, area, tint);
            return;
        }

        PushLayer(area, material.Paint);
        Draw(picture, area, tint);
        PopClip();
    }

    /// <summary>What is drawn until <see cref="PopClip"/> becomes one picture of this opacity.</summary>
    public void PushLayer(Bounds area, float alpha)
    {
        _layer.ColorF = new SKColorF(1, 1, 1, alpha);
        PushLayer(area, _layer);
    }

    private void PushLayer(Bounds area, SKPaint paint)
    {
        var canvas = Canvas;
        _clips.Push((_visiblePixels, _toPixels));
        canvas.SaveLayer(new SKRect(area.Min.X, area.Min.Y, area.Max.X, area.Max.Y), paint);
    }
}
