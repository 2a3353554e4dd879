using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// The units of the canvas: 1536 make the height of a window, unless it is very narrow, and the origin is its middle. The
/// canvas hangs in front of the main camera, so its place in the world is that of the camera now.
/// </summary>
public sealed class CanvasSpace : Space
{
    // In a window narrower than 4:3 the canvas keeps this width and grows in height, or its sides would collide.
    private const float LeastWidth = 2048;
    private const float Height = 1536;

    private CanvasSpace()
    {
    }

    /// <summary>The one canvas space.</summary>
    public static CanvasSpace Instance { get; } = new();

    /// <summary>Pixels of the window to one unit.</summary>
    public static float PixelsPerUnit => Math.Min(Screen.Size.Y / Height, Screen.Size.X / LeastWidth);

    /// <summary>Width and height of the window in units.</summary>
    public static Vector2 Size => Screen.Size / PixelsPerUnit;

    /// <inheritdoc/>
    public override Matrix3x2 ToWorld => Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(MainView.Center);

    /// <inheritdoc/>
    public override float Scale => 2 * MainView.Size / Size.Y;

    private static View MainView => Camera.Main?.View ?? View.Default;

    /// <summary>The place on the canvas of a pixel of the window.</summary>
    public static Vector2 FromPixels(Vector2 pixels) =>
        (pixels - (Screen.Size / 2)) * new Vector2(1, -1) / PixelsPerUnit;

    /// <summary>The pixel of the window at a place on the canvas.</summary>
    public static Vector2 ToPixels(Vector2 place) =>
        (place * new Vector2(1, -1) * PixelsPerUnit) + (Screen.Size / 2);
}
