using Game.Tutorial.Utils;

public sealed class SpotlightTests : HomeFixture
{
    [Fact]
    public void What_never_comes_keeps_nobody()
    {
        var light = Get<Spotlight>().Show(this, "Nowhere", "Nowhere", rotation: 0, CancellationToken.None);
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
        Host.Until(() => light.IsCompleted, seconds: 15);
        Host.Seconds(1);
        Assert.Empty(Leftovers.Find());
    }
}
