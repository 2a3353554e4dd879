namespace Game.Scenario;

/// <summary>
/// One thing that a scenario does or waits for. Begin it in <see cref="OnExecute"/>, and end it with
/// <see cref="Complete"/> or <see cref="Terminate"/>, at once or later; give everything back in <see cref="OnDispose"/>.
/// The next step begins before that, so whatever several steps may take must be counted. Event handlers hear only while
/// the step runs.
/// </summary>
public abstract class ScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters) : IEventListener
{
    private Action? _complete;
    private Action? _terminate;
    private CancellationTokenSource? _end;
    private bool _executed;

    public ScenarioStepData BaseData { get; } = data;

    /// <summary>What the one who runs the scenario gives to all its steps.</summary>
    public IReadOnlyList<object> BaseParameters { get; } = parameters;

    public string ID => BaseData.ID;

    public bool IsDisposed { get; private set; }

    public virtual bool IsListenerActive => _executed;

    public virtual bool IsListenerKilled => IsDisposed;

    /// <summary>What its scenario has taken from the player.</summary>
    protected ScenarioHoldings Holdings => GetParameter<ScenarioHoldings>()!;

    /// <summary>Cancelled when the step ends.</summary>
    protected CancellationToken EndToken => IsDisposed ? new CancellationToken(canceled: true) : (_end ??= new()).Token;

    /// <summary>Whoever wants to hear of the steps that begin within this one.</summary>
    protected Action<ScenarioStep>? Progress { get; private set; }

    /// <param name="progress">Told that the step begins.</param>
    /// <param name="complete">Told when it is done.</param>
    /// <param name="terminate">Told when it fails.</param>
    public void Execute(Action<ScenarioStep>? progress, Action? complete, Action? terminate)
    {
        progress?.Invoke(this);
        (Progress, _complete, _terminate) = (progress, complete, terminate);
        _executed = true;
        OnExecute();
    }

    /// <summary>The step is done; the next one begins.</summary>
    public virtual void Complete() => End(_complete);

    /// <summary>The step fails, and with it the whole scenario.</summary>
    public virtual void Terminate() => End(_terminate);

    /// <summary>Ends the step without telling anyone.</summary>
    public void Dispose() => End(callback: null);

    public T? GetParameter<T>()
        where T : class => BaseParameters.OfType<T>().FirstOrDefault();

    protected virtual void OnExecute()
    {
    }

    /// <summary>Called once, however the step ends.</summary>
    protected virtual void OnDispose()
    {
    }

    private void End(Action? callback)
    {
        if (IsDisposed)
        {
            return;
        }

        try
        {
            callback?.Invoke();
        }
        finally
        {
            // Whoever was told may have ended it already.
            if (!IsDisposed)
            {
                _executed = false;
                IsDisposed = true;
                (Progress, _complete, _terminate) = (null, null, null);
                _end?.Cancel();
                _end?.Dispose();
                OnDispose();
            }
        }
    }
}

/// <summary>A step that knows the class of its data.</summary>
public abstract class ScenarioStep<TData>(ScenarioStepData data, IReadOnlyList<object> parameters) : ScenarioStep(data, parameters)
    where TData : ScenarioStepData
{
    public TData Data => (TData)BaseData;
}
