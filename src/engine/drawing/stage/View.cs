using System.Numerics;
using Engine.Scenes;

namespace Engine.Drawing;

/// <summary>A look at the world: where its middle is, and half its height in the world's units.</summary>
public readonly record struct View(Vector2 Center, float Size)
{
    /// <summary>The view of a stage without a camera.</summary>
    public static View Default => new(Vector2.Zero, 7.68f);

    /// <summary>The part of the world that is seen.</summary>
    public Bounds Area => Bounds.FromCenter(Center, new Vector2(Screen.Size.X / Screen.Size.Y, 1) * (2 * Size));

    /// <summary>From the world to pixels of the screen, y downward.</summary>
    public Matrix3x2 ToPixels
    {
        get
        {
            var scale = Screen.Size.Y / (2 * Size);
            var middle = Screen.Size / 2;
            return new Matrix3x2(scale, 0, 0, -scale, middle.X - (Center.X * scale), middle.Y + (Center.Y * scale));
        }
    }

    /// <summary>From pixels of the screen to the world.</summary>
    public Matrix3x2 FromPixels
    {
        get
        {
            var scale = 2 * Size / Screen.Size.Y;
            var corner = Center + (new Vector2(-Screen.Size.X, Screen.Size.Y) / 2 * scale);
            return new Matrix3x2(scale, 0, 0, -scale, corner.X, corner.Y);
        }
    }
}
