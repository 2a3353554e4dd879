namespace Engine.Loop;

/// <summary>
/// Things that are called every frame, in the order in which they came. Members may come and go during the calls:
/// who leaves is not called any more, who comes is called from the next round on.
/// </summary>
public sealed class CallList<T>
    where T : class
{
    private readonly List<T?> _items = [];
    private readonly Dictionary<T, int> _places = new(ReferenceEqualityComparer.Instance);
    private int _gaps;

    /// <summary>How many members there are.</summary>
    public int Count => _places.Count;

    /// <summary>Adds a member; one that is there already keeps its place.</summary>
    public void Add(T item)
    {
        if (_places.TryAdd(item, _items.Count))
        {
            _items.Add(item);
        }
    }

    /// <summary>Removes a member, if it is there.</summary>
    public void Remove(T item)
    {
        if (_places.Remove(item, out var place))
        {
            _items[place] = null;
            _gaps++;
        }
    }

    /// <summary>Calls each member once. An exception is logged and the next member still gets its turn.</summary>
    public void Each(Action<T> call)
    {
        var count = _items.Count;
        for (var i = 0; i < count; i++)
        {
            if (_items[i] is not { } item)
            {
                continue;
            }

            try
            {
                call(item);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }

        if (_gaps > 16 && _gaps > _places.Count)
        {
            CloseGaps();
        }
    }

    private void CloseGaps()
    {
        _items.RemoveAll(item => item is null);
        _gaps = 0;
        for (var i = 0; i < _items.Count; i++)
        {
            _places[_items[i]!] = i;
        }
    }
}
