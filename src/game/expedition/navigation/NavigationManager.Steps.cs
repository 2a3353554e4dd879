using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>How the search from cell to cell goes: always on from where the goal is nearest.</summary>
public sealed partial class NavigationManager
{
    private static AxialPosition SelectReachableNode(
        AxialPosition startNode, AxialPosition finishNode, HashSet<AxialPosition> reachableNodes)
    {
        var (nearest, nearestDistance) = (startNode, int.MaxValue);
        foreach (var node in reachableNodes)
        {
            var distance = GetDistanceBetweenNodes(node, finishNode);
            if (distance < nearestDistance)
            {
                (nearest, nearestDistance) = (node, distance);
            }
        }

        return nearest;
    }

    private static int GetDistanceBetweenNodes(AxialPosition nodeA, AxialPosition nodeB) =>
        Math.Abs(nodeB.X - nodeA.X) + Math.Abs(nodeB.Y - nodeA.Y);

    private void GetAdjacentNodes(AxialPosition node, List<AxialPosition> adjacentNodes)
    {
        AddIfFree(node + AxialPosition.Left);
        AddIfFree(node + AxialPosition.Right);
        AddIfFree(node + AxialPosition.Backward);
        AddIfFree(node + AxialPosition.Forward);

        void AddIfFree(AxialPosition cell)
        {
            if (IsAllowedToNavigate(cell))
            {
                adjacentNodes.Add(cell);
            }
        }
    }
}
