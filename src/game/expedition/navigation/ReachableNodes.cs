using System.Diagnostics.CodeAnalysis;
using Core.Common.Scopes;

namespace Game.Expedition.Navigation;

/// <summary>
/// The nodes from which a search can go on, nearest to the goal first. Among equally near ones, a node goes before others
/// because the one that led to it did: so people keep their direction as long as it brings them nearer.
/// </summary>
internal sealed class ReachableNodes<T> : IDisposable
{
    // Sorted by distance, then by place, which is in the lower half of the number.
    private readonly PriorityQueue<T, long> _nodes = new();
    private readonly Stack<int> _freePlaces = [];
    private int _places;

    public static ReachableNodes<T> Create() => PoolUtility<ReachableNodes<T>>.Pull();

    /// <summary>A new node takes the last place that became free.</summary>
    public void Add(T node, int distance)
    {
        var place = _freePlaces.TryPop(out var free) ? free : _places++;
        _nodes.Enqueue(node, ((long)distance << 32) | (uint)place);
    }

    public bool TryTakeNearest([MaybeNullWhen(false)] out T node)
    {
        if (!_nodes.TryDequeue(out node, out var order))
        {
            return false;
        }

        _freePlaces.Push((int)order);
        return true;
    }

    public void Dispose()
    {
        _nodes.Clear();
        _freePlaces.Clear();
        _places = 0;
        PoolUtility<ReachableNodes<T>>.Push(this);
    }
}
