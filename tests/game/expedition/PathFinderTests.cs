/*
 * Checks two ways of finding a path over a grid: PathFinder, which steps between neighbouring
 * cells, and ThetaPathFinder, which returns just the corners of straight legs. Each test describes
 * the ground through _isFree, searches from the zero cell with Find or FindStraight, and reads the
 * outcome from _path, which the finders fill. FindByLookingAtAll is a slow but simple search that
 * gives the exact path expected on random ground.
 */
using Game.Characters3D.Navigation;
using Game.Expedition.Navigation;
using Game.Location;

public sealed class PathFinderTests : GameFixture
{
    private readonly List<AxialPosition> _path = [];
    /// <summary>
    /// Read anew during a search and not copied into a finder, so a test may replace it at any time
    /// before it searches.
    /// </summary>
    private Func<AxialPosition, bool> _isFree = _ => true;

    // The goal first; a way of 30 cells ends after 20 of them.
    [Theory]
    [InlineData(0, 0, 20, "(0, 0)")]
    [InlineData(2, 1, 20, "(0, 0) (1, 0) (2, 0) (2, 1)")]
    [InlineData(30, 0, 20, "21")]
    [InlineData(30, 0, 0, "31")]
    public void People_go_from_cell_to_cell(int x, int y, int maxDistance, string path)
    {
        // The start is counted too: a limit of 20 leaves 21 cells of the long way, and a limit of
        // 0 means none, which gives all 31.
        Assert.True(Find(new AxialPosition(x, y), maxDistance));
        Assert.Equal(path, path.StartsWith('(') ? string.Join(' ', _path) : $"{_path.Count}");
    }

    [Fact]
    public void They_run_for_the_goal_and_feel_their_way_along_what_is_in_between()
    {
        // A fixed seed repeats the same 200 grounds in each run.
        var random = new Random(1);
        for (var i = 0; i < 200; i++)
        {
            var closed = Enumerable.Range(0, 60).Select(_ => new AxialPosition(random.Next(12), random.Next(12))).ToHashSet();
            // The search begins here, so this cell has to be free. The goal may be closed; then
            // both searches must fail.
            closed.Remove(AxialPosition.Zero);
            _isFree = cell => cell.X is >= 0 and < 12 && cell.Y is >= 0 and < 12 && !closed.Contains(cell);
            var goal = new AxialPosition(random.Next(12), random.Next(12));
            var expected = FindByLookingAtAll(goal);

            // The list is shared by all rounds, and after a failed search it is expected to be
            // empty.
            _path.Clear();
            Assert.Equal(expected is not null, Find(goal, maxDistance: 0));
            Assert.Equal(expected ?? [], _path);
        }
    }

    [Fact]
    public void A_search_without_an_end_leaves_the_game_its_frames_and_can_be_given_up()
    {
        using var source = new CancellationTokenSource();
        _isFree = _ =>
        {
            // Each look at a cell costs time on the clock. With 5000 steps and four neighbours at
            // each, the search needs about 2 seconds, far more than three frames.
            Clock.Advance(0.0001);
            return true;
        };
        _path.Add(AxialPosition.Left);
        var search = Finder().TryFindPathAsync(AxialPosition.Zero, new AxialPosition(5000, 0), _path, 0, source.Token);
        Frames(3);
        Assert.False(search.IsCompleted);

        source.Cancel();
        Frames(1);
        // Giving up ends in false and not in an exception, and the caller's list keeps what it
        // held before.
        Assert.False(search.Result);
        Assert.Equal([AxialPosition.Left], _path);
    }

    [Theory]
    [InlineData(10, 0, 20, "(0, 0) (10, 0)")]
    [InlineData(10, 0, 0, "(10, 0)")]
    [InlineData(0, 0, 20, "(0, 0)")]
    [InlineData(30, 0, 20, "(0, 0) (20, 0)")]
    [InlineData(6, 3, 20, "(0, 0) (6, 3)")]
    public void Others_go_straight_on(int x, int y, int maxDistance, string path)
    {
        // With a limit of 20 the start comes first and a longer leg is cut at 20 cells; with 0 the
        // corners begin after the start, so (10, 0) stands alone.
        Assert.True(FindStraight(new AxialPosition(x, y), maxDistance));
        Assert.Equal(path, string.Join(' ', _path));
    }

    [Fact]
    public void They_turn_only_where_something_is_in_the_way()
    {
        // A wall with one end.
        _isFree = cell => cell.X != 4 || cell.Y > 3;
        // Column 4 is closed up to y = 3, so the way must bend over (4, 4) or higher.
        Assert.True(FindStraight(new AxialPosition(8, 0), 20));

        Assert.Equal((AxialPosition.Zero, new AxialPosition(8, 0)), (_path[0], _path[^1]));
        Assert.InRange(_path.Count, 3, 5);
        foreach (var (from, to) in _path.Zip(_path.Skip(1)))
        {
            // Walks each leg in hundredths and rounds to the nearest cell, so that a leg cutting a
            // corner of the wall is noticed.
            for (var part = 0f; part < 1; part += 0.01f)
            {
                var cell = new AxialPosition((int)MathF.Round(float.Lerp(from.X, to.X, part)), (int)MathF.Round(float.Lerp(from.Y, to.Y, part)));
                Assert.True(_isFree(cell), $"{string.Join(' ', _path)} leads through {cell}");
            }
        }
    }

    [Fact]
    public void Nobody_finds_a_way_where_there_is_none()
    {
        // Leaves 7 by 7 free cells around the start. The limit is finite so that a search without
        // success can run out of cells.
        _isFree = cell => Math.Abs(cell.X) < 4 && Math.Abs(cell.Y) < 4;
        Assert.False(Find(new AxialPosition(9, 0), 0));
        Assert.False(FindStraight(new AxialPosition(9, 0), 0));
        Assert.Empty(_path);
    }

    private static int GetDistance(AxialPosition a, AxialPosition b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);

    /// <summary>
    /// Waits for the result without running frames, so it suits short searches; the long one starts
    /// its finder itself.
    /// </summary>
    private bool Find(AxialPosition goal, int maxDistance) =>
        Finder().TryFindPathAsync(AxialPosition.Zero, goal, _path, maxDistance, CancellationToken.None).Result;

    private bool FindStraight(AxialPosition goal, int maxDistance) => new ThetaPathFinder(cell => _isFree(cell))
        .TryFindPathAsync(AxialPosition.Zero, goal, maxDistance, _path, CancellationToken.None).Result;

    private PathFinder<AxialPosition> Finder() => new((cell, neighbours) => neighbours.AddRange(Neighbours(cell)), GetDistance);

    /// <summary>
    /// The order of the steps matters: both searches get their neighbours from here, and among
    /// equally near cells it helps decide which is taken first.
    /// </summary>
    private IEnumerable<AxialPosition> Neighbours(AxialPosition cell) => new[]
    {
        AxialPosition.Left, AxialPosition.Right, AxialPosition.Backward, AxialPosition.Forward,
    }.Select(step => cell + step).Where(_isFree);

    /// <summary>The same search in its plainest form: it goes on from the first of the nearest cells in a set.</summary>
    private List<AxialPosition>? FindByLookingAtAll(AxialPosition goal)
    {
        var open = new HashSet<AxialPosition> { AxialPosition.Zero };
        // Doubles as the record of cells already seen: TryAdd refuses a second entry, so the first
        // way to a cell stays. The start points to itself and ends the walk back.
        var previous = new Dictionary<AxialPosition, AxialPosition> { [AxialPosition.Zero] = AxialPosition.Zero };
        while (open.Count > 0)
        {
            // Ranks by the distance still to go and not by the way already made, so the path need
            // not be the shortest. Among equals MinBy takes the first that the set enumerates, and
            // the expected path depends on that.
            var cell = open.MinBy(place => GetDistance(place, goal));
            if (cell == goal)
            {
                var path = new List<AxialPosition> { cell };
                while (path[0] != AxialPosition.Zero)
                {
                    path.Insert(0, previous[path[0]]);
                }

                return path;
            }

            open.Remove(cell);
            foreach (var neighbour in Neighbours(cell))
            {
                if (previous.TryAdd(neighbour, cell))
                {
                    open.Add(neighbour);
                }
            }
        }

        return null;
    }
}
