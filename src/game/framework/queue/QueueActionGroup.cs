namespace Core.ActionQueue;

/// <summary>What waits in one priority group; never empty while the queue holds it.</summary>
internal sealed class QueueActionGroup(string id, bool limitless)
{
    // By the place of the action's name in the group.
    private readonly SortedDictionary<int, Queue<QueueAction>> _actions = [];

    public string ID { get; } = id;

    public bool Limitless { get; } = limitless;

    public int Count => _actions.Values.Sum(actions => actions.Count);

    public void Enqueue(int priority, QueueAction action)
    {
        if (!_actions.TryGetValue(priority, out var actions))
        {
            _actions.Add(priority, actions = []);
        }

        actions.Enqueue(action);
    }

    public QueueAction Dequeue() => _actions.Values.First(waiting => waiting.Count > 0).Dequeue();

    public override string ToString() => $"[Group] {ID}\n" + string.Join('\n',
        from entry in _actions
        from action in entry.Value
        select $" - [{entry.Key}] ({action})");
}
