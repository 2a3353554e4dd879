using SkiaSharp;

namespace Engine.Platform;

/// <summary>The window's drawing area. It follows the size of the window.</summary>
internal interface IWindowSurface : IDisposable
{
    /// <summary>Gives the surface as many pixels as the window has.</summary>
    SKSizeI Resize();

    /// <summary>Draws a frame; it is seen after <see cref="Show"/>.</summary>
    void Draw(Action<SKCanvas> draw);

    /// <summary>Puts the frame on the screen, which may wait for the screen.</summary>
    void Show();

    /// <summary>The frame that was drawn last.</summary>
    SKImage TakePicture();
}
