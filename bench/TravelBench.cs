/*
 * Runs the game in a headless host on an island that it generates itself, and times journeys
 * between two game states, a tick of the entity systems and a count by tag. Both setups go through
 * Start, which writes the content, boots the game, waits for a ready map and fills the fields that
 * the benchmarks use. Travel steps the host frame by frame until each change of state is complete;
 * the other two call the systems and the map directly, without running a frame.
 */
using BenchmarkDotNet.Attributes;
using Core.Common;
using Core.GameState;
using Driver;
using Engine.Assets;
using Engine.Files;
using Engine.Flows;
using Engine.Injection;
using Game;
using Game.Core;
using Game.Expedition;
using Game.Expedition.Maps;
using Game.Location;
using Game.Meta;
using Game.Tags;
using Game.TamselECS;

/// <summary>
/// Leaving one location and entering another, each with many objects, without the fades between; and what these objects
/// cost in a frame in which nothing happens to them, and when a quest counts the ten that it is about.
/// </summary>
public class TravelBench
{
    private const int Side = 80;

    private static readonly string[] s_pictures = ["tree_pine", "driftwood", "rock_small", "bush"];

    /// <summary>
    /// Parsed once, so CountByTag measures only the search.
    /// </summary>
    private readonly ITagSelector _wanted = ITagSelector.Parse("wanted");
    private readonly string _content = Directory.CreateTempSubdirectory("travel-bench-").FullName;
    private HeadlessHost _host = null!;
    private ITick _systems = null!;
    private IMap _map = null!;
    private CoreModel _expedition = null!;

    [GlobalSetup(Target = nameof(Travel))]
    public void SetupTravel() => Start(objects: 600);

    [GlobalSetup(Targets = [nameof(QuietSystems), nameof(CountByTag)])]
    public void SetupSystems() => Start(objects: 5000);

    [GlobalCleanup]
    public void Cleanup()
    {
        // The game is shut down first, then the store is dropped, and only then the folder that it
        // read from is deleted.
        _host.Dispose();
        AssetStore.Current = null;
        Directory.Delete(_content, recursive: true);
    }

    /// <summary>
    /// One call makes two journeys, out and back, so the time is given for one. It also ends where
    /// it began, ready for the next call.
    /// </summary>
    [Benchmark(OperationsPerInvoke = 2)]
    public void Travel()
    {
        Enter(static (states, _) => states.Enter<MetaState, NoTransition>());
        Enter(static (states, expedition) => states.Enter<CoreState, NoTransition>(expedition));
    }

    [Benchmark]
    public void QuietSystems() => _systems.Tick();

    [Benchmark]
    public int CountByTag() => _map.GetEntities(_wanted, isReachable: false).Count();

    /// <summary>
    /// Asks the container that is current at the moment of the call, so it works only after the
    /// game has set one up.
    /// </summary>
    private static T Get<T>()
        where T : class => ContainerContext.Instance.Container!.Get<T>();

    private void Enter(Func<IGameStateManager, CoreModel, Flow> enter)
    {
        var way = enter(Get<IGameStateManager>(), _expedition);
        // The host advances only when told to, so frames are run until the flow is complete. A
        // flow that is complete at once costs no frame.
        while (!way.IsCompleted)
        {
            _host.Frames(1);
        }
    }

    private void Start(int objects)
    {
        WriteIsland(objects);
        _host = new HeadlessHost(() =>
        {
            // Has to happen before the game starts, so that the generated configs are known by the
            // time it looks for its locations.
            AssetStore.Current.AddFolder(_content);
            GameProgram.Start();
        });
        _host.Until(() => _host.Services.Question is not null);
        _host.Services.Answer(0);
        // Container, context, model and map appear one after another. While any of them is null
        // the pattern simply doesn't match, and the host runs on.
        _host.Until(static () => ContainerContext.Instance.Container?.Find<IExpeditionContext>()?.Model?.Map is { IsReady: true });
        _host.Seconds(2);
        _expedition = Get<LocationManager>().Get<CoreModel>(GameStarter.DEFAULT_LOCATION)!;
        _systems = (ITick)Get<IEcsController>();
        _map = Get<IExpeditionContext>().Model!.Map!;
    }

    private void WriteIsland(int objects)
    {
        // 80 quoted strings of 80 letters each, which are joined into the "ground" array below.
        var ground = Enumerable.Repeat('"' + new string('s', Side) + '"', Side);
        // Objects fill rows of 80: number 165 gets id 166, position 5;2 and the picture
        // "driftwood". Every (objects / 10)th one is tagged "wanted", with 5,000 objects numbers
        // 0, 500, 1000 up to 4500, ten in all. Fewer than ten objects would divide by zero, and
        // more than 6,400 would run past the 80 rows.
        var things = Enumerable.Range(0, objects).Select(i => $$"""
            {
              "InstanceId": {{i + 1}}, "Asset": "Bench/Views/{{s_pictures[i % s_pictures.Length]}}", "Position": "{{i % Side}};{{i / Side}}",
              "Tags": [{{(i % (objects / 10) == 0 ? "\"wanted\"" : "")}}]
            }
            """);
        Write("Bench/Blueprint", """
            {
              "$type": "EntityConfig", "tags": ["thing"], "components": [
                { "$type": "InteractionCost", "packs": [{ "$type": "ConsumablePack", "reference": "Common/Items/Coin", "amount": 1 }] },
                { "$type": "InteractionTime", "duration": 5 }
              ]
            }
            """);
        // All views go into one file as an array; the picture's name is also the view's name,
        // which gives addresses like "Bench/Views/bush" for the objects above.
        Write("Bench/Views", "[" + string.Join(',', s_pictures.Select(picture => $$"""
            {
              "$type": "EntityView", "$name": "{{picture}}", "entityConfig": "Bench/Blueprint", "picture": "map/objects/{{picture}}",
              "behaviour": { "$type": "Obstacle", "obstacleType": "Tree" }
            }
            """)) + "]");
        Write("Bench/Content", $$"""{ "_entities": [{{string.Join(',', things)}}] }""");
        Write("Bench/Map", $$"""{ "$type": "IslandView", "firstLook": [40, 40], "ground": [{{string.Join(',', ground)}}] }""");
        // Both ends of the journey get the same map and content, so each direction loads the full
        // number of objects.
        foreach (var place in new[] { GameStarter.DEFAULT_LOCATION, MetaState.HOME })
        {
            Write($"Locations/{place}_Assets", """{ "$type": "MergeExpeditionAssetsConfig", "locationView": "Bench/Map", "content": "Bench/Content" }""");
        }
    }

    private void Write(string name, string json) => SafeFile.Write(Path.Combine(_content, name + ".json"), json);

    /// <summary>
    /// Showing and hiding are complete at once, so Travel counts no frames of a fade.
    /// </summary>
    private sealed class NoTransition : IGameStateTransition
    {
        public Flow Show() => Flow.Completed;

        public Flow Hide() => Flow.Completed;
    }
}
