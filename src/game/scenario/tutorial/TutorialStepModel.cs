using Core.ActionQueue;
using Game.Requirements;
using Game.Scenario;

namespace Game.Tutorial;

[ActionPriority]
public static class TutorialQueueActionPriorities
{
    public const string TutorialQueueActionLaunch = "TutorialQueueActionLaunch";
}

/// <summary>A tutorial of the present location that the player hasn't passed yet.</summary>
public sealed class TutorialStepModel(TutorialStepConfig config) : IDisposable
{
    private readonly Scenario.Scenario _scenario = new(config.ScenarioData, [config]);
    private Action<TutorialStepConfig, bool>? _completeCallback;
    private TutorialTriggerModel? _trigger;

    /// <summary>Whether the player is in the middle of it.</summary>
    public bool IsRunning => ScenarioManager.IsExecuting(_scenario);

    public bool IsAvailable => Checker.Check(config.Requirement);

    [Inject]
    private ScenarioManager ScenarioManager { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    [Inject]
    private GameTutorialTracker Tracker { get; set; } = null!;

    [Inject]
    private Container Container { get; set; } = null!;

    /// <summary>Gets the tutorial ready, if its requirement holds: it waits for its trigger, or for its turn.</summary>
    /// <param name="produce">Whether the queue is still being filled, and begins later.</param>
    /// <param name="completeCallback">Told of the end, and whether the player has passed the tutorial.</param>
    public bool TryRun(bool produce, Action<TutorialStepConfig, bool> completeCallback)
    {
        if (!IsAvailable)
        {
            return false;
        }

        _completeCallback = completeCallback;
        if (config.Trigger is { } trigger)
        {
            _trigger = (TutorialTriggerModel)Container.Create(trigger.ModelType, trigger, (Action)Run);
            _trigger.Initialize();
        }
        else if (produce)
        {
            Log.Info("[TutorialStepModel] Queue " + config.AssetName);
            ActionQueue.Enqueue(TutorialQueueActionPriorities.TutorialQueueActionLaunch, CreateAction());
        }
        else
        {
            Run();
        }

        return true;
    }

    public void Run()
    {
        Log.Info("[TutorialStepModel] Run " + config.AssetName);
        ActionQueue.Execute(TutorialQueueActionPriorities.TutorialQueueActionLaunch, CreateAction(), immediately: false);
    }

    public void Skip() => ScenarioManager.Skip();

    public void Terminate() => ScenarioManager.Terminate();

    public void Dispose()
    {
        _completeCallback = null;
        _trigger?.Dispose();
    }

    private ScenarioQueueAction CreateAction() => new(
        _scenario,
        step => Tracker.Track(step.ID),
        () => _completeCallback?.Invoke(config, true),
        () => _completeCallback?.Invoke(config, false));
}
