using System.Numerics;

namespace Game.Expedition.Utilities.RTree;

public static class RectExtensions
{
    /// <summary>What both have in common. Its size is negative when they are apart.</summary>
    public static Bounds Insersect(this Bounds a, Bounds b) => new(Vector2.Max(a.Min, b.Min), Vector2.Min(a.Max, b.Max));

    public static float GetArea(this Bounds rect) => rect.IsEmpty ? 0 : rect.Size.X * rect.Size.Y;

    /// <summary>Whether they overlap or share an edge. Also true of rectangles without any area.</summary>
    public static bool Touches(this Bounds a, Bounds b) =>
        a.Min.X <= b.Max.X && b.Min.X <= a.Max.X && a.Min.Y <= b.Max.Y && b.Min.Y <= a.Max.Y;
}
