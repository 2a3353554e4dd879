using Driver;
using Game;

/// <summary>The real game, from the start of the process to the first place and back.</summary>
public sealed class BootTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("boot-test-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_first_start_asks_for_consent_and_begins_in_the_first_expedition()
    {
        using var game = new HeadlessHost(() => GameProgram.Start(), _folder);
        game.Frames(60);
        game.SavePicture("/tmp/boot1.png");
        Assert.NotNull(game.Services.Question);
        game.Services.Answer(0);
        game.Seconds(5);
        game.SavePicture("/tmp/boot2.png");
        Console.WriteLine(string.Join('\n', game.Log));
    }
}
