/*
 * Checks by sorting orders whether a person beside a thing is drawn over it or under it. Each test
 * draws a map with a walker at (0, 0), and IsSeenBefore moves that walker to a cell and compares
 * the two orders. Next to the hut, cells with a lower x or y are in front and those with a higher
 * one behind.
 */
using Engine.Drawing;
using Game.Expedition.Entities;
using Game.Location;

public sealed class DrawOrderTests : MapFixture
{
    private const string Walker = """
        "behaviour": { "$type": "DummyBehaviour" }, "passable": "All", "group": "Characters", "figure": "map/characters/keeper", "skeleton": "figures/people"
        """;

    // The hut covers the cells from (3, 3) to (5, 4).
    [Theory]
    [InlineData(3, 2, true)]
    [InlineData(5, 2, true)]
    [InlineData(2, 3, true)]
    [InlineData(2, 4, true)]
    [InlineData(3, 5, false)]
    [InlineData(5, 5, false)]
    [InlineData(6, 3, false)]
    [InlineData(6, 4, false)]
    public void People_are_seen_before_a_hut_and_hidden_behind_it(int x, int y, bool isSeen)
    {
        Thing('H', """ "behaviour": { "$type": "DummyBehaviour" }, "size": [3, 2], "picture": "map/objects/workshop" """);
        Thing('a', Walker);
        Enter(
            "sssssssss",
            "sssssssss",
            "sssssssss",
            "sssssssss",
            "sssHsssss",
            "sssssssss",
            "sssssssss",
            "assssssss");
        // The sum of x and y would not decide this: (5, 2) makes 7 and the hut's corner (3, 3)
        // makes 6, yet whoever stands there is seen.
        Assert.Equal(isSeen, IsSeenBefore(At(3, 3)!, x, y));
    }

    [Fact]
    public void Who_stands_behind_a_field_is_hidden_by_wheat_that_has_grown()
    {
        Thing('F', """ "behaviour": { "$type": "DummyBehaviour" }, "picture": "map/objects/wheat_1", "states": { "Ready": "map/objects/wheat_2" } """);
        Thing('a', Walker);
        Enter("sssss", "sssss", "ssFss", "sssss", "assss");
        Assert.False(IsSeenBefore(At(2, 2)!, 3, 3));
    }

    /// <summary>Whether somebody who has come to a cell is drawn over a thing.</summary>
    private bool IsSeenBefore(IEntity thing, int x, int y)
    {
        var walker = At(0, 0)!;
        Map.MoveEntity(walker, new AxialPosition(x, y), setWorldPosition: true, lazy: false);
        // The orders are read one frame after the move. Equal ones count as hidden.
        Host.Frames(1);
        return walker.SceneObject.Get<SortingGroup>()!.SortingOrder > thing.SceneObject.Get<SortingGroup>()!.SortingOrder;
    }
}
