using Engine.Drawing;
using Engine.Platform;
using SkiaSharp;

/// <summary>
/// What a bench draws to: 1600 by 900 pixels in memory or in the game's own window. The window needs a screen:
/// <c>xvfb-run -s "-screen 0 1600x900x24"</c> lends one.
/// </summary>
public sealed class DrawingSurface
{
    private readonly SKSurface? _surface;
    private readonly GameWindow? _window;

    public DrawingSurface(bool inWindow)
    {
        if (inWindow)
        {
            _window = new GameWindow(new HostOptions { Title = "Bench", Folder = "" }, Application.Current);
        }
        else
        {
            _surface = SKSurface.Create(new SKImageInfo(1600, 900));
        }
    }

    /// <summary>Draws the stage and shows it.</summary>
    public void Draw()
    {
        if (_window is null)
        {
            Stage.Current.Draw(_surface!.Canvas);
            return;
        }

        _window.Draw();
        _window.Show();
    }
}
