/*
 * Finishes the timer of the first generator that a selector picks, for one portion or up to full
 * capacity, and completes in the same call.
 */
using Game.Expedition;
using Game.Expedition.Features;

namespace Game.Scenario.ScenarioSteps;

public sealed class ForceCompleteResourceTimerScenarioStepData : TargetScenarioStepData<ForceCompleteResourceTimerScenarioStep>
{
    /// <summary>Whether the generator is full afterwards, instead of having made one portion more.</summary>
    public bool FillFull { get; init; }
}

/// <summary>Spares the player the wait for a generator.</summary>
public sealed class ForceCompleteResourceTimerScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ForceCompleteResourceTimerScenarioStepData>(data, parameters)
{
    [Inject]
    private ResourceGeneratorManager ResourceGeneratorManager { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        // A generator that is missing or already full is left alone. Others that match the
        // selector keep their timers, since only the first is looked up.
        if (Context.FindTarget(Data.TagSelector) is { } entity && !ResourceGeneratorManager.IsFull(entity.InstanceId))
        {
            if (Data.FillFull)
            {
                ResourceGeneratorManager.ForceCompleteTimerToFullCapacity(entity.InstanceId);
            }
            else
            {
                ResourceGeneratorManager.ForceCompleteTimer(entity.InstanceId);
            }
        }

        // Outside the condition, so that the scenario goes on even when there was no timer to
        // finish.
        Complete();
    }
}
