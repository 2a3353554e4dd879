using Core.Common.Scopes;

namespace Game.Expedition.Navigation;

/// <summary>Adds the nodes that can be reached from this one in one step.</summary>
public delegate void GetAdjacentNodes<T>(T node, List<T> adjacentNodes);

public delegate int GetDistanceBetweenNodes<T>(T startNode, T finishNode);

/// <summary>
/// Finds a way, not the shortest one: it runs for the goal and feels its way along whatever is in between, as people do.
/// </summary>
public sealed class PathFinder<T>(GetAdjacentNodes<T> getAdjacentNodes, GetDistanceBetweenNodes<T> getDistanceBetweenNodes)
    where T : struct, IEquatable<T>
{
    private const double SecondsInFrame = 0.005;
    private const int StepsBetweenLooksAtClock = 32;

    private readonly GetAdjacentNodes<T> _getAdjacentNodes = getAdjacentNodes;
    private readonly GetDistanceBetweenNodes<T> _getDistanceBetweenNodes = getDistanceBetweenNodes;

    /// <summary>Fills the path on success, and leaves it alone otherwise.</summary>
    /// <param name="startNode">The first node of the path.</param>
    /// <param name="finishNode">The last node of the path.</param>
    /// <param name="pathNodes">Where the path goes to.</param>
    /// <param name="maxDistance">This far from the start the search ends with the path so far; 0 for no limit.</param>
    /// <param name="cancellationToken">Ends the search without success.</param>
    public async Flow<bool> TryFindPathAsync(
        T startNode, T finishNode, ICollection<T> pathNodes, int maxDistance, CancellationToken cancellationToken)
    {
        using var reachableNodes = ReachableNodes<T>.Create();
        using var previousScope = DictionaryScope<T, T>.Create(out var previousNodes);
        using var adjacentScope = ListScope<T>.Create(out var adjacentNodes);
        var end = Clock.Current.RealTime + SecondsInFrame;
        reachableNodes.Add(startNode, _getDistanceBetweenNodes(startNode, finishNode));
        previousNodes.Add(startNode, startNode);
        for (var step = 1; !cancellationToken.IsCancellationRequested && reachableNodes.TryTakeNearest(out var node); step++)
        {
            if (node.Equals(finishNode) || (maxDistance >= 1 && _getDistanceBetweenNodes(node, startNode) >= maxDistance))
            {
                BuildPath(node, previousNodes, pathNodes);
                return true;
            }

            adjacentNodes.Clear();
            _getAdjacentNodes(node, adjacentNodes);
            foreach (var adjacent in adjacentNodes)
            {
                if (previousNodes.TryAdd(adjacent, node))
                {
                    reachableNodes.Add(adjacent, _getDistanceBetweenNodes(adjacent, finishNode));
                }
            }

            if (step % StepsBetweenLooksAtClock == 0 && Clock.Current.RealTime >= end)
            {
                await Flow.NextFrame();
                end = Clock.Current.RealTime + SecondsInFrame;
            }
        }

        return false;
    }

    private static void BuildPath(T finishNode, Dictionary<T, T> previousNodes, ICollection<T> pathNodes)
    {
        using var scope = StackScope<T>.Create(out var way);
        way.Push(finishNode);
        while (previousNodes[way.Peek()] is var previous && !previous.Equals(way.Peek()))
        {
            way.Push(previous);
        }

        pathNodes.Clear();
        while (way.TryPop(out var node))
        {
            pathNodes.Add(node);
        }
    }
}
