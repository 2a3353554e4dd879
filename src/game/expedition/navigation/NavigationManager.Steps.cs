/*
 * Gives PathFinder its two callbacks: the free cells beside a node, and the distance by which it
 * ranks them.
 */
using Game.Expedition.Maps;
using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>The map as a path finder sees it.</summary>
public sealed partial class NavigationManager
{
    private static int GetDistanceBetweenNodes(AxialPosition nodeA, AxialPosition nodeB) =>
        Math.Abs(nodeB.X - nodeA.X) + Math.Abs(nodeB.Y - nodeA.Y);

    private void GetAdjacentNodes(AxialPosition node, List<AxialPosition> adjacentNodes)
    {
        var map = Map;
        // The order settles ties: the first cell new to the search inherits the place of the node
        // just taken in ReachableNodes.
        AddIfFree(node + AxialPosition.Left);
        AddIfFree(node + AxialPosition.Right);
        AddIfFree(node + AxialPosition.Backward);
        AddIfFree(node + AxialPosition.Forward);

        void AddIfFree(AxialPosition cell)
        {
            if (map.HasTileWithoutFlags(cell, TileFlags.MovementRestricted))
            {
                adjacentNodes.Add(cell);
            }
        }
    }
}
