using Engine.Scenes;

namespace Engine.Motion;

/// <summary>
/// Shows an object in named states, each a small storyboard of its parts. The first state of a layer plays from the
/// start; others are played by name or reached by parameters. Switched off, it forgets state and parameters.
/// </summary>
public sealed partial class Animator : Component, IUpdate
{
    private readonly List<AnimatorLayer> _layers = [];
    private readonly HashSet<string> _missing = [];
    private readonly Queue<string> _raised = new();

    /// <summary>How fast it plays: 1 as drawn, 0 not at all.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>True when there is something to play.</summary>
    public bool HasStates => _layers.Count > 0;

    /// <summary>Whether there is a state of this name.</summary>
    public bool HasState(string name) => _layers.Exists(layer => layer.Find(name) is not null);

    /// <summary>Adds a state: its length in seconds and what moves in it.</summary>
    public AnimatorState State(
        string name, float length = 0, Action<Storyboard>? draw = null, bool loop = false, int layer = 0)
    {
        while (_layers.Count <= layer)
        {
            _layers.Add(new AnimatorLayer(this));
        }

        var state = new AnimatorState(name, length, loop, _raised);
        draw?.Invoke(new Storyboard(state.Clips, length));
        _layers[layer].Add(state);
        return state;
    }

    /// <summary>Plays a state now, from its start or from a share of its length. A missing one is logged, once.</summary>
    public void Play(string state, int layer = 0, float normalizedTime = 0)
    {
        if (LayerAt(layer)?.Find(state) is not { } found)
        {
            if (_missing.Add(state))
            {
                Log.Error($"{SceneObject.Name} has no animation '{state}' on layer {layer}.");
            }

            return;
        }

        _layers[layer].Enter(found, normalizedTime * found.Length);
        if (normalizedTime > 0)
        {
            _raised.Clear();
        }

        TellEvents();
    }

    /// <summary>What a layer shows now.</summary>
    public AnimatorStateInfo Current(int layer = 0) => LayerAt(layer)?.Info ?? new AnimatorStateInfo("", "", 0, 0);

    /// <summary>Shows at once what was asked for since the last frame, without letting time pass.</summary>
    public void Evaluate() => Step(0);

    /// <summary>Forgets state and parameters; the first states begin with the next frame.</summary>
    public void Rebind()
    {
        _parameters.Clear();
        _changed.Clear();
        _triggers.Clear();
        _raised.Clear();
        _layers.ForEach(static layer => layer.Reset());
    }

    /// <summary>Whether an event comes without anybody's doing: from what plays now, or from what follows it.</summary>
    public bool WillRaise(string eventName)
    {
        var isUndecided = _changed.Count > 0;
        foreach (var layer in _layers)
        {
            isUndecided |= layer.WillRaise(eventName);
        }

        return isUndecided;
    }

    /// <summary>Whether any state raises this event.</summary>
    public bool Knows(string eventName) => _layers.Exists(layer => layer.Knows(eventName));

    /// <inheritdoc/>
    public void Update() => Step(Clock.Current.Delta * Speed);

    /// <inheritdoc/>
    protected override void OnEnable() => Evaluate();

    /// <inheritdoc/>
    protected override void OnDisable() => Rebind();

    private AnimatorLayer? LayerAt(int index) => index >= 0 && index < _layers.Count ? _layers[index] : null;

    private void Step(float seconds)
    {
        foreach (var layer in _layers)
        {
            layer.Begin();
        }

        if (_changed.Count > 0)
        {
            FollowParameters();
        }

        foreach (var layer in _layers)
        {
            layer.Advance(seconds);
            TellEvents();
            layer.GoOn();
            TellEvents();
        }
    }

    private void TellEvents()
    {
        while (_raised.TryDequeue(out var name))
        {
            for (var i = 0; i < SceneObject.Components.Count; i++)
            {
                (SceneObject.Components[i] as IAnimationEventReceiver)?.OnEvent(name);
            }
        }
    }
}
