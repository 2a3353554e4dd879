/*
 * Adds queries to any IMap that build on its lookups of cells, entities and flags. The flag
 * queries treat a cell the map doesn't know as unsuitable.
 */
using Core.Common.Scopes;
using Game.Expedition.Entities;
using Game.Location;
using Game.Location.Extensions;

namespace Game.Expedition.Maps;

public static class MapExtensions
{
    /// <summary>The first cell of an object, if it stands on the map.</summary>
    public static bool TryGetAxialPosition(this IMap map, IEntity entity, out AxialPosition cell)
    {
        foreach (var first in map.GetAxialPositions(entity))
        {
            cell = first;
            return true;
        }

        // Only a filler, as Zero can be a real cell: check the result before using it.
        cell = AxialPosition.Zero;
        return false;
    }

    /// <summary>What covers any cell of an area, each once.</summary>
    public static IEnumerable<IEntity> GetEntities(this IMap map, AxialPosition cell, AxialSize size)
    {
        // An entity that covers four cells of the area is found four times but returned once. The
        // scope stays open until the caller's enumeration ends.
        using var scope = HashSetScope<IEntity>.Create(out var entities);
        foreach (var covered in cell.GetAxialPositionsOfRect(size))
        {
            entities.UnionWith(map.GetEntities(covered));
        }

        foreach (var entity in entities)
        {
            yield return entity;
        }
    }

    /// <summary>
    /// False can mean either that one of the flags is set or that the cell is unknown.
    /// </summary>
    public static bool HasTileWithoutFlags(this IMap map, AxialPosition cell, TileFlags flags) =>
        map.TryGetTileFlags(cell, out var own) && (own & flags) == 0;

    public static IEnumerable<AxialPosition> FindPassablePositionsInSquare(this IMap map, AxialPosition cell, int halfSquareSide) =>
        cell.GetAxialPositionsInSquare(halfSquareSide).Where(place => map.HasTileWithoutFlags(place, TileFlags.MovementRestricted));
}
