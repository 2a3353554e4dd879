/*
 * Maps an object's footprint onto map cells and tells which of them can be walked on. The root is
 * passed separately from the entity's own position, so a footprint can also be examined at another
 * place. The centre uses whole-number halves: a size of 4 by 3 gives an offset of (2, 1) from the
 * root.
 */
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Maps;
using Game.Location;
using Game.Location.Extensions;

namespace Game.Expedition.Entities;

/// <summary>The cells that an object covers.</summary>
public static partial class EntityExtensions
{
    public static IEnumerable<AxialPosition> GetAxialPositions(this IEntity entity, AxialPosition root) =>
        root.GetAxialPositionsOfRect(entity.AxialSize);

    public static IEnumerable<(AxialPosition Cell, bool IsPassable)> GetPassableAxialPositions(this IEntity entity, AxialPosition root)
    {
        var passability = entity.PassabilityMap;
        // The passability map counts from the footprint's own corner: with root (4, 7), cell (5,
        // 9) reads entry (1, 2).
        return entity.GetAxialPositions(root).Select(cell => (cell, passability[(uint)(cell.X - root.X), (uint)(cell.Y - root.Y)]));
    }

    public static bool TryGetAxialPositionPassable(this IEntity entity, AxialPosition cell, AxialPosition root, out bool isPassable)
    {
        var (x, y) = cell - root;
        var isInside = entity.AxialSize.Inside(x, y);
        // Looked up only when the cell is inside, since the array behind it would throw for an
        // offset beyond its size. The return value tells a blocked cell from one outside;
        // isPassable is false for both.
        isPassable = isInside && entity.PassabilityMap[(uint)x, (uint)y];
        return isInside;
    }

    /// <summary>The cell in the middle of the footprint.</summary>
    public static AxialPosition AxialCenterPosition(this IEntity entity) =>
        entity.AxialPosition + new AxialPosition((int)entity.AxialSize.X / 2, (int)entity.AxialSize.Y / 2);

    /// <summary>What the object brings to one of its cells.</summary>
    public static TileFlags GetTileFlags(this IEntity entity, bool isPassable) =>
        (entity.Behaviour is Cloud ? TileFlags.Cloud : TileFlags.None)
        | (isPassable ? TileFlags.None : TileFlags.MovementRestricted);
}
