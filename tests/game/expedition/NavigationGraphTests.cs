/*
 * Checks how the graph divides walkable cells into connected areas as single cells open and close.
 * The small cases build one row from letters, change one cell with UpdateTile and compare the
 * areas as text. The large case makes thousands of random edits and compares the areas after each
 * with those of Flood, a plain search from scratch. No game is started, since the graph needs only
 * positions and flags.
 */
using Game.Expedition.Maps;
using Game.Expedition.Navigation;
using Game.Location;

public sealed class NavigationGraphTests
{
    private const TileFlags Closed = TileFlags.Ground | TileFlags.MovementRestricted;

    private readonly NavigationGraph _graph = new();

    /// <summary>
    /// The numbers come out if each open cell takes the next one and a tie goes to the newcomer. In
    /// "...x....." the left cells take 1 to 3 and become area 2, the right ones take 4 to 8 and
    /// become area 5. The opened cell joins 3 and 5 cells, and 5 stays as the number of the larger.
    /// </summary>
    [Theory]
    [InlineData("...x.....", 3, "5:9")] // The largest area keeps its number.
    [InlineData(".x", 1, "2:2")] // Of two single cells, the new one does.
    public void A_cell_that_opens_joins_what_lies_beside_it(string row, int cell, string areas)
    {
        Build(row);
        Assert.True(_graph.UpdateTile(new AxialPosition(cell, 0), TileFlags.Ground));
        Assert.Equal(areas, Areas());
    }

    /// <summary>
    /// Seven open cells are area 2 with the numbers up to 7 used, so the part that is split off
    /// gets 8. Closing an end only shrinks the area, and closing a lone cell removes its area
    /// altogether.
    /// </summary>
    [Theory]
    [InlineData(".......", 3, "2:3 8:3")]
    [InlineData("....", 0, "2:3")]
    [InlineData("..x.", 3, "2:2")]
    public void A_cell_that_closes_may_divide_its_area(string row, int cell, string areas)
    {
        Build(row);
        Assert.True(_graph.UpdateTile(new AxialPosition(cell, 0), Closed));
        Assert.Equal(areas, Areas());
    }

    /// <summary>
    /// False means that no area had to change.
    /// </summary>
    [Fact]
    public void Clouds_alone_keep_nobody_from_walking()
    {
        Build("...");
        Assert.False(_graph.UpdateTile(new AxialPosition(1, 0), TileFlags.Ground | TileFlags.Cloud));
        Assert.Single(_graph.NavigationAreas);
    }

    [Fact]
    public void Areas_are_what_a_flood_would_reach_whatever_opens_and_closes()
    {
        const int side = 14;
        // The fixed seed makes a failure come again in the same way.
        var random = new Random(3);
        var tiles = new Dictionary<AxialPosition, TileFlags>();
        for (var i = 0; i < side * side; i++)
        {
            tiles.Add(new AxialPosition(i % side, i / side), random.Next(3) == 0 ? Closed : TileFlags.Ground);
        }

        _graph.Build(tiles);
        for (var i = 0; i < 3000; i++)
        {
            // Some edits lie outside of what was there at first.
            var cell = new AxialPosition(random.Next(side + 2), random.Next(side));
            tiles[cell] = random.Next(3) == 0 ? Closed : TileFlags.Ground;
            _graph.UpdateTile(cell, tiles[cell]);
            // Numbers are left out, as the flood has none; only which cells belong together is
            // compared.
            Assert.Equal(Flood(tiles), _graph.NavigationAreas.Select(area => Join(area.AxialPositions)).Order());
            // The lookup by cell must lead to the very area that lists it, so the two can't drift
            // apart.
            Assert.All(_graph.NavigationAreas, area => Assert.All(area.AxialPositions, place => Assert.Same(area, AreaOf(place))));
        }
    }

    private static IEnumerable<string> Flood(Dictionary<AxialPosition, TileFlags> tiles)
    {
        // Comparing with Closed as a whole is enough because the tiles here are either that or
        // plain ground.
        var left = tiles.Keys.Where(cell => tiles[cell] != Closed).ToHashSet();
        var areas = new List<string>();
        while (left.Count > 0)
        {
            var area = new List<AxialPosition> { left.First() };
            left.Remove(area[0]);
            for (var i = 0; i < area.Count; i++)
            {
                // The list is also the queue: it grows while the loop walks along it. Remove is
                // true only the first time, so it both filters out closed cells and keeps a cell
                // from being added twice.
                area.AddRange(NavigationGraph.DIRECTIONS.Select(step => area[i] + step).Where(left.Remove));
            }

            areas.Add(Join(area));
        }

        return areas.Order();
    }

    /// <summary>
    /// Sorted, so the same cells give the same text in whatever order they were found.
    /// </summary>
    private static string Join(IEnumerable<AxialPosition> cells) => string.Join(' ', cells.OrderBy(cell => cell.X).ThenBy(cell => cell.Y));

    /// <summary>
    /// Here only a dot is open ground; every other letter is closed. All cells lie in row 0.
    /// </summary>
    private void Build(string row) => _graph.Build(row
        .Select((letter, x) => (Cell: new AxialPosition(x, 0), Flags: letter == '.' ? TileFlags.Ground : Closed))
        .ToDictionary(tile => tile.Cell, tile => tile.Flags));

    private string Areas() => string.Join(' ', _graph.NavigationAreas.Select(area => $"{area.Id}:{area.AxialPositions.Count}"));

    private NavigationArea? AreaOf(AxialPosition cell) => _graph.TryGetNavigationArea(cell, out var area) ? area : null;
}
