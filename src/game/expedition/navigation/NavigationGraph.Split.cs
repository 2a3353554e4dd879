using Core.Common.Scopes;
using Game.Location;

namespace Game.Expedition.Navigation;

/// <summary>
/// Finds out whether an area falls apart when one of its cells is closed. From each former neighbour a flood spreads,
/// one ring after the other; where all floods have met, nothing has changed, and on open ground that happens at once.
/// </summary>
public sealed partial class NavigationGraph
{
    private readonly DisjointSetUnion<AxialPosition> _floods = new();

    private void RefreshNavigationAreas(List<AxialPosition> basicAxialPositions)
    {
        if (basicAxialPositions.Count < 2)
        {
            return;
        }

        using var scope = ListScope<Queue<AxialPosition>>.Create(out var queues);
        foreach (var start in basicAxialPositions)
        {
            var queue = PoolUtility<Queue<AxialPosition>>.Pull();
            queue.Enqueue(start);
            queues.Add(queue);
            _floods.Add(start);
        }

        while (Spread(basicAxialPositions, queues) && !HaveMet(basicAxialPositions))
        {
        }

        if (!HaveMet(basicAxialPositions))
        {
            Split(basicAxialPositions);
        }

        foreach (var queue in queues)
        {
            queue.Clear();
            PoolUtility<Queue<AxialPosition>>.Push(queue);
        }

        _floods.Clear();
    }

    /// <summary>Lets each flood grow by one ring. False when none can grow any more.</summary>
    private bool Spread(List<AxialPosition> starts, List<Queue<AxialPosition>> queues)
    {
        var canGrow = false;
        for (var i = 0; i < queues.Count; i++)
        {
            var queue = queues[i];
            for (var ring = queue.Count; ring > 0; ring--)
            {
                if (!_edges.TryGetValue(queue.Dequeue(), out var neighbours))
                {
                    continue;
                }

                foreach (var neighbour in neighbours)
                {
                    if (!_floods.IsExist(neighbour))
                    {
                        _floods.Add(neighbour);
                        queue.Enqueue(neighbour);
                    }

                    _floods.Union(starts[i], neighbour);
                }
            }

            canGrow |= queue.Count > 0;
        }

        return canGrow;
    }

    private bool HaveMet(List<AxialPosition> starts)
    {
        var root = _floods.FindParent(starts[0]);
        return starts.TrueForAll(start => _floods.FindParent(start) == root);
    }

    /// <summary>The largest part keeps the area, each other one gets its own.</summary>
    private void Split(List<AxialPosition> starts)
    {
        var parts = starts.Select(_floods.FindParent).Distinct().OrderBy(root => _floods.GetChilds(root).Count).ToList();
        var area = _nodes[parts[^1]];
        foreach (var root in parts.SkipLast(1))
        {
            var part = CreateNavigationArea();
            foreach (var cell in _floods.GetChilds(root))
            {
                part.AxialPositions.Add(cell);
                _nodes[cell] = part;
            }
        }

        area.AxialPositions.RemoveAll(cell => !ReferenceEquals(_nodes[cell], area));
    }
}
