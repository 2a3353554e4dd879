using Core.ActionQueue;
using Core.PlayerProfile;
using Engine.Files;

namespace Game.Tutorial;

/// <summary>Has the tutorials of the present location begin when their time has come, each once in a game.</summary>
public sealed partial class TutorialManager : IQueueActionProducer, IEventListener, IDisposable
{
    private const string ActivePreference = "TutorialManager.active";

    private readonly OrderedDictionary<TutorialStepConfig, TutorialStepModel> _models = [];

    // Those that wait for their trigger or their turn, that run, or that were broken off.
    private readonly List<TutorialStepConfig> _active = [];
    private bool _disposed;

    public static bool IsTutorialActive => Preferences.Current.GetInt(ActivePreference, 1) == 1;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    private TutorialProfile Profile => ProfileManager.Get<TutorialProfile>();

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    /// <summary>Takes in what the player hasn't passed yet. It begins with the next <see cref="Launch"/>.</summary>
    public void Register(TutorialConfig? config)
    {
        foreach (var tutorial in config?.Tutorials ?? [])
        {
            if (!Profile.IsCompleted(tutorial.Reference))
            {
                _models[tutorial] = Container.Create<TutorialStepModel>(tutorial);
            }
        }

        foreach (var script in config?.TutorialScripts ?? [])
        {
            if (!Profile.IsCompleted(script.Reference))
            {
                AddScript(script);
            }
        }
    }

    /// <summary>Ends what runs of this, and forgets the rest.</summary>
    public void Unregister(TutorialConfig? config)
    {
        foreach (var tutorial in config?.Tutorials ?? [])
        {
            if (_models.Remove(tutorial, out var model))
            {
                if (_active.Remove(tutorial))
                {
                    model.Terminate();
                }

                model.Dispose();
            }
        }

        foreach (var script in config?.TutorialScripts ?? [])
        {
            RemoveScript(script);
        }
    }

    public Flow Produce(Type? previous, Type current)
    {
        Launch(produce: true);
        return Flow.Completed;
    }

    /// <summary>Gets every tutorial ready whose requirement holds.</summary>
    public void Launch(bool produce)
    {
        if (!IsTutorialActive)
        {
            return;
        }

        foreach (var (config, model) in _models.ToArray())
        {
            if (!_active.Contains(config) && model.TryRun(produce, OnTutorialStepCompleted))
            {
                _active.Add(config);
            }
        }
    }

    public bool IsActive(TutorialStepReference tutorial) => _active.Exists(config => config.Reference == tutorial);

    public bool IsCompleted(TutorialStepReference tutorial) => !IsTutorialActive || Profile.IsCompleted(tutorial);

    public void Dispose()
    {
        _disposed = true;
        ActionQueue.Uninstall(this);
        foreach (var model in _models.Values)
        {
            model.Dispose();
        }

        DisposeScripts();
    }

    [Inject]
    private void Install(IReadOnlyList<TutorialConfig> configs)
    {
        ActionQueue.Install(this);
        foreach (var config in configs)
        {
            Register(config);
        }
    }

    private void OnTutorialStepCompleted(TutorialStepConfig config, bool isPassed)
    {
        // One that was broken off stays active, so that it doesn't begin again before the next visit.
        if (!isPassed || !_models.Remove(config, out var model))
        {
            return;
        }

        model.Dispose();
        Profile.CompleteTutorial(config.Reference);
        Dispatcher.Dispatch(new TutorialEvent(TutorialEvent.COMPLETED, config.Reference));
        _active.Remove(config);
        Log.Info("[Tutorial] Complete " + config.AssetName);
        Launch(produce: false);
    }
}
