using Core.JsonCore;
using Engine.Assets;

public sealed class ContentTests : GameFixture
{
    [Fact]
    public void The_games_content_has_no_faults()
    {
        Assert.Empty(ContentCheck.Run(() => AssetStore.OfProgram(typeof(Json).Assembly)));
    }
}
