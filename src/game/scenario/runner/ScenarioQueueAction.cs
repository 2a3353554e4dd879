using Core.ActionQueue;
using Game.Scenario.ScenarioSteps;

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

    [Inject(Optional = true)]
    private FreeScreen? FreeScreen { get; set; }

    public override void Execute(Action queueTerminate, Action queueComplete)
    {
        base.Execute(queueTerminate, queueComplete);
        Begin().SafeForget();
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

    // The queue must go on whatever a step does.
    private async Flow Begin()
    {
        try
        {
            if (FreeScreen is { IsFreeForLesson: false })
            {
                await Flow.WaitUntil(() => Disposed || FreeScreen.IsFreeForLesson);
            }

            if (!Disposed)
            {
                ScenarioManager.Execute(scenario, progress, Complete, () => BreakOff().SafeForget());
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
            await BreakOff();
        }
    }

    /// <summary>
    /// The scenario has failed. Quests that have joined it in the queue go on, but not before whoever ended it has begun a
    /// scenario of their own.
    /// </summary>
    private async Flow BreakOff()
    {
        terminate?.Invoke();
        await Flow.NextFrame();
        if (!Disposed)
        {
            base.Complete();
        }
    }
}
