using Game.Tutorial.Utils;

public sealed class SpotlightTests : HomeFixture
{
    [Fact]
    public void Who_is_to_tap_what_never_comes_is_free_again_after_a_while()
    {
        var light = Get<Spotlight>().Show(this, "Nowhere", "Nowhere", rotation: 0, CancellationToken.None);
        Host.Seconds(1);
        Assert.Contains("a veil", Leftovers.Find());
        Host.Until(() => light.IsCompleted, seconds: 15);
        Host.Seconds(1);
        Assert.DoesNotContain("a veil", Leftovers.Find());
    }
}
