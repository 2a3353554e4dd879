using SkiaSharp;

namespace Engine.Platform;

/// <summary>Finds where on the screen a window opens. All in the units in which the system measures windows.</summary>
internal static class WindowPlace
{
    /// <summary>
    /// The middle of what is free of the screen. A window that is too large for it keeps its shape and becomes smaller, so
    /// that its frame, given by its thickness at each side, can be reached, too.
    /// </summary>
    public static SKRectI Find(SKSizeI wish, SKRectI free, SKRectI frame)
    {
        var room = new SKRectI(free.Left + frame.Left, free.Top + frame.Top, free.Right - frame.Right, free.Bottom - frame.Bottom);
        var scale = Math.Min(1, Math.Min(room.Width / (float)wish.Width, room.Height / (float)wish.Height));
        var size = new SKSizeI((int)(wish.Width * scale), (int)(wish.Height * scale));
        return SKRectI.Create(
            room.Left + ((room.Width - size.Width) / 2), room.Top + ((room.Height - size.Height) / 2), size.Width, size.Height);
    }
}
