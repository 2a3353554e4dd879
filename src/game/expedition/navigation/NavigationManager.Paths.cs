using Core.Common.Scopes;
using Game.Characters3D.Navigation;
using Game.Expedition.Entities;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>
/// Paths. A request without success leaves the list alone. A long way may begin nearer to the goal than the walker is.
/// </summary>
public sealed partial class NavigationManager
{
    private const int MaxDistance = 20;
    private const int RandomAttempts = 50;

    /// <summary>From cell to cell.</summary>
    public async Flow<bool> TryFindPathAsync(
        AxialPosition startAxialPosition,
        AxialPosition finishAxialPosition,
        List<AxialPosition> pathAxialPositions,
        NavigationMoveType moveType,
        int maxDistance,
        CancellationToken cancellationToken)
    {
        if (_pathFinder is null || _thetaPathFinder is null || !IsPathExist(startAxialPosition, finishAxialPosition))
        {
            return false;
        }

        // The last part of a long way matters more than the first one, so the search begins at the goal.
        using var source = CancellationTokenSource.CreateLinkedTokenSource(_cancellationTokenSource!.Token, cancellationToken);
        var isFound = moveType == NavigationMoveType.ByTiles
            ? await _pathFinder.TryFindPathAsync(finishAxialPosition, startAxialPosition, pathAxialPositions, maxDistance, source.Token)
            : await _thetaPathFinder.TryFindPathAsync(finishAxialPosition, startAxialPosition, maxDistance, pathAxialPositions, source.Token);
        if (isFound)
        {
            pathAxialPositions.Reverse();
        }

        return isFound;
    }

    /// <summary>From an object to a cell.</summary>
    public async Flow<bool> TryFindPathAsync(
        IEntity sourceEntity,
        AxialPosition targetAxialPosition,
        List<AxialPosition> pathAxialPositions,
        NavigationMoveType moveType,
        CancellationToken cancellationToken)
    {
        cancellationToken.ThrowIfCancellationRequested();
        if (!CheckNavigationToAxialPosition(targetAxialPosition))
        {
            return false;
        }

        TeleportToTheSameNavigationAreaIfNecessary(sourceEntity, targetAxialPosition);
        return await TryFindPathAsync(
            sourceEntity.AxialPosition, targetAxialPosition, pathAxialPositions, moveType, MaxDistance, cancellationToken);
    }

    /// <summary>From an object to a cell from which it can work on another one.</summary>
    /// <param name="sourceEntity">Who wants to go there.</param>
    /// <param name="targetEntity">What it wants to work on.</param>
    /// <param name="pathAxialPositions">Where the path goes to.</param>
    /// <param name="extensive">Tries all cells around the target, not only the two that look best.</param>
    /// <param name="moveType">How it walks.</param>
    /// <param name="cancellationToken">Ends the search without success.</param>
    public async Flow<bool> TryFindPathAsync(
        IEntity sourceEntity,
        IEntity targetEntity,
        List<AxialPosition> pathAxialPositions,
        bool extensive,
        NavigationMoveType moveType,
        CancellationToken cancellationToken)
    {
        cancellationToken.ThrowIfCancellationRequested();
        if (!CheckNavigationToEntity(targetEntity))
        {
            return false;
        }

        TeleportToTheSameNavigationAreaIfNecessary(sourceEntity, targetEntity);
        if (!Map.TryGetAxialPosition(sourceEntity, out var start))
        {
            return false;
        }

        using var scope = ListScope<AxialPosition>.Create(out var tried);
        if (await TryFindSimplePathAsync(targetEntity, start, pathAxialPositions, tried, moveType, cancellationToken))
        {
            return true;
        }

        if (extensive)
        {
            foreach (var cell in Map.GetWorkAxialPositionsAround(targetEntity, sourceEntity))
            {
                if (!tried.Contains(cell)
                    && await TryFindPathAsync(start, cell, pathAxialPositions, moveType, MaxDistance, cancellationToken))
                {
                    return true;
                }
            }
        }

        return false;
    }

    /// <summary>To one of the two cells beside an object that look best. Adds those that it tries to the list.</summary>
    public async Flow<bool> TryFindSimplePathAsync(
        IEntity targetEntity,
        AxialPosition startAxialPosition,
        List<AxialPosition> pathAxialPositions,
        ICollection<AxialPosition> searchPositions,
        NavigationMoveType moveType,
        CancellationToken cancellationToken)
    {
        cancellationToken.ThrowIfCancellationRequested();
        return (FindFinishAxialPositionWithBestScore(targetEntity, startAxialPosition, out var finish) && await TryFindPath(finish))
            || (FindFinishAxialPositionWithBestDistance(targetEntity, startAxialPosition, out finish) && await TryFindPath(finish));

        Flow<bool> TryFindPath(AxialPosition cell)
        {
            searchPositions.Add(cell);
            return TryFindPathAsync(startAxialPosition, cell, pathAxialPositions, moveType, MaxDistance, cancellationToken);
        }
    }

    /// <summary>From an object to a free cell somewhere around it, for those who have nothing better to do.</summary>
    public async Flow<bool> TryFindPathAsync(
        IEntity sourceEntity,
        AxialSize minRadius,
        AxialSize maxRadius,
        List<AxialPosition> pathAxialPositions,
        NavigationMoveType moveType,
        CancellationToken cancellationToken)
    {
        if (cancellationToken.IsCancellationRequested)
        {
            return false;
        }

        CorrectStartPosition(sourceEntity);
        if (!Map.TryGetAxialPosition(sourceEntity, out var start))
        {
            return false;
        }

        for (var i = 0; i < RandomAttempts && !cancellationToken.IsCancellationRequested; i++)
        {
            var x = RandomOffset(minRadius.X, maxRadius.X);
            var y = RandomOffset(minRadius.Y, maxRadius.Y);
            var cell = start + new AxialPosition(x, y);
            if (Map.HasTileWithoutFlags(cell, TileFlags.ReservedCharacterPosition))
            {
                return await TryFindPathAsync(start, cell, pathAxialPositions, moveType, MaxDistance, cancellationToken);
            }

            await Flow.NextFrame();
        }

        return false;
    }

    private static int RandomOffset(uint min, uint max)
    {
        var offset = Rng.Range((int)min, (int)max + 1);
        return Rng.Range(0, 2) == 1 ? -offset : offset;
    }
}
