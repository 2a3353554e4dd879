using Core.Common.Scopes;

namespace Game.Expedition.Navigation;

/// <summary>
/// The nodes from which a search can go on, nearest to the goal first. Among equally near ones, a node goes before others
/// because the one that led to it did: so people keep their direction as long as it brings them nearer.
/// </summary>
internal sealed class ReachableNodes<T> : IDisposable
{
    private readonly PriorityQueue<(T Node, int Place), (int Distance, int Place)> _nodes = new();
    private readonly Stack<int> _freePlaces = [];
    private int _places;

    public static ReachableNodes<T> Create() => PoolUtility<ReachableNodes<T>>.Pull();

    /// <summary>A new node takes the last place that became free.</summary>
    public void Add(T node, int distance)
    {
        var place = _freePlaces.TryPop(out var free) ? free : _places++;
        _nodes.Enqueue((node, place), (distance, place));
    }

    public bool TryTakeNearest(out T node)
    {
        var isFound = _nodes.TryDequeue(out var nearest, out _);
        node = nearest.Node;
        if (isFound)
        {
            _freePlaces.Push(nearest.Place);
        }

        return isFound;
    }

    public void Dispose()
    {
        _nodes.Clear();
        _freePlaces.Clear();
        _places = 0;
        PoolUtility<ReachableNodes<T>>.Push(this);
    }
}
