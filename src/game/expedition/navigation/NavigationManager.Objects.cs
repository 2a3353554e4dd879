using System.Globalization;
using System.Numerics;
using Core.Common.Scopes;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Maps;
using Game.Location;
using Game.Location.Extensions;

namespace Game.Expedition.Navigation;

/// <summary>Chooses the object to which the player is led.</summary>
public sealed partial class NavigationManager
{
    public const string PRIORITY_TAG_PREFIX = "Priority";

    private const TileFlags BlockingCloud = TileFlags.Cloud | TileFlags.MovementRestricted;

    /// <summary>What stands on any of the cells, each once.</summary>
    public IEnumerable<IEntity> FindEntitiesAtPositions(IEnumerable<AxialPosition> positions)
    {
        using var scope = HashSetScope<IEntity>.Create(out var found);
        foreach (var cell in positions)
        {
            foreach (var entity in Map.GetEntities(cell))
            {
                if (found.Add(entity))
                {
                    yield return entity;
                }
            }
        }
    }

    public IEnumerable<IEntity> FindEntitiesInSquare(AxialPosition axialPosition, int halfSquareSide) =>
        FindEntitiesAtPositions(axialPosition.GetAxialPositionsInSquare(halfSquareSide));

    /// <summary>
    /// The first that can be reached; without any, the first to which nobody has to walk, then the first that isn't all
    /// under clouds, then the one whose tag "Priority1" has the lowest number, then simply the first.
    /// </summary>
    public IEntity? FindFirstReachableEntity(IEnumerable<IEntity> self)
    {
        using var scope = ListScope<IEntity>.Create(out var entities);
        entities.AddRange(self);
        return entities.Find(CheckNavigationToEntity)
            ?? entities.Find(entity => !entity.TryGetProperty<NavigationRequirement>(out _))
            ?? entities.Find(entity => !IsHidden(entity))
            ?? entities.Where(entity => GetPriority(entity) is not null).MinBy(GetPriority)
            ?? entities.FirstOrDefault();
    }

    /// <summary>The nearest other object around one that has such a behaviour, takes taps, fits, and can be seen and reached.</summary>
    public IEntity? FindNearestAvailableEntity<T>(IEntity self, int halfSquareSide, Func<IEntity, bool>? filter = null) =>
        FindEntitiesInSquare(Map.GetAxialPosition(self.WorldPosition), halfSquareSide)
            .Where(entity => entity != self
                && entity is { Behaviour: T, BlocksRaycasts: true }
                && entity.Behaviour.IsPossibleToSelect(Context)
                && !IsHidden(entity)
                && filter?.Invoke(entity) != false)
            .OrderBy(entity => Vector3.DistanceSquared(entity.WorldPosition, self.WorldPosition))
            .FirstOrDefault(CheckNavigationToEntity);

    private static int? GetPriority(IEntity entity)
    {
        foreach (var tag in entity.Tags)
        {
            if (tag.StartsWith(PRIORITY_TAG_PREFIX, StringComparison.Ordinal))
            {
                var number = tag.AsSpan(PRIORITY_TAG_PREFIX.Length);
                return int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out var priority) ? priority : null;
            }
        }

        return null;
    }

    private bool IsHidden(IEntity entity) => entity.GetAxialPositions(entity.AxialPosition).All(IsUnderBlockingCloud);

    private bool IsUnderBlockingCloud(AxialPosition cell) =>
        Map.TryGetTileFlags(cell, out var flags) && (flags & BlockingCloud) == BlockingCloud;
}
