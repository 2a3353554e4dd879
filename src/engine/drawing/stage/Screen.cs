using System.Numerics;

namespace Engine.Drawing;

/// <summary>The window's drawing area, in pixels. Only the host that owns the window, or a test, sets it.</summary>
public static class Screen
{
    /// <summary>Width and height in pixels.</summary>
    public static Vector2 Size { get; private set; } = new(1600, 900);

    /// <summary>Raised when the size becomes another.</summary>
    public static event Action? Resized;

    /// <summary>Tells the game how large the drawing area is.</summary>
    public static void Resize(int width, int height)
    {
        var size = new Vector2(Math.Max(1, width), Math.Max(1, height));
        if (Size != size)
        {
            Size = size;
            Resized?.Invoke();
        }
    }
}
