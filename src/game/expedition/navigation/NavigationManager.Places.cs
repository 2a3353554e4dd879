using Game.Expedition.Entities;
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>Where a way begins and ends.</summary>
public sealed partial class NavigationManager
{
    /// <summary>Takes somebody to where the cell can be reached, if it can't be from here.</summary>
    public bool TeleportToTheSameNavigationAreaIfNecessary(IEntity entity, AxialPosition axialPosition) =>
        IsPathExist(entity, axialPosition)
        || (Map.NavigationGraph.TryGetNavigationArea(axialPosition, out var area) && Map.TeleportToValidPosition(entity, area));

    public void TeleportToTheSameNavigationAreaIfNecessary(IEntity entity, IEntity targetEntity)
    {
        // One cell beside the target is enough, whichever it is.
        if (IsPathExist(entity, targetEntity))
        {
            return;
        }

        foreach (var cell in Map.GetWorkAxialPositionsAround(targetEntity, entity))
        {
            if (TeleportToTheSameNavigationAreaIfNecessary(entity, cell))
            {
                return;
            }
        }
    }

    /// <summary>Frees somebody who stands where nobody can walk.</summary>
    public void CorrectStartPosition(IEntity entity)
    {
        if (!Map.NavigationGraph.TryGetNavigationArea(Map.GetAxialPosition(entity.WorldPosition), out _))
        {
            Map.TeleportToValidPosition(entity, overridenNavigationArea: null);
        }
    }

    /// <summary>The nearest cell from which the target can be worked on.</summary>
    public bool FindFinishAxialPositionWithBestDistance(
        IEntity targetEntity, AxialPosition startAxialPosition, out AxialPosition finishAxialPosition)
    {
        finishAxialPosition = default;
        var best = int.MaxValue;
        foreach (var cell in Map.GetWorkAxialPositionsAround(targetEntity, sourceEntity: null))
        {
            var distance = (cell - startAxialPosition).SqrMagnitude;
            if (distance < best)
            {
                (finishAxialPosition, best) = (cell, distance);
            }
        }

        return best < int.MaxValue;
    }

    /// <summary>A cell at the target's side rather than right before or behind it, where people would hide each other.</summary>
    public bool FindFinishAxialPositionWithBestScore(
        IEntity targetEntity, AxialPosition startAxialPosition, out AxialPosition finishAxialPosition)
    {
        finishAxialPosition = default;
        if (!Map.TryGetAxialPosition(targetEntity, out var target))
        {
            return false;
        }

        var (bestScore, bestDistance) = (int.MinValue, int.MaxValue);
        foreach (var cell in Map.GetWorkAxialPositionsAround(targetEntity, sourceEntity: null))
        {
            var fromTarget = cell - target;
            var score = Math.Abs(fromTarget.X - fromTarget.Y);
            var distance = (cell - startAxialPosition).SqrMagnitude;
            if (score > bestScore && distance < bestDistance)
            {
                (finishAxialPosition, bestScore, bestDistance) = (cell, score, distance);
            }
        }

        return bestDistance < int.MaxValue;
    }
}
