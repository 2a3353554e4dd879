using System.Numerics;
using Engine.Scenes;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws with the coordinates of scene objects, y upward. One painter lives as long as its surface.
/// </summary>
public sealed class Painter
{
    /// <summary>The surface itself, for whatever has no operation here. <see cref="Enter"/> has set its matrix.</summary>
    public SKCanvas Canvas { get; internal set; } = null!;

    /// <summary>From the world's units to pixels, y downward.</summary>
    public Matrix3x2 WorldToPixels { get; internal set; }

    /// <summary>From the canvas's units to pixels, y downward.</summary>
    public Matrix3x2 CanvasToPixels { get; internal set; }

    /// <summary>What the opacity of everything drawn is multiplied with.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Pixels per unit of the coordinates entered last.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>From now on, coordinates are those of this transform.</summary>
    public void Enter(Transform transform) => throw new NotImplementedException();

    /// <summary>Draws a picture into a rectangle, stretched as its borders say.</summary>
    public void Draw(Picture picture, Bounds area, Color tint) => throw new NotImplementedException();

    /// <summary>Fills a rectangle.</summary>
    public void Fill(Bounds area, Color color, float cornerRadius = 0) => throw new NotImplementedException();

    /// <summary>Nothing is drawn outside a rectangle until <see cref="PopClip"/>.</summary>
    public void PushClip(Bounds area) => throw new NotImplementedException();

    /// <summary>Ends the last clip.</summary>
    public void PopClip() => throw new NotImplementedException();

    /// <summary>Fills a rectangle around a round hole with a soft edge.</summary>
    public void FillWithHole(Bounds area, Color color, Vector2 center, float radius, float softness) =>
        throw new NotImplementedException();
}
