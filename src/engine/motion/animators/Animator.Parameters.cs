namespace Engine.Motion;

public sealed partial class Animator
{
    private readonly Dictionary<string, float> _parameters = [];
    private readonly HashSet<string> _triggers = [];
    private HashSet<string> _changed = [];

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
        _parameters[name] = 1;
        _changed.Add(name);
        _triggers.Add(name);
    }

    // All that was set since the last step counts together, whatever its order. Whoever hears of a new state may set
    // more; that counts in the next step.
    private void FollowParameters()
    {
        var changed = _changed;
        _changed = [];
        foreach (var layer in _layers)
        {
            layer.Follow(changed, _parameters);
        }

        foreach (var name in changed)
        {
            if (!_changed.Contains(name) && _triggers.Remove(name))
            {
                _parameters.Remove(name);
            }
        }

        TellEvents();
    }
}
