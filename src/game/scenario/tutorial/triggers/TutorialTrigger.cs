namespace Game.Tutorial;

/// <summary>
/// Says when a tutorial begins. A new kind is a class of these with its values, and its
/// <see cref="TutorialTriggerModel{TTrigger}"/>.
/// </summary>
public abstract class TutorialTrigger
{
    /// <summary>The class that watches for the moment.</summary>
    public abstract Type ModelType { get; }
}

/// <summary>Waits for the moment, and fires once.</summary>
public abstract class TutorialTriggerModel(Action done) : IEventListener, IDisposable
{
    private Action? _done = done;
    private bool _completed;

    public bool IsListenerActive => !_completed;

    public bool IsListenerKilled => _completed;

    /// <summary>Called once. If the moment is there already, it is time to fire.</summary>
    public virtual void Initialize()
    {
    }

    public void Dispose()
    {
        _completed = true;
        _done = null;
    }

    protected void Execute()
    {
        var done = _done;
        Dispose();
        done?.Invoke();
    }
}

public abstract class TutorialTriggerModel<TTrigger>(TTrigger data, Action done) : TutorialTriggerModel(done)
    where TTrigger : TutorialTrigger
{
    protected TTrigger Data { get; } = data;
}
