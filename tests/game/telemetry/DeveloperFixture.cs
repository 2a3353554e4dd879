using Core.Common;
using Core.Items;
using Driver;
using Engine.Assets;
using Engine.Files;
using Engine.Input;
using Engine.Platform;
using Game;
using Game.Merge;

/// <summary>The real game with its developer menu, used by hand.</summary>
public abstract class DeveloperFixture : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("developer-test-").FullName;
    private readonly string _saved = Directory.CreateTempSubdirectory("developer-test-saved-").FullName;

    protected HeadlessHost Game { get; private set; } = null!;

    protected static string? Place => Application.Current.Tags.GetValueOrDefault("MState");

    public virtual void Dispose()
    {
        Constants.Admin = false;

        // One of the buttons has new pieces lie beside the board, for as long as the program runs.
        MergeItemProvider.FillMode = MergeFillMode.FillBoardFirst;
        Game.Dispose();
        AssetStore.Current = null;
        Directory.Delete(_content, recursive: true);
        Directory.Delete(_saved, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected static int Amount(string item) =>
        Get<ItemManager>().Get<ConsumablePack>(ConsumablePack.Parse($"0 {item}").Reference).Amount;

    /// <summary>Tells the game where a server is.</summary>
    protected void SetServer(string name, string url) => SafeFile.Write(
        Path.Combine(_content, "Common/Configs/ServerConfig.json"),
        $$"""{ "$type": "ServerConfig", "urls": [{ "server": "{{name}}", "production": "{{url}}" }] }""");

    /// <summary>Starts the game, or goes on with what it has saved.</summary>
    protected void Begin(bool isAdmin = true, bool hasStory = false)
    {
        Game?.Dispose();
        Constants.Admin = isAdmin;
        Game = new HeadlessHost(() => Start(hasStory), _saved);
        Game.Until(() => Game.Services.Question is not null || Place == "CoreState");
        if (Game.Services.Question is not null)
        {
            Game.Services.Answer(0);
        }

        Game.Until(() => Place == "CoreState");
        Game.Seconds(1);
    }

    /// <summary>Opens a page and taps entries of it.</summary>
    protected void Use(string page, params string[] entries)
    {
        if (Game.TryFind("DeveloperMenu") is null)
        {
            Game.Press(Key.F1);
            Game.Frames(20);
        }

        Game.Tap("Pages/" + page);
        foreach (var entry in entries)
        {
            Game.Frames(20);
            Game.Tap("Entries/" + entry);
        }
    }

    private void Start(bool hasStory)
    {
        AssetStore.Current.AddFolder(_content);
        if (hasStory)
        {
            GameProgram.Start();
        }
        else
        {
            Story.StartWithout();
        }
    }
}
