using System.Numerics;
using Core.Events;
using Core.GameState;
using Core.PlayerProfile;
using Driver;
using Engine.Assets;
using Engine.Drawing;
using Engine.Files;
using Engine.Flows;
using Engine.Platform;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Location;
using Game.Meta;
using Shared.TaskUtils;

/// <summary>
/// The real game on a small island that a test draws and reads in letters: s sand, g grass, p path and w water as in
/// <see cref="IslandView"/>, and any other letter for a <see cref="Thing"/> that stands with its lowest corner on that
/// cell. The first line is the furthest back; cells are counted from the lower left corner. Both places of the game look
/// like this, so a test can travel.
/// </summary>
public abstract class MapFixture : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("map-test-").FullName;
    private readonly string _saved = Directory.CreateTempSubdirectory("map-test-saved-").FullName;
    private readonly List<string> _blueprints = [];
    private readonly List<string> _views = [];
    private string[] _rows = [];
    private DateTimeOffset? _time;

    protected MapFixture()
    {
        Thing('Z', """ "behaviour": { "$type": "SafeZone" }, "passable": "All", "group": "Utilities" """);
        Thing('d', """ "behaviour": { "$type": "Obstacle", "obstacleType": "Tree" }, "picture": "map/objects/driftwood" """);
    }

    /// <summary>Layers of the island's <see cref="IslandView"/>, as JSON.</summary>
    protected string Layers { get; set; } = "";

    protected HeadlessHost Host { get; private set; } = null!;

    protected Map Map => (Map)Get<IExpeditionContext>().Model!.Map!;

    protected ExpeditionRecord Record => Get<IExpeditionContext>().Model!.Record;

    private static string? Place => Application.Current.Tags.GetValueOrDefault("MState");

    public virtual void Dispose()
    {
        Host?.Dispose();
        AssetStore.Current = null;
        Directory.Delete(_content, recursive: true);
        Directory.Delete(_saved, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Says what a letter means: the fields of an <see cref="EntityView"/>, and the components of its blueprint, as JSON.
    /// </summary>
    protected void Thing(char letter, string view, string components = "", string tags = "")
    {
        _blueprints.Add($$"""{ "$type": "EntityConfig", "$name": "{{letter}}", "tags": [{{tags}}], "components": [{{components}}] }""");
        _views.Add($$"""{ "$type": "EntityView", "$name": "{{letter}}", "entityConfig": "Test/Blueprints/{{letter}}", {{view}} }""");
    }

    /// <summary>Starts the game on this island. Numbers of objects are counted from 1, in the order of reading.</summary>
    protected void Enter(params string[] rows)
    {
        _rows = rows;
        var things = Cells().Where(cell => !IsGround(cell.Letter)).Select((cell, i) =>
            $$"""{ "InstanceId": {{i + 1}}, "Asset": "Test/Views/{{cell.Letter}}", "Position": "{{cell.X}};{{cell.Y}}" }""");
        var ground = rows.Select(row => $"\"{string.Concat(row.Select(letter => IsGround(letter) ? letter : 's'))}\"");
        Write("Test/Blueprints", $"[{string.Join(",\n", _blueprints)}]");
        Write("Test/Views", $"[{string.Join(",\n", _views)}]");
        Write("Test/Content", $$"""{ "_entities": [{{string.Join(",\n", things)}}] }""");
        Write("Test/Map", $$"""{ "$type": "IslandView", "firstLook": [{{rows[0].Length / 2}}, {{rows.Length / 2}}], "ground": [{{string.Join(',', ground)}}], "layers": [{{Layers}}] }""");
        foreach (var place in new[] { "P_001PE", "M_001ML" })
        {
            Write(
                $"Locations/{place}_Assets",
                """{ "$type": "MergeExpeditionAssetsConfig", "locationView": "Test/Map", "content": "Test/Content" }""");
        }

        Restart();
    }

    /// <summary>Sails home, where the island looks the same.</summary>
    protected void GoHome()
    {
        Host.Tap("Travel");
        Host.Until(static () => Place == "MetaState");
        Host.Seconds(1);
    }

    /// <summary>The same in this very moment. Behind a loading screen, much of what goes on would come to its end first.</summary>
    protected void LeaveAtOnce()
    {
        Get<IGameStateManager>().Enter<MetaState, Blink>().SafeForget();
        Host.Seconds(1);
    }

    /// <summary>Ends the game, if it runs, and goes on with what it has saved, so many seconds later.</summary>
    protected void Restart(double secondsLater = 0)
    {
        _time = Host?.Clock.Now.AddSeconds(secondsLater);
        Host?.Dispose();
        Resume();
    }

    /// <summary>Plays on until all that has happened is on the disk.</summary>
    protected void Save()
    {
        var profile = Get<IProfileManager>();
        Host.Seconds(3);
        ((IDisposable)profile).Dispose();
        profile.Save(force: true);
        ((IDisposable)profile).Dispose();
    }

    /// <summary>Goes on with what was on the disk at this moment, as if the game had been killed.</summary>
    protected void Kill()
    {
        _time = Host.Clock.Now;
        Host.Kill(_saved);
        Resume();
    }

    /// <summary>The island as it is now.</summary>
    protected string[] Look()
    {
        var rows = Array.ConvertAll(_rows, row => row.Select(letter => IsGround(letter) ? letter : 's').ToArray());
        foreach (var entity in Map.Entities)
        {
            rows[rows.Length - 1 - entity.AxialPosition.Y][entity.AxialPosition.X] = entity.EntityConfig.Id[0];
        }

        return Array.ConvertAll(rows, row => new string(row));
    }

    /// <summary>What stands with its lowest corner on a cell.</summary>
    protected IEntity? At(int x, int y) => Map.Entities.SingleOrDefault(entity => entity.AxialPosition == new AxialPosition(x, y));

    /// <summary>The only thing of a letter.</summary>
    protected IEntity Find(char letter) => Map.Entities.Single(entity => entity.EntityConfig.Id == letter.ToString());

    /// <summary>An obstacle is gone, as if somebody had worked on it.</summary>
    protected void Clear(int x, int y)
    {
        var entity = At(x, y)!;
        Assert.IsType<Obstacle>(entity.Behaviour);
        Record.RemoveEntity(entity.InstanceId);
        Tell(entity);
        Map.RemoveEntity(entity);
    }

    protected static void Tell(IEntity entity) => Get<EventDispatcher>().Dispatch(new EntityEvent(EntityEvent.REMOVED, entity));

    /// <summary>Taps the middle of a cell.</summary>
    protected void Tap(int x, int y) => Host.Tap(PointOf(x, y));

    /// <summary>The pixel at which the middle of a cell is seen.</summary>
    protected Vector2 PointOf(int x, int y) =>
        Vector2.Transform(Map.Grid.CenterToWorld(new Cell(x, y)), Camera.Main!.View.ToPixels);

    private void Resume()
    {
        Host = new HeadlessHost(Start, _saved);
        Host.Until(() => Host.Services.Question is not null || IsThere());
        if (Host.Services.Question is not null)
        {
            Host.Services.Answer(0);
        }

        Host.Until(IsThere);
        Host.Seconds(0.5);
    }

    private static bool IsGround(char letter) => "sSgGpwc~.".Contains(letter);

    private static bool IsThere() => Place is "CoreState" or "MetaState";

    private void Start()
    {
        if (_time is { } time)
        {
            ((HandClock)Clock.Current).Start = time;
        }

        AssetStore.Current.AddFolder(_content);
        Story.StartWithout();
    }

    private IEnumerable<(char Letter, int X, int Y)> Cells() =>
        _rows.SelectMany((row, line) => row.Select((letter, x) => (letter, x, _rows.Length - 1 - line)));

    /// <summary>Adds an asset of the test's own. Say it before the game starts.</summary>
    protected void Write(string name, string json) => SafeFile.Write(Path.Combine(_content, name + ".json"), json);

    private sealed class Blink : IGameStateTransition
    {
        public Flow Show() => Flow.Completed;

        public Flow Hide() => Flow.Completed;
    }
}
