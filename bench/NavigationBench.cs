/*
 * Times path searches on a field of 60 by 60 cells, a fifth of them blocked. PathFinder explores
 * through the neighbour and distance callbacks, while ThetaPathFinder gets only the test for a
 * free cell; both depend on `_field`. One search has a goal outside the field, the other two go
 * from (1, 1) to (13, 9). All of them are handed the same `_path` list.
 */
using BenchmarkDotNet.Attributes;
using Engine.Flows;
using Game.Characters3D.Navigation;
using Game.Expedition.Navigation;
using Game.Location;

/// <summary>
/// What a path finder needs for each cell that it looks at: it searches a whole field of 60 by 60 cells with a tree on
/// every fifth one, for a goal that can't be reached.
/// </summary>
public class NavigationBench
{
    private const int Side = 60;
    /// <summary>
    /// 3600 * 4 / 5 = 2880 free cells. As OperationsPerInvoke it turns the time of a whole search
    /// into the time for one cell.
    /// </summary>
    private const int Free = Side * Side * 4 / 5;

    private readonly Dictionary<AxialPosition, bool> _field = [];
    private readonly List<AxialPosition> _path = [];
    private readonly AxialPosition _start = new(1, 1);
    /// <summary>
    /// At (120, 30), beyond the last column 59. IsFree denies it, so it never turns up as a
    /// neighbour.
    /// </summary>
    private readonly AxialPosition _goal = new(Side * 2, Side / 2);

    [GlobalSetup]
    public void Setup()
    {
        for (var i = 0; i < Side * Side; i++)
        {
            var (x, y) = (i % Side, i / Side);
            // Blocks the cells where x + 2y is a multiple of 5, such as (0, 0), (3, 1) and (1, 2).
            // The start (1, 1) gives 3 and the goal (13, 9) gives 31, so both are free.
            _field.Add(new AxialPosition(x, y), (x + (2 * y)) % 5 != 0);
        }
    }

    [Benchmark(OperationsPerInvoke = Free)]
    public Flow<bool> Look_at_a_cell() => new PathFinder<AxialPosition>(AddFreeNeighbours, GetDistance)
        .TryFindPathAsync(_start, _goal, _path, maxDistance: 0, CancellationToken.None);

    /// <summary>
    /// The goal is 12 + 8 = 20 steps away by GetDistance, exactly the limit given here.
    /// </summary>
    [Benchmark]
    public Flow<bool> Way_of_20_cells() => new PathFinder<AxialPosition>(AddFreeNeighbours, GetDistance)
        .TryFindPathAsync(_start, new AxialPosition(13, 9), _path, maxDistance: 20, CancellationToken.None);

    [Benchmark]
    public Flow<bool> Straight_way_of_15_cells() => new ThetaPathFinder(IsFree)
        .TryFindPathAsync(_start, new AxialPosition(13, 9), maxDistance: 20, _path, CancellationToken.None);

    private static int GetDistance(AxialPosition a, AxialPosition b) => Math.Abs(b.X - a.X) + Math.Abs(b.Y - a.Y);

    /// <summary>
    /// A cell outside the field has no entry and counts as blocked, which keeps the search inside
    /// without a check of the borders.
    /// </summary>
    private bool IsFree(AxialPosition cell) => _field.TryGetValue(cell, out var isFree) && isFree;

    private void AddFreeNeighbours(AxialPosition cell, List<AxialPosition> neighbours)
    {
        foreach (var direction in NavigationGraph.DIRECTIONS)
        {
            if (IsFree(cell + direction))
            {
                neighbours.Add(cell + direction);
            }
        }
    }
}
