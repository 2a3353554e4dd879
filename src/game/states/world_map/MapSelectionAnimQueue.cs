namespace Game.Map.MapSelection;

/// <summary>Something that has happened to a location and is still to be seen on the map.</summary>
public sealed record MapSelectionAnimData(string LocationId, string FromStatus, string ToStatus);

/// <summary>What the map has to show the next time it is open, the oldest first.</summary>
public sealed class MapSelectionAnimQueue
{
    private readonly Queue<MapSelectionAnimData> _queue = new();

    public bool IsEmpty => _queue.Count == 0;

    /// <summary>What waits already isn't shown twice.</summary>
    public void AddToAnimQueue(MapSelectionAnimData data)
    {
        if (!_queue.Contains(data))
        {
            _queue.Enqueue(data);
        }
    }

    public void AddToAnimQueue(string locationId, string from, string to) => AddToAnimQueue(new(locationId, from, to));

    public MapSelectionAnimData GetNext() => _queue.Dequeue();

    public IReadOnlyList<MapSelectionAnimData> GetAll() => [.. _queue];
}
