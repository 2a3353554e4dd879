using System.Numerics;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Navigation;
using Game.Location;
using Game.Tags;

namespace Game.Expedition.Maps;

/// <summary>The cells of a location and what stands on them.</summary>
public interface IMap : ILocationBase
{
    Transform Transform { get; }

    IReadOnlyCollection<IEntity> Entities { get; }

    /// <summary>What holds the effects that play on the map.</summary>
    Transform EffectContainer { get; }

    /// <summary>The highest id that any object of this map has ever had.</summary>
    int MaxInstanceId { get; set; }

    NavigationGraph NavigationGraph { get; }

    List<SafeZone> SafeZones { get; set; }

    /// <summary>Whether all objects have started.</summary>
    bool IsReady { get; }

    /// <summary>Brings the ground to life, when the location's model has its camera.</summary>
    Flow InitializeAsync(CancellationToken token = default);

    Flow StartAsync(CancellationToken token = default);

    Flow StopAsync(CancellationToken token = default);

    Flow ReleaseAsync(CancellationToken token = default);

    int GetInstanceIdForNewEntity();

    /// <summary>Puts an object on its own cell.</summary>
    void AddEntity(IEntity entity);

    /// <summary>Takes an object off the map and destroys it.</summary>
    void RemoveEntity(IEntity entity);

    IEntity? GetEntity(int id);

    IReadOnlyCollection<AxialPosition> GetAxialPositions(IEntity entity);

    /// <summary>What covers a cell.</summary>
    IReadOnlyCollection<IEntity> GetEntities(AxialPosition cell);

    AxialPosition GetAxialPosition(Vector3 worldPosition);

    /// <summary>The lowest corner of a cell.</summary>
    Vector3 GetWorldPosition(AxialPosition cell);

    /// <summary>False for a cell that doesn't belong to the map.</summary>
    bool TryGetTileFlags(AxialPosition cell, out TileFlags flags);

    void AddTileFlags(AxialPosition cell, TileFlags flags);

    void RemoveTileFlags(AxialPosition cell, TileFlags flags);

    /// <summary>From now on the graph follows every change of a cell.</summary>
    void BuildNavigationGraph();

    /// <summary>The cells beside an object from which somebody can work on it.</summary>
    /// <param name="entity">What is to be worked on.</param>
    /// <param name="sourceEntity">Who asks: a cell reserved for them counts as free.</param>
    IEnumerable<AxialPosition> GetWorkAxialPositionsAround(IEntity entity, IEntity? sourceEntity);

    /// <summary>Moves an object and remembers its place in the saved game.</summary>
    /// <param name="entity">What moves.</param>
    /// <param name="cell">Where to.</param>
    /// <param name="setWorldPosition">Whether it is to be seen there at once.</param>
    /// <param name="lazy">Remembers the place only if one is remembered already, and asks for no save.</param>
    void MoveEntity(IEntity entity, AxialPosition cell, bool setWorldPosition, bool lazy);

    void SetPosition(IEntity entity, AxialPosition cell, bool updateWorldPosition);

    /// <summary>Takes somebody to the nearest safe zone, or else to a free cell nearby.</summary>
    bool TeleportToValidPosition(IEntity entity, NavigationArea? overridenNavigationArea);

    /// <summary>Frees somebody who stands where nobody can walk.</summary>
    Flow CheckIfEntityBlockedAndTeleportAsync(IEntity entity);

    /// <summary>What a selector picks, the lowest number first.</summary>
    IEnumerable<IEntity> GetEntities(ITagSelector selector, bool isReachable);
}
