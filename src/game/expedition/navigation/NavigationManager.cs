using Game.Characters3D.Navigation;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>Answers who can get where on the map of the current location, and by which way.</summary>
public sealed partial class NavigationManager : IDisposable
{
    private PathFinder<AxialPosition>? _pathFinder;
    private ThetaPathFinder? _thetaPathFinder;
    private CancellationTokenSource? _cancellationTokenSource;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    private IMap Map => Context.Model!.Map!;

    /// <summary>From now on there are paths, until the visit ends.</summary>
    public void Initialize()
    {
        _cancellationTokenSource = new CancellationTokenSource();
        _pathFinder = new PathFinder<AxialPosition>(GetAdjacentNodes, GetDistanceBetweenNodes);
        _thetaPathFinder = new ThetaPathFinder(IsAllowedToNavigate);
    }

    public void Dispose()
    {
        CancelAndDispose(ref _cancellationTokenSource);
        _pathFinder = null;
        _thetaPathFinder = null;
    }

    public bool IsAllowedToNavigate(AxialPosition pos) => Map.HasTileWithoutFlags(pos, TileFlags.MovementRestricted);

    public bool IsPathExist(AxialPosition startAxialPosition, AxialPosition finishAxialPosition) =>
        Map.NavigationGraph.TryGetNavigationArea(startAxialPosition, out var start)
        && Map.NavigationGraph.TryGetNavigationArea(finishAxialPosition, out var finish)
        && ReferenceEquals(start, finish);

    public bool IsPathExist(IEntity entity, AxialPosition targetAxialPosition) =>
        Map.TryGetAxialPosition(entity, out var cell) && IsPathExist(cell, targetAxialPosition);

    /// <summary>Whether somebody can get to a cell beside the target.</summary>
    public bool IsPathExist(IEntity entity, IEntity targetEntity)
    {
        if (!Map.TryGetAxialPosition(entity, out var cell))
        {
            return false;
        }

        foreach (var place in Map.GetWorkAxialPositionsAround(targetEntity, entity))
        {
            if (IsPathExist(cell, place))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Whether people of the island can get to a cell; without safe zones they can go anywhere.</summary>
    public bool CheckNavigationToAxialPosition(AxialPosition axialPosition) =>
        Map.SafeZones.Count == 0
        || Map.SafeZones.Exists(zone => zone.IsUnlocked && IsPathExist(zone.Entity, axialPosition));

    /// <summary>Whether somebody can get beside an object. Nobody finds what lies in fog, however near it is.</summary>
    public bool CheckNavigationToEntity(IEntity entity) =>
        !entity.IsInFog() && Map.SafeZones.Exists(zone => zone.IsUnlocked && IsPathExist(zone.Entity, entity));

    /// <summary>Objects that nobody has to walk to can always be reached.</summary>
    public bool IsReachable(IEntity entity) =>
        !entity.TryGetProperty<NavigationRequirement>(out _) || CheckNavigationToEntity(entity);
}
