using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Entities.EntityComponents.LockedZone;
using Game.Expedition.Features.Interaction;
using Game.Location;
using Game.Location.Extensions;

namespace Game.Expedition.Navigation;

/// <summary>Finds out what keeps people from an object.</summary>
public sealed partial class NavigationManager
{
    /// <summary>
    /// The next thing to clear for somebody who wants to get to an object at last: the first one on the way that takes the
    /// least work. Behind fog, that is what the fog waits for.
    /// </summary>
    public IEntity? FindFirstObstacleOnWayTo(IEntity target) => FindFirstObstacle(target, []);

    /// <summary>Whether people will get to a cell once what is in the way has gone.</summary>
    public bool HasObstacleOnWayTo(AxialPosition cell) => !CheckNavigationToAxialPosition(cell) && FindWhatClosesWayTo([cell]) is not null;

    // Fog may wait for something that lies under other fog.
    private IEntity? FindFirstObstacle(IEntity target, HashSet<IEntity> seen)
    {
        if (CheckNavigationToEntity(target))
        {
            return target;
        }

        var first = seen.Add(target) ? FindWhatClosesWayTo(Map.GetAxialPositions(target)) : null;
        return first?.Behaviour is Cloud cloud
            ? cloud.Watched.Select(watched => FindFirstObstacle(watched, seen)).FirstOrDefault(found => found is not null)
            : first;
    }

    // Goes from the target to the people, and through as few things as possible.
    private IEntity? FindWhatClosesWayTo(IEnumerable<AxialPosition> target)
    {
        var seen = new HashSet<AxialPosition>(target);
        var (open, closed) = (new Queue<AxialPosition>(seen), new Queue<AxialPosition>());
        while (open.Count > 0)
        {
            var cell = open.Dequeue();
            foreach (var next in cell.GetAxialPositionsAroundCross())
            {
                if (!seen.Add(next))
                {
                    continue;
                }

                if (!IsAllowedToNavigate(next))
                {
                    if (FindWhatCloses(next) is not null)
                    {
                        closed.Enqueue(next);
                    }
                }
                else if (CheckNavigationToAxialPosition(next))
                {
                    return FindWhatCloses(cell);
                }
                else
                {
                    open.Enqueue(next);
                }
            }

            if (open.Count == 0)
            {
                (open, closed) = (closed, open);
            }
        }

        return null;
    }

    /// <summary>What has to go before somebody can walk over a cell, if it ever goes.</summary>
    private IEntity? FindWhatCloses(AxialPosition cell)
    {
        var things = Map.GetEntities(cell);
        return things.FirstOrDefault(thing => thing.Behaviour is Cloud or LockedZoneBehaviour)
            ?? things.FirstOrDefault(thing => thing.Behaviour is Obstacle && thing.EntityConfig.MakesRoom());
    }
}
