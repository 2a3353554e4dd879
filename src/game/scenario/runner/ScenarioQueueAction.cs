using Core.ActionQueue;

namespace Game.Scenario;

[ActionPriority]
public static class ScenarioQueueActionPriorities
{
    public const string QueueActionLaunch = "QueueActionLaunch";
}

/// <summary>A scenario that waits for its turn. The queue goes on when the scenario has ended.</summary>
public sealed class ScenarioQueueAction(
    Scenario scenario, Action<ScenarioStep>? progress, Action? complete, Action? terminate) : LessonQueueAction
{
    [Inject]
    private ScenarioManager ScenarioManager { get; set; } = null!;

    // The queue must go on whatever a step does.
    public override void Execute(Action queueTerminate, Action queueComplete)
    {
        base.Execute(queueTerminate, queueComplete);
        try
        {
            ScenarioManager.Execute(scenario, progress, Complete, Terminate);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            if (!Disposed)
            {
                Terminate();
            }
        }
    }

    public override void Complete()
    {
        complete?.Invoke();
        base.Complete();
    }

    public override void Terminate()
    {
        terminate?.Invoke();
        base.Terminate();
    }
}
