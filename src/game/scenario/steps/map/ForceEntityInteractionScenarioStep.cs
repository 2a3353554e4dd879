/*
 * Marks the first usable object that a selector picks with InteractionVerified, and completes
 * without waiting for the interaction itself.
 */
using Game.Expedition;
using Game.Expedition.Features.Interaction;
using Game.TamselECS;

namespace Game.Scenario.ScenarioSteps;

public sealed class ForceEntityInteractionScenarioStepData : TargetScenarioStepData<ForceEntityInteractionScenarioStep>;

/// <summary>Uses an object of the map as if the player had paid for it.</summary>
public sealed class ForceEntityInteractionScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ForceEntityInteractionScenarioStepData>(data, parameters)
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    protected override void OnExecute()
    {
        // Objects that are busy or already marked are passed over, so a second step can reach the
        // next match while the first is still marked. With none left, nothing is added.
        EcsController.FindUsable(Context, Data.TagSelector)?.Add<InteractionVerified>();
        Complete();
    }
}
