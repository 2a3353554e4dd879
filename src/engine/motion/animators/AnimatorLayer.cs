namespace Engine.Motion;

/// <summary>States of which one plays at a time.</summary>
internal sealed class AnimatorLayer(Animator animator)
{
    private readonly List<AnimatorState> _states = [];
    private AnimatorState? _state;
    private float _time;
    private int _entries;
    private long _entryFrame;

    public AnimatorStateInfo Info => _state is null
        ? new AnimatorStateInfo("", "", 0, 0)
        : new AnimatorStateInfo(_state.Name, _state.Tag, _state.Length, NormalizedTime(_state));

    public void Add(AnimatorState state) => _states.Add(state);

    public AnimatorState? Find(string? name)
    {
        foreach (var state in _states)
        {
            if (state.Name == name)
            {
                return state;
            }
        }

        return null;
    }

    /// <summary>Forgets what plays.</summary>
    public void Reset() => _state = null;

    /// <summary>Plays the first state if nothing plays yet.</summary>
    public void Begin()
    {
        if (_state is null && _states.Count > 0)
        {
            Enter(_states[0], 0);
        }
    }

    public void Enter(AnimatorState state, float time)
    {
        // Whoever hears of the change may change the state once more: then that one stays.
        var entry = ++_entries;
        if (_state is { } left)
        {
            foreach (var behaviour in left.Behaviours)
            {
                behaviour.OnExit(animator, Info);
            }

            if (entry != _entries)
            {
                return;
            }
        }

        (_state, _time, _entryFrame) = (state, time, Clock.Current.Frame);
        state.Clips.GoToStart();
        state.Clips.Prepare();
        state.Clips.GoTo(time);
        foreach (var behaviour in state.Behaviours)
        {
            if (entry == _entries)
            {
                behaviour.OnEnter(animator, Info);
            }
        }
    }

    /// <summary>Goes to the state that a change of parameters asks for, if any.</summary>
    public void Follow(HashSet<string> changed, Dictionary<string, float> parameters)
    {
        foreach (var state in _states)
        {
            if (state.IsCalledBy(changed, parameters) && (state.Before is null || state.Before == _state?.Name))
            {
                Enter(state, 0);
                return;
            }
        }
    }

    /// <summary>Lets time pass. A state that began in this frame shows its first picture for the whole frame.</summary>
    public void Advance(float seconds)
    {
        if (_entryFrame != Clock.Current.Frame)
        {
            _time += seconds;
            _state?.Clips.GoTo(_time);
        }
    }

    /// <summary>Goes on to the next state if the present one is over.</summary>
    public void GoOn()
    {
        if (_state is { IsLooping: false, Next: { } next } && _time >= _state.Length && Find(next) is { } state)
        {
            Enter(state, _time - _state.Length);
        }
    }

    /// <summary>Whether the event comes without anybody's doing, from this state or from those that follow it.</summary>
    public bool WillRaise(string name)
    {
        if (_state is null)
        {
            return _states.Count > 0;
        }

        var (state, time) = (_state, _time);
        for (var steps = 0; steps <= _states.Count; steps++)
        {
            var next = state.IsLooping ? null : Find(state.Next);
            if (state.Raises(name, time) || (next is not null && (state.RaisesOnExit(name) || next.RaisesOnEnter(name))))
            {
                return true;
            }

            if (next is null)
            {
                return false;
            }

            (state, time) = (next, -1);
        }

        return false;
    }

    /// <summary>Whether any state can raise the event.</summary>
    public bool Knows(string name) =>
        _states.Exists(state => state.Raises(name, -1) || state.RaisesOnEnter(name) || state.RaisesOnExit(name));

    private float NormalizedTime(AnimatorState state)
    {
        var rounds = state.Length > 0 ? _time / state.Length : 1;
        return state.IsLooping ? rounds : Math.Min(rounds, 1);
    }
}
