using Core.JsonCore;
using Engine.Assets;

public sealed class ContentTests : PlayFixture
{
    [Fact]
    public void The_games_content_has_no_faults()
    {
        Assert.Empty(ContentCheck.Run(() => AssetStore.OfProgram(typeof(Json).Assembly)));
    }

    [Theory]
    [InlineData("[0.5, 1.5]", 0)]
    [InlineData("[0.9, 1.6]", 1)]
    public void A_pitch_that_nobody_wants_to_hear_is_a_fault(string pitch, int faults)
    {
        Write("Horn", $$"""{ "$type": "AudioAsset", "pitch": {{pitch}} }""");

        Assert.Equal(faults, Check().Count(fault => fault.Contains("_pitch") && fault.Contains("[0.5:1.5]")));
    }

    [Fact]
    public void A_name_that_nobody_wrote_is_a_fault()
    {
        Write("Ghost", """{ "$type": "Item", "name": "item.ghost" }""");

        Assert.Contains(Check(), fault => fault.EndsWith("Ghost: _name 'item.ghost' has no text"));
    }

    private IReadOnlyList<string> Check() => ContentCheck.Run(() =>
    {
        OpenContent();
        return AssetStore.Current;
    });
}
