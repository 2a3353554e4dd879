namespace Core.ActionQueue;

/// <summary>The groups of every game state. Of several entries for one state the first counts.</summary>
public sealed class ActionQueuePriorityConfig
{
    private readonly List<ActionQueuePriorities> _priorities = [];

    public bool Has(string state) => Find(state) is not null;

    public ActionPriorityGroup? GetGroup(string state, string action) => Find(state)?.GetGroup(action);

    /// <summary>The group's place in its state; -1 without one.</summary>
    public int GetGroupPriority(string state, string action) => Find(state)?.GetGroupPriority(action) ?? -1;

    private ActionQueuePriorities? Find(string state) => _priorities.Find(entry => entry.State == state);
}
