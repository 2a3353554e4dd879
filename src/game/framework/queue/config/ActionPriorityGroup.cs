namespace Core.ActionQueue;

/// <summary>Names of work, the first to run first.</summary>
public sealed class ActionPriorityGroup
{
    private readonly string _name = "";
    private readonly bool _limitless;
    private readonly List<string> _actions = [];

    public string Name => _name;

    /// <summary>Whether its work runs however much has run in this visit.</summary>
    public bool Limitless => _limitless;

    public IReadOnlyList<string> Actions => _actions;

    public int GetActionPriority(string action) => _actions.IndexOf(action);
}
