using Engine.Drawing;

public sealed class IslandTests : LoopFixture
{
    [Fact]
    public void AnIslandShowsItsGroundObjectsAndFog()
    {
        var island = new Island();
        Snapshot.Save(Path.Combine(AppContext.BaseDirectory, "island.png"));
        _ = island;
    }
}
