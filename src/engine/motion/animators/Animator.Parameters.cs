namespace Engine.Motion;

public sealed partial class Animator
{
    private readonly Dictionary<string, float> _parameters = [];
    private readonly HashSet<string> _changed = [];
    private readonly HashSet<string> _triggers = [];

    /// <summary>Sets a switch that states may wait for.</summary>
    public void SetBool(string name, bool value) => SetFloat(name, value ? 1 : 0);

    /// <summary>Sets a whole number that states may wait for.</summary>
    public void SetInteger(string name, int value) => SetFloat(name, value);

    /// <summary>Sets a number that states may wait for.</summary>
    public void SetFloat(string name, float value)
    {
        if (_parameters.GetValueOrDefault(name) != value)
        {
            _parameters[name] = value;
            _changed.Add(name);
        }
    }

    /// <summary>Calls for the state that waits for this trigger, in the next step. If none does, nothing happens.</summary>
    public void SetTrigger(string name)
    {
        _triggers.Add(name);
        SetFloat(name, 1);
    }

    // All that was set since the last step counts together, whatever its order.
    private void FollowParameters()
    {
        foreach (var layer in _layers)
        {
            layer.Follow(_changed, _parameters);
        }

        foreach (var trigger in _triggers)
        {
            _parameters.Remove(trigger);
        }

        _triggers.Clear();
        _changed.Clear();
        TellEvents();
    }
}
