using System.Numerics;

namespace Game.Expedition.Sorting;

/// <summary>Which of two things stands before the other.</summary>
public sealed partial class SortingTarget
{
    private const float SameHeight = 0.001f;

    private (Vector2 Left, Vector2 Right) Ends => PointA.X <= PointB.X ? (PointA, PointB) : (PointB, PointA);

    /// <summary>1 when the first stands before the second, -1 when behind it, 0 when they don't cover each other.</summary>
    public static int CompareIsoSorters(SortingTarget line1, SortingTarget line2)
    {
        line1.RefreshRect();
        line2.RefreshRect();
        if (!line1.Rect.Overlaps(line2.Rect))
        {
            return 0;
        }

        // Where the lines run side by side the lower one is nearer, and otherwise the one whose nearest end is. Looking
        // at the lines beyond their ends would put long things in rings, each before the next.
        var (left1, right1) = line1.Ends;
        var (left2, right2) = line2.Ends;
        var (from, to) = (Math.Max(left1.X, left2.X), Math.Min(right1.X, right2.X));
        var atLeft = HeightAt(from, left2, right2) - HeightAt(from, left1, right1);
        var atRight = HeightAt(to, left2, right2) - HeightAt(to, left1, right1);
        var isCrossing = Math.Min(atLeft, atRight) < -SameHeight && Math.Max(atLeft, atRight) > SameHeight;
        return isCrossing || Math.Abs(atLeft + atRight) < SameHeight
            ? CompareLineCenters(line1, line2)
            : Math.Sign(atLeft + atRight);
    }

    // Of two at the same height always the same one is in front, or neighbours would flicker when somebody walks past.
    private static int CompareLineCenters(SortingTarget line1, SortingTarget line2) =>
        line2.SortingLineCenterHeight.CompareTo(line1.SortingLineCenterHeight) is var byHeight and not 0
            ? byHeight
            : (line1.PointA.X + line1.PointB.X).CompareTo(line2.PointA.X + line2.PointB.X);

    /// <summary>Beyond its ends, a line goes on level.</summary>
    private static float HeightAt(float x, Vector2 left, Vector2 right) =>
        x <= left.X ? left.Y
        : x >= right.X ? right.Y
        : float.Lerp(left.Y, right.Y, (x - left.X) / (right.X - left.X));
}
