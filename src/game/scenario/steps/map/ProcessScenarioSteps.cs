/*
 * Waits for timed processes on map objects, one step for their beginning and one for their end.
 * Both look at the present state first and complete at once if there is nothing to wait for. After
 * that the first listens for events, while the second subscribes to the process item it has found
 * and unsubscribes when disposed.
 */
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Meta.Buildings;
using Game.Processes;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitAddEntityProcessScenarioStepData : TargetScenarioStepData<WaitAddEntityProcessScenarioStep>;

/// <summary>Waits until something begins that takes its time, if there is anything for it to begin on.</summary>
public sealed class WaitAddEntityProcessScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitAddEntityProcessScenarioStepData>(data, parameters)
{
    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        if (Context.FindTarget(Data.TagSelector) is not { } entity || EntityProcessManager.HasProcess(entity.InstanceId))
        {
            Complete();
        }
    }

    /// <summary>
    /// Processes of entities and of buildings both count. The match is by tags, so any matching
    /// object will do, not just the one OnExecute looked at.
    /// </summary>
    [EventHandler(EntityProcessEvent.ADD)]
    [EventHandler(BuildingProcessEvent.ADD)]
    private void OnBegin(IEntity? entity)
    {
        if (entity is not null && Data.TagSelector.Match(entity.Tags))
        {
            Complete();
        }
    }
}

public sealed class WaitCompletedEntityProcessScenarioStepData : TargetScenarioStepData<WaitCompletedEntityProcessScenarioStep>
{
    public string AnalyticsKey { get; init; } = "";
}

/// <summary>Waits until an object has ended what it is busy with, if it is.</summary>
public sealed class WaitCompletedEntityProcessScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitCompletedEntityProcessScenarioStepData>(data, parameters)
{
    /// <summary>
    /// Kept so that OnDispose can unsubscribe from the same item OnExecute subscribed to.
    /// </summary>
    private EntityProcessItem? _processItem;

    [Inject]
    private EntityProcessManager EntityProcessManager { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    /// <summary>
    /// Overridden so that the key is reported whichever way the step completes: nothing to wait
    /// for, time run out, or a call from outside. Once disposed, it reports nothing.
    /// </summary>
    public override void Complete()
    {
        if (!IsDisposed)
        {
            TutorialTracker.Track(Data.AnalyticsKey);
        }

        base.Complete();
    }

    protected override void OnExecute()
    {
        // An item with no time left is not waited for, as its TimedOut may already have been
        // raised: 12 remaining subscribes, 0 completes at once.
        if (Context.FindTarget(Data.TagSelector) is { } entity
            && EntityProcessManager.TryGetProcessItem(entity.InstanceId, out _processItem)
            && _processItem.Remaining > 0)
        {
            _processItem.TimedOut += OnTimedOut;
        }
        else
        {
            Complete();
        }
    }

    protected override void OnDispose()
    {
        if (_processItem is not null)
        {
            // Also reached when the item had no time left and was never subscribed to; removing a
            // handler that is not there does nothing.
            _processItem.TimedOut -= OnTimedOut;
        }
    }

    private void OnTimedOut(IProcessItem item) => Complete();
}
