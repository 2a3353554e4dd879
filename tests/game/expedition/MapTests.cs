public sealed class MapTests : MapFixture
{
    [Fact]
    public void What_the_player_removes_and_moves_is_so_after_the_next_start()
    {
        Enter(
            "wwwwwww",
            "wsdsgsw",
            "wsZsdsw",
            "wwwwwww");
        Map.RemoveEntity(At(2, 2)!);
        Record.AddRemovedEntities(1);
        Map.MoveEntity(At(4, 1)!, new(1, 1), setWorldPosition: true, lazy: false);
        string[] changed = ["wwwwwww", "wsssgsw", "wdZsssw", "wwwwwww"];
        Assert.Equal(changed, Look());
        Restart();
        Assert.Equal(changed, Look());
    }
}
