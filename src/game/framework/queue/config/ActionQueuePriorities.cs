namespace Core.ActionQueue;

/// <summary>The groups of one game state, the first to run first.</summary>
public sealed class ActionQueuePriorities
{
    private readonly string _state = "";
    private readonly List<ActionPriorityGroup> _groups = [];

    /// <summary>The short class name of the state.</summary>
    public string State => _state;

    public IReadOnlyList<ActionPriorityGroup> Groups => _groups;

    /// <summary>The first group that lists the name.</summary>
    public ActionPriorityGroup? GetGroup(string action) => _groups.Find(group => group.Actions.Contains(action));

    public int GetGroupPriority(string action) => _groups.FindIndex(group => group.Actions.Contains(action));
}
