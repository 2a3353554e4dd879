using Engine.Drawing;
using Game.Location;

public sealed class DrawOrderTests : MapFixture
{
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
        Thing('a', """ "behaviour": { "$type": "DummyBehaviour" }, "passable": "All", "group": "Characters", "figure": "map/characters/keeper", "skeleton": "figures/people" """);
        Enter(
            "sssssssss",
            "sssssssss",
            "sssssssss",
            "sssssssss",
            "sssHsssss",
            "sssssssss",
            "sssssssss",
            "assssssss");
        var (hut, walker) = (At(3, 3)!, At(0, 0)!);

        Map.MoveEntity(walker, new AxialPosition(x, y), setWorldPosition: true, lazy: false);
        Host.Frames(1);
        Assert.Equal(isSeen, walker.SceneObject.Get<SortingGroup>()!.SortingOrder > hut.SceneObject.Get<SortingGroup>()!.SortingOrder);
    }
}
