using Driver;
using Engine.Platform;

/// <summary>The real game, with a player who sees an island. Its data stays for the next start.</summary>
public abstract class LocationFixture : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("location-test-").FullName;

    /// <summary>Where the game keeps its data.</summary>
    protected string Folder => _folder;

    public void Dispose()
    {
        Directory.Delete(_folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the game and waits for the island. A new player accepts the terms.</summary>
    protected HeadlessHost Play(string state = "CoreState")
    {
        var game = new HeadlessHost(Story.StartWithout, _folder);
        game.Until(() => game.Services.Question is not null || IsIn(state));
        if (game.Services.Question is not null)
        {
            game.Services.Answer(0);
        }

        Arrive(game, state);
        return game;
    }

    /// <summary>Waits until the loading screen has gone.</summary>
    protected static void Arrive(HeadlessHost game, string state)
    {
        game.Until(() => IsIn(state));
        game.Seconds(0.5);
    }

    private static bool IsIn(string state) => Application.Current.Tags.GetValueOrDefault("MState") == state;
}
