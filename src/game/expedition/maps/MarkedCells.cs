using Game.Location;

namespace Game.Expedition.Maps;

/// <summary>Cells that designers mark with an x, in rows that are drawn like the ground of an island. All other letters are free.</summary>
internal static class MarkedCells
{
    private const char Mark = 'x';

    public static IEnumerable<AxialPosition> Find(IReadOnlyList<string> rows) =>
        from line in Enumerable.Range(0, rows.Count)
        from x in Enumerable.Range(0, rows[line].Length)
        where rows[line][x] == Mark
        select new AxialPosition(x, rows.Count - 1 - line);

    /// <summary>What is wrong with such rows, if anything is.</summary>
    public static string? FindFault(IReadOnlyList<string> rows, int width, int height) =>
        rows.Count != height || rows.Any(row => row.Length != width) ? $"should be drawn in {height} rows of {width} cells"
        : !Find(rows).Any() ? $"marks no cell with an '{Mark}'"
        : null;
}
