using Game.Location;

namespace Game.Merge.Utils;

/// <summary>The order in which the board looks for a free cell: ring by ring, in each ring first straight, then aslant.</summary>
public static class GridUtils
{
    // Up, right, down, left; rows count downwards.
    private static readonly AxialPosition[] s_sides = [new(0, -1), new(1, 0), new(0, 1), new(-1, 0)];

    /// <summary>All cells of the square rings around a cell, without the cell itself.</summary>
    public static IEnumerable<AxialPosition> GetPositionsAround(AxialPosition origin, int radius)
    {
        for (var ring = 1; ring <= radius; ring++)
        {
            for (var aside = 0; aside <= ring; aside++)
            {
                foreach (var side in s_sides)
                {
                    // The corners belong to the upper and the lower side.
                    if (aside == ring && side.Y == 0)
                    {
                        continue;
                    }

                    var middle = origin + (side * ring);
                    var along = new AxialPosition(Math.Abs(side.Y), Math.Abs(side.X)) * aside;
                    yield return middle - along;
                    if (aside > 0)
                    {
                        yield return middle + along;
                    }
                }
            }
        }
    }
}
