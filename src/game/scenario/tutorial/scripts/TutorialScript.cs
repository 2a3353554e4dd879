using Core.PlayerProfile;
using Game.Scenario.ScenarioSteps;
using Shared.TaskUtils;

namespace Game.Tutorial;

/// <summary>
/// A tutorial in code: a list of steps, each a method that waits for the player. The key of the one that runs is saved,
/// and the next visit goes on there. Call <see cref="Trigger"/> whenever the time to begin may have come.
/// </summary>
public abstract partial class TutorialScript<TConfig> : ITutorialScript, IEventListener
    where TConfig : TutorialScriptConfig
{
    private readonly CancellationTokenSource _end = new();
    private bool _running;
    private bool _waiting;

    protected TutorialScript() => EndToken = _end.Token;

    public event Action<TutorialScriptDescriptor>? Ready;

    public event Action<TutorialScriptDescriptor>? Completed;

    public bool IsRunning => _running;

    public virtual bool IsWatching => false;

    public bool IsListenerActive => !Disposed;

    public bool IsListenerKilled => Disposed;

    protected TConfig Config { get; private set; } = null!;

    protected TutorialScriptDescriptor Descriptor { get; private set; } = null!;

    protected string Id => Descriptor.AssetName;

    protected bool Disposed { get; private set; }

    /// <summary>Fires when the place is left. Steps wait with it, so that they give back what they hold.</summary>
    protected CancellationToken EndToken { get; }

    protected TutorialProfile TutorialProfile => ProfileManager.Get<TutorialProfile>();

    protected TutorialScriptRecord Record => field ??= TutorialProfile.ScriptsRecord.Acquire(Descriptor.Reference);

    protected string? CurrentStep => Record.Step;

    [Inject]
    protected IProfileManager ProfileManager { get; private set; } = null!;

    private bool IsItsTurn => IsWatching || FreeScreen is null or { IsFreeForLesson: true };

    [Inject]
    private GameTutorialTracker Tracker { get; set; } = null!;

    [Inject(Optional = true)]
    private FreeScreen? FreeScreen { get; set; }

    public void Initialize(TutorialScriptDescriptor descriptor)
    {
        Descriptor = descriptor;
        Config = (TConfig)descriptor.Config!;
        Initialize();
    }

    public async Flow Run()
    {
        _running = true;
        var saved = Record.Step;
        foreach (var step in GetSteps().SkipWhile(step => !string.IsNullOrEmpty(saved) && step.Key != saved))
        {
            if (step.Key != saved && !step.Passive)
            {
                Record.Step = step.Key;
            }

            var analyticsId = GetStepAnalyticsId(step.Key);
            TrackStep(analyticsId);
            Log.Info($"Running tutorial {Id}, step {step.Key}({analyticsId})");
            await step.Method();
            if (Disposed)
            {
                // The place has been left. The next visit goes on with this step.
                return;
            }
        }

        Complete();
    }

    public virtual void Dispose()
    {
        Ready = null;
        Completed = null;
        Disposed = true;
        _end.Cancel();
        _end.Dispose();
    }

    /// <summary>Whether the script may begin now.</summary>
    protected abstract bool CanRun();

    protected abstract IEnumerable<TutorialStepData> GetSteps();

    protected virtual void Initialize()
    {
    }

    /// <summary>Comes before <see cref="CanRun"/>. Whose goal is reached already calls <see cref="Complete"/> here.</summary>
    protected virtual void OnTrigger()
    {
    }

    /// <summary>What is reported when a step begins; nothing if it is empty.</summary>
    protected virtual string GetStepAnalyticsId(string stepId) => "";

    /// <summary>Begins, if the script isn't running and may; if the player is shown something else, as soon as that is over.</summary>
    protected void Trigger()
    {
        if (Disposed || _running)
        {
            return;
        }

        OnTrigger();
        if (Disposed || !CanRun())
        {
            return;
        }

        if (IsItsTurn)
        {
            Ready?.Invoke(Descriptor);
        }
        else if (!_waiting)
        {
            TriggerInTurn().SafeForget();
        }
    }

    protected async Flow TriggerNextFrame()
    {
        await WaitNextFrame();
        Trigger();
    }

    protected static Flow WaitNextFrame() => Flow.NextFrame();

    protected void Complete()
    {
        _running = true;
        Completed?.Invoke(Descriptor);
        _running = false;
    }

    protected void TrackStep(string stepId) => Tracker.Track(stepId);

    private async Flow TriggerInTurn()
    {
        _waiting = true;
        await Flow.WaitUntil(() => IsItsTurn, EndToken);
        _waiting = false;
        Trigger();
    }
}
