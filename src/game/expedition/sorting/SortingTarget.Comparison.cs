using System.Numerics;

namespace Game.Expedition.Sorting;

/// <summary>Which of two things stands before the other.</summary>
public sealed partial class SortingTarget
{
    /// <summary>1 when the first stands before the second, -1 when behind it, 0 when they don't cover each other.</summary>
    public static int CompareIsoSorters(SortingTarget line1, SortingTarget line2)
    {
        line1.RefreshRect();
        line2.RefreshRect();
        if (!line1.Rect.Overlaps(line2.Rect))
        {
            return 0;
        }

        var (a1, b1, a2, b2) = (line1.PointA, line1.PointB, line2.PointA, line2.PointB);
        var (a1To2, b1To2) = (ComparePointAndLine(a1, a2, b2), ComparePointAndLine(b1, a2, b2));
        var (a2To1, b2To1) = (ComparePointAndLine(a2, a1, b1), ComparePointAndLine(b2, a1, b1));
        return (a1To2 == b1To2, a2To1 == b2To1) switch
        {
            (true, true) when a1To2 == -a2To1 => a1To2,
            (true, false) => a1To2,
            (false, true) => -a2To1,
            _ => CompareLineCenters(line1, line2),
        };
    }

    /// <summary>1 when the point lies before the line, which is below it on the screen; otherwise -1.</summary>
    private static int ComparePointAndLine(Vector2 point, Vector2 a, Vector2 b)
    {
        if (point.Y > a.Y && point.Y > b.Y)
        {
            return -1;
        }

        if (point.Y < a.Y && point.Y < b.Y)
        {
            return 1;
        }

        var slope = (b.Y - a.Y) / (b.X - a.X);
        return point.Y < a.Y + ((point.X - a.X) * slope) ? 1 : -1;
    }

    private static int CompareLineCenters(SortingTarget line1, SortingTarget line2) =>
        line2.SortingLineCenterHeight.CompareTo(line1.SortingLineCenterHeight);
}
