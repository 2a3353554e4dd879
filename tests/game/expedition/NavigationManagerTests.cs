/*
 * Checks how people find their way on an island and which thing the player is led to. The
 * constructor defines a walker and stones that differ only in their tags; each test draws them
 * with Enter. Searches write their cells into the shared list _path, from the start to the goal,
 * and their result says whether there is a way. Flags added to the map in the middle of a test
 * close, reserve or cloud cells, and the next question has to take them into account.
 */
using Core.Admin.Cheat;
using Engine.Drawing;
using Game.Characters3D.Navigation;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Expedition.Navigation;
using Game.Location;

public sealed class NavigationManagerTests : MapFixture
{
    private const NavigationMoveType ByTiles = NavigationMoveType.ByTiles;
    private const NavigationMoveType Directionally = NavigationMoveType.Directionally;

    /// <summary>
    /// Handed to every search, which leaves only its own path there; the first cell is where the
    /// walker starts.
    /// </summary>
    private readonly List<AxialPosition> _path = [];

    public NavigationManagerTests()
    {
        // Somebody who can walk, and a stone that counts only when people can get there.
        Thing('a', """ "behaviour": { "$type": "DummyBehaviour" }, "passable": "All", "group": "Characters" """);
        Stone('n', "");
        Stone('5', "\"Priority5\"");
        Stone('2', "\"Priority 2\"");
        Stone('x', "\"Priorityx\"");
    }

    private static NavigationManager Navigation => Get<NavigationManager>();

    /// <summary>
    /// The stone at (7, 1) has two open neighbours. The one behind it, (7, 2), is chosen although
    /// the way around is longer than the four steps to (6, 1); when it is closed, (6, 1) has to
    /// serve. Both ways of moving end on the same cells.
    /// </summary>
    [Theory]
    [InlineData(ByTiles)]
    [InlineData(Directionally)]
    public void Somebody_finds_the_way_to_a_thing_and_stops_beside_it(NavigationMoveType moveType)
    {
        Enter(
            "wwwwwwwww",
            "wsssssssw",
            "wsswwwwsw",
            "wZassssnw",
            "wwwwwwwww");
        var (walker, stone) = (At(2, 1)!, At(7, 1)!);

        Assert.True(Navigation.IsReachable(stone));
        Assert.True(Navigation.TryFindPathAsync(walker, stone, _path, extensive: false, moveType, default).Result);
        Assert.Equal((new AxialPosition(2, 1), new AxialPosition(7, 2)), (_path[0], _path[^1]));

        Map.AddTileFlags(new AxialPosition(7, 2), TileFlags.MovementRestricted);
        Assert.True(Navigation.TryFindPathAsync(walker, stone, _path, extensive: false, moveType, default).Result);
        Assert.Equal((new AxialPosition(2, 1), new AxialPosition(6, 1)), (_path[0], _path[^1]));
    }

    /// <summary>
    /// The only cell from which the gate can be reached, (4, 1), is reserved by the walker itself.
    /// That must not count against it: the gate stays reachable, and the path is just the cell
    /// where the walker already stands.
    /// </summary>
    [Fact]
    public void Whoever_stands_before_a_gate_closes_it_to_nobody()
    {
        Enter(
            "wwwwwwww",
            "wZssansw",
            "wwwwwwww");
        var (somebody, gate) = (At(4, 1)!, At(5, 1)!);
        Map.AddTileFlags(somebody.AxialPosition, TileFlags.MovementReserved);

        // Behind it there is room enough, but nobody gets there.
        Assert.True(Navigation.IsReachable(gate));
        Assert.True(Navigation.TryFindPathAsync(somebody, gate, _path, extensive: true, ByTiles, default).Result);
        Assert.Equal([somebody.AxialPosition], _path);
    }

    /// <summary>
    /// Column 3 is water, so no path leads across. The search between two cells simply fails, but
    /// the one that is given the walker moves it to the safe place at (4, 1) and starts the path
    /// there.
    /// </summary>
    [Fact]
    public void Who_stands_on_another_island_is_taken_across()
    {
        Enter(
            "wwwwwwww",
            "wsswsssw",
            "wsawZssw",
            "wwwwwwww");
        var walker = At(2, 1)!;
        Assert.False(Navigation.IsPathExist(walker, new AxialPosition(6, 2)));
        Assert.False(Navigation.TryFindPathAsync(walker.AxialPosition, new AxialPosition(6, 2), _path, ByTiles, 20, default).Result);

        Assert.True(Navigation.TryFindPathAsync(walker, new AxialPosition(6, 2), _path, ByTiles, default).Result);
        Assert.Equal(new AxialPosition(4, 1), walker.AxialPosition);
        Assert.Equal(new AxialPosition(4, 1), _path[0]);
    }

    /// <summary>
    /// The two sizes are the least and greatest distance along each axis, so from x 3 the goal lies
    /// 1 or 2 columns away. One search would prove little, as goals may differ; hence 20.
    /// </summary>
    [Fact]
    public void Idle_people_walk_to_free_cells_around_them()
    {
        Enter(
            "wwwwwww",
            "wsssssw",
            "wssassw",
            "wsssssw",
            "wwwwwww");
        for (var i = 0; i < 20; i++)
        {
            var search = Navigation.TryFindPathAsync(At(3, 2)!, new AxialSize(1, 0), new AxialSize(2, 1), _path, ByTiles, default);
            Host.Until(() => search.IsCompleted);
            Assert.True(search.Result);
            Assert.InRange(Math.Abs(_path[^1].X - 3), 1, 2);
        }

        // All around is water.
        var lost = Navigation.TryFindPathAsync(At(3, 2)!, new AxialSize(5, 5), new AxialSize(6, 6), _path, ByTiles, default);
        Host.Frames(60);
        Assert.False(lost.Result);
    }

    /// <summary>
    /// The stones at 6, 7 and 9 are cut off by water and only the one at 4 can be reached, so it
    /// wins although it is last in the list. Without it, the first of the list is taken.
    /// </summary>
    [Fact]
    public void The_player_is_led_to_what_can_be_reached_and_else_to_what_matters_most()
    {
        Enter(
            "wwwwwwwwwww",
            "wZssnwx5w2w",
            "wwwwwwwwwww");
        var (near, x, five, two) = (At(4, 1)!, At(6, 1)!, At(7, 1)!, At(9, 1)!);

        Assert.Same(near, Navigation.FindFirstReachableEntity([x, five, two, near]));
        Assert.Same(x, Navigation.FindFirstReachableEntity([x, five, two]));
        Assert.Null(Navigation.FindFirstReachableEntity([]));

        foreach (var hidden in new[] { x, five, two })
        {
            Map.AddTileFlags(hidden.AxialPosition, TileFlags.Cloud);
        }

        // With all three under clouds the tags decide: 2 goes before 5, and a priority that is no
        // number doesn't win although it comes first.
        Assert.Same(two, Navigation.FindFirstReachableEntity([x, five, two]));
        // The stone at 4 is exactly 3 cells from that at 7, so the edge of the square still
        // counts. The nearer one at 6 is passed over because of its cloud.
        Assert.Same(near, Navigation.FindNearestAvailableEntity<Obstacle>(five, halfSquareSide: 3));
        Map.AddTileFlags(near.AxialPosition, TileFlags.Cloud);
        Assert.Null(Navigation.FindNearestAvailableEntity<Obstacle>(five, halfSquareSide: 3));
    }

    /// <summary>
    /// The areas are shown before the cell closes, so the picture has to follow the change. Closing
    /// (3, 1) leaves 1 and 2 on one side and 4 and 5 on the other, in different colours. The same
    /// button hides them again.
    /// </summary>
    [Fact]
    public void Developers_see_who_gets_where()
    {
        Enter(
            "wwwwwww",
            "wssssZw",
            "wwwwwww");
        var button = (CheatItem.Button)((ICheatProvider)Navigation).Cheats.Single().Cheats[0];
        button.Execute(null);
        Map.AddTileFlags(new AxialPosition(3, 1), TileFlags.MovementRestricted);
        Host.Frames(1);

        var shown = Host.Find("Areas").Get<TileMap>()!;
        Assert.Equal([1, 2, 4, 5], shown.Cells.Select(cell => cell.X));
        Assert.NotEqual(shown.GetColor(new Cell(2, 1)), shown.GetColor(new Cell(4, 1)));
        button.Execute(null);
        Assert.False(shown.IsEnabled);
    }

    /// <summary>
    /// The tags go into the blueprint, and apart from them and the letter all stones are alike, so
    /// a different choice can only come from tags, place or order.
    /// </summary>
    private void Stone(char letter, string tags) => Thing(
        letter,
        """ "behaviour": { "$type": "Obstacle", "obstacleType": "Stone" }, "components": [{ "$type": "NavigationRequirement" }] """,
        tags: tags);
}
