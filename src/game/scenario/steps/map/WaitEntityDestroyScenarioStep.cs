/*
 * Waits for a matching map object to be destroyed, and completes at once if there is none to begin
 * with.
 */
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitEntityDestroyScenarioStepData : TargetScenarioStepData<WaitEntityDestroyScenarioStep>
{
    public string TutorialStepId { get; init; } = "";
}

/// <summary>Waits until an object leaves the map.</summary>
public sealed class WaitEntityDestroyScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitEntityDestroyScenarioStepData>(data, parameters)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    protected override void OnExecute()
    {
        // An object already gone would send no further event. This way out reports no tutorial
        // step; only a destruction seen by the handler does.
        if (Context.FindTarget(Data.TagSelector) is null)
        {
            Complete();
        }
    }

    [EventHandler(EntityEvent.DESTROYED)]
    private void OnDestroyed(IEntity entity)
    {
        // The first matching loss is enough: of three matching objects, two may still stand when
        // the step completes.
        if (Data.TagSelector.Match(entity.Tags))
        {
            TutorialTracker.Track(Data.TutorialStepId);
            Complete();
        }
    }
}
