/*
 * Takes a location through its life and translates between world positions and cells by its grid.
 * InitializeAsync sets up input, camera, effect container and ground; StartAsync and StopAsync
 * then run over the entities with ForEachChunk, where Contain keeps a failure to the entity it
 * comes from. ReleaseAsync clears the navigation graph and destroys the container, but doesn't
 * call StopAsync itself. The flags _initialized and _started make a repeated start, stop or
 * release do nothing.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Expedition.Entities;
using Game.Expedition.Navigation;
using Game.Location;
using Game.Location.CameraControl;
using Game.Location.Extensions;
using Game.Location.Input;
using Game.Tags;

namespace Game.Expedition.Maps;

/// <summary>The map of a location: its life, and the way from the world to cells and back.</summary>
public sealed partial class Map : LocationBase, IMap
{
    // Objects start and stop in groups of this size, which spreads the work of a large map over frames.
    private const int ChunkSize = 100;

    private CancellationToken _lifetime;
    private bool _initialized;
    private bool _started;

    /// <summary>Where the camera stands at first.</summary>
    public Vector2 OriginPosition { get; init; }

    /// <summary>Half the height of what the camera sees at first.</summary>
    public float OriginSize { get; init; } = 7.68f;

    public required TileGrid Grid { get; init; }

    /// <summary>The cells of the map, with what is true of their ground.</summary>
    public IReadOnlyDictionary<AxialPosition, TileFlags> Ground { get; init; } = new Dictionary<AxialPosition, TileFlags>();

    public IReadOnlyList<MapLayer> Layers { get; init; } = [];

    public Transform EffectContainer { get; private set; } = null!;

    /// <summary>
    /// True only once all chunks have been started, and false again as soon as a stop begins.
    /// </summary>
    public bool IsReady { get; private set; }

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ILocationContext LocationContext { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private InputController InputController { get; set; } = null!;

    [Inject]
    private CameraController CameraController { get; set; } = null!;

    [Inject]
    private NavigationManager NavigationManager { get; set; } = null!;

    public Flow InitializeAsync(CancellationToken token = default)
    {
        InputController.Initialize();
        CameraController.Initialize(Context.Model!.MapCamera!, Bounds, OriginPosition, OriginSize);
        var container = new SceneObject("EffectContainer");
        container.Transform.SetParent(Transform, keepWorldPlace: false);
        EffectContainer = container.Transform;
        _initialized = true;
        _stopUpdateNavigationGraph = true;
        LayGround();

        return Flow.Completed;
    }

    /// <summary>
    /// A second call during a start returns at once, so its end doesn't mean that the map is ready;
    /// IsReady tells that.
    /// </summary>
    public async Flow StartAsync(CancellationToken token = default)
    {
        if (!_started)
        {
            _started = true;
            await ForEachChunk(entity => entity.StartAsync(token));
            // Not simply true: a StopAsync during the await has set _started to false, and the map
            // must not become ready after it.
            IsReady = _started;
        }
    }

    public async Flow StopAsync(CancellationToken token = default)
    {
        if (_started)
        {
            _started = false;
            IsReady = false;
            await ForEachChunk(entity => entity.StopAsync(token));
        }
    }

    public Flow ReleaseAsync(CancellationToken token = default)
    {
        if (_initialized)
        {
            _initialized = false;
            NavigationGraph.Clear();
            // The container hangs below the map's own transform and may already be gone together
            // with it.
            if (EffectContainer.SceneObject.IsAlive())
            {
                EffectContainer.SceneObject.Destroy();
            }

            Forget();
        }

        return Flow.Completed;
    }

    public AxialPosition GetAxialPosition(Vector3 worldPosition) => Grid.GetAxialPosition(worldPosition);

    public Vector3 GetWorldPosition(AxialPosition cell) => Grid.GetWorldPosition(cell);

    /// <summary>
    /// The index only narrows the search by tag, and Match still decides. Without AnyOf all
    /// entities are looked at, while an empty list finds none. The query runs lazily over live
    /// collections, so copy the result before adding or removing entities in a loop over it.
    /// </summary>
    public IEnumerable<IEntity> GetEntities(ITagSelector selector, bool isReachable) =>
        (selector.AnyOf is { } tags ? _tags.Find(tags) : _entitiesById.Values)
        .Where(entity => selector.Match(entity.Tags) && (!isReachable || NavigationManager.IsReachable(entity)));

    [Inject]
    private void OnInject() => _lifetime = LocationContext.CancellationTokenSource!.Token;

    private async Flow ForEachChunk(Func<IEntity, Flow> action)
    {
        // Works on a copy, since entities may come or go during the awaits; those that come later
        // aren't visited. Chunks run one after the other: 250 entities make 100, 100 and 50.
        foreach (var chunk in Entities.ToArray().Chunk(ChunkSize))
        {
            await Flow.WhenAll(chunk.Select(entity => Contain(entity, action)));
        }
    }

    // One object that fails must keep the others neither from their start nor from their end.
    private static async Flow Contain(IEntity entity, Func<IEntity, Flow> action)
    {
        try
        {
            // A cancellation isn't caught below: it leaves ForEachChunk, and the chunks that
            // remain are skipped.
            await action(entity);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"{entity}: {error.Message}");
        }
    }
}
