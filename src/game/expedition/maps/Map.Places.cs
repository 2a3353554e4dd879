/*
 * Finds cells by their tile flags and moves entities to them. An entity that got stuck goes to an
 * unlocked safe zone or a free cell through TeleportToValidPosition, or to the closest passable
 * cell through CheckIfEntityBlockedAndTeleportAsync; both end in Teleport, which first gives up
 * the reservation on the old cell. Searches for a free place walk a spiral in TryFindFreePosition
 * and ask HasSuitablePlace about each cell.
 */
using Game.Expedition.Entities;
using Game.Expedition.Navigation;
using Game.Expedition.Utilities;
using Game.Location;
using Game.Location.Extensions;

namespace Game.Expedition.Maps;

/// <summary>Looks for places: for a new object, beside one, and for somebody who got stuck.</summary>
public sealed partial class Map
{
    /// <summary>
    /// The side of the searched square, not a radius: the spiral gets at most 100 cells away from
    /// its start along either axis.
    /// </summary>
    private const int SearchSize = 200;
    private const int WayOutOfBlock = 20;

    /// <summary>
    /// Yields nothing for an entity without a cell on the map. A reserved cell is offered only if
    /// no free one has a path to it: with A free and B reserved, B is left out when A leads to it,
    /// and comes too when it is cut off.
    /// </summary>
    public IEnumerable<AxialPosition> GetWorkAxialPositionsAround(IEntity entity, IEntity? sourceEntity)
    {
        if (!this.TryGetAxialPosition(entity, out var root))
        {
            yield break;
        }

        // The cell under the source counts as free, or its own reservation would shut it out.
        var own = sourceEntity is null ? (AxialPosition?)null : GetAxialPosition(sourceEntity.WorldPosition);
        var cells = root.GetAxialPositionsAroundCross(entity.AxialSize).Where(IsPassable);
        foreach (var cell in cells)
        {
            // Better to meet somebody there than not to go at all.
            if (IsFree(cell) || !cells.Any(other => IsFree(other) && NavigationManager.IsPathExist(other, cell)))
            {
                yield return cell;
            }
        }

        bool IsFree(AxialPosition cell) => cell == own || this.HasTileWithoutFlags(cell, TileFlags.MovementReserved);
    }

    public bool TeleportToValidPosition(IEntity entity, NavigationArea? overridenNavigationArea)
    {
        var start = GetAxialPosition(entity.WorldPosition);
        var zone = SafeZones
            .Where(zone => zone.IsUnlocked && (overridenNavigationArea is null || IsIn(zone.Entity, overridenNavigationArea)))
            .Select(zone => zone.Entity)
            .SortByDistanceToEntity(entity)
            .FirstOrDefault();
        if (zone is not null)
        {
            Teleport(entity, zone.AxialPosition);
            return true;
        }

        // The spiral begins with the start itself, so an entity that already stands well gets free
        // == start, isn't moved, and the result is false.
        if (TryFindFreePosition(entity, start, out var free, TileFlags.None, TileFlags.ReservedCharacterPosition) && free != start)
        {
            Teleport(entity, free);
            return true;
        }

        return false;
    }

    public Flow CheckIfEntityBlockedAndTeleportAsync(IEntity entity)
    {
        var start = GetAxialPosition(entity.WorldPosition);
        // Only MovementRestricted counts as blocked here; a cell reserved by somebody is still
        // passable. With no way out in the square, the entity stays where it is.
        if (!IsPassable(start)
            && this.FindPassablePositionsInSquare(start, WayOutOfBlock).ToList() is { Count: > 0 } ways)
        {
            Teleport(entity, ways.MinBy(cell => (cell - start).SqrMagnitude));
        }

        return Flow.Completed;
    }

    /// <summary>The nearest cell on which an object could stand.</summary>
    public bool TryFindFreePosition(IEntity entity, AxialPosition start, out AxialPosition free) =>
        TryFindFreePosition(entity, start, out free, TileFlags.Ground, TileFlags.ReservedEntityPosition);

    public bool TryFindFreePosition(
        IEntity entity, AxialPosition start, out AxialPosition free, TileFlags requiredTileFlags, TileFlags reservedTileFlags)
    {
        foreach (var cell in MarchingUtility.SnailMarching(start, SearchSize))
        {
            if (HasSuitablePlace(entity, cell, requiredTileFlags, reservedTileFlags))
            {
                free = cell;
                return true;
            }
        }

        free = start;
        return false;
    }

    /// <summary>
    /// Every cell the entity would cover must be known to the map, have at least one required flag
    /// and no invalid one. None needs its own test, since flags &amp; None is always 0. A cell with
    /// Ground and MovementReserved (2 + 8 = 10) suits an object, as 10 &amp; 48 is 0, but not a
    /// character, as 10 &amp; 24 is 8.
    /// </summary>
    public bool HasSuitablePlace(IEntity entity, AxialPosition root, TileFlags requiredTileFlags, TileFlags invalidTileFlags) =>
        entity.GetAxialPositions(root).All(cell => TryGetTileFlags(cell, out var flags)
            && (requiredTileFlags == TileFlags.None || (flags & requiredTileFlags) != 0)
            && (flags & invalidTileFlags) == 0);

    // Whoever is taken elsewhere keeps no cell from others any more.
    private void Teleport(IEntity entity, AxialPosition cell)
    {
        // Comes before the move, while AxialPosition still names the cell that is left.
        RemoveTileFlags(entity.AxialPosition, TileFlags.MovementReserved);
        MoveEntity(entity, cell, setWorldPosition: true, lazy: false);
    }

    private bool IsPassable(AxialPosition cell) => this.HasTileWithoutFlags(cell, TileFlags.MovementRestricted);

    private bool IsIn(IEntity entity, NavigationArea area) =>
        NavigationGraph.TryGetNavigationArea(entity.AxialPosition, out var found) && ReferenceEquals(found, area);
}
