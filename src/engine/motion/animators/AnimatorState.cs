namespace Engine.Motion;

/// <summary>
/// One thing that an <see cref="Animator"/> can show: a storyboard with a length, what it reports, how it is reached
/// and what follows it. Made by <see cref="Animator.State"/>, and completed by the calls that hang on it.
/// </summary>
public sealed class AnimatorState
{
    private readonly List<Condition> _conditions = [];
    private readonly List<(string Name, float Time)> _events = [];
    private readonly Queue<string> _raised;

    internal AnimatorState(string name, float length, bool loop, Queue<string> raised)
    {
        (Name, Length, IsLooping, _raised) = (name, length, loop, raised);
        Clips.IsDriven = true;
        Clips.Wait(length).Repeat(loop ? -1 : 1);
    }

    /// <summary>By which it is played.</summary>
    public string Name { get; }

    /// <summary>Seconds from its start to its end, or of one round.</summary>
    public float Length { get; }

    /// <summary>Whether it starts again at its end.</summary>
    public bool IsLooping { get; }

    /// <summary>What kind of state it is, for code that doesn't care for the name.</summary>
    public string Tag { get; private set; } = "";

    internal Sequence Clips { get; } = new();

    internal List<StateBehaviour> Behaviours { get; } = [];

    internal string? Next { get; private set; }

    internal string? Before { get; private set; }

    /// <summary>Raises a named event at this share of the length: 0 at the start, 1 at the end.</summary>
    public AnimatorState Event(string name, float at)
    {
        var time = at * Length;
        _events.Add((name, time));
        Clips.CallAt(time, () => _raised.Enqueue(name));
        return this;
    }

    /// <summary>Is told when the state begins and when it is left.</summary>
    public AnimatorState Notify(StateBehaviour behaviour)
    {
        Behaviours.Add(behaviour);
        return this;
    }

    /// <summary>Marks the state with a tag.</summary>
    public AnimatorState Tagged(string tag)
    {
        Tag = tag;
        return this;
    }

    /// <summary>Plays another state after the end of this one.</summary>
    public AnimatorState Then(string state)
    {
        Next = state;
        return this;
    }

    /// <summary>Lets the conditions lead here only from one other state.</summary>
    public AnimatorState From(string state)
    {
        Before = state;
        return this;
    }

    /// <summary>Begins when this trigger is set. Of several conditions, all must hold.</summary>
    public AnimatorState On(string trigger) => On(trigger, value => value != 0);

    /// <summary>Begins when the parameter becomes this.</summary>
    public AnimatorState On(string parameter, bool value) => On(parameter, current => current != 0 == value);

    /// <summary>Begins when the parameter becomes this number.</summary>
    public AnimatorState On(string parameter, int value) => On(parameter, current => current == value);

    /// <summary>Begins when the parameter becomes a number that passes the test.</summary>
    public AnimatorState On(string parameter, Func<float, bool> test)
    {
        _conditions.Add(new Condition(parameter, test));
        return this;
    }

    /// <summary>Whether a change of parameters leads here.</summary>
    internal bool IsCalledBy(HashSet<string> changed, Dictionary<string, float> parameters)
    {
        var isConcerned = false;
        foreach (var (parameter, test) in _conditions)
        {
            if (!test(parameters.GetValueOrDefault(parameter)))
            {
                return false;
            }

            isConcerned |= changed.Contains(parameter);
        }

        return isConcerned;
    }

    /// <summary>Whether the event is raised after this second; a round that begins again raises all.</summary>
    internal bool Raises(string name, float after)
    {
        foreach (var (raised, time) in _events)
        {
            if (raised == name && (IsLooping || time > after))
            {
                return true;
            }
        }

        return false;
    }

    internal bool RaisesOnEnter(string name) => Behaviours.Exists(behaviour => behaviour.EnterEvent == name);

    internal bool RaisesOnExit(string name) => Behaviours.Exists(behaviour => behaviour.ExitEvent == name);

    private readonly record struct Condition(string Parameter, Func<float, bool> Test);
}
