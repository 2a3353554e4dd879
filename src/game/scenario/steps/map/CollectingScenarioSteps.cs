/*
 * Waits for the player to harvest, exchange or collect something on the map. The harvest and
 * exchange steps rely on their events alone, so what happened before they started does not count.
 * The generator step first looks at the present state, and waits for its event only when there is
 * something to collect.
 */
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features;
using Game.Expedition.Features.Events;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class HarvestableCollectScenarioStepData : TargetScenarioStepData<HarvestableCollectScenarioStep>
{
    public string AnalyticsKey { get; init; } = "";
}

public sealed class HarvestableCollectScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<HarvestableCollectScenarioStepData>(data, parameters)
{
    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    [EventHandler(HarvestableEvent.COLLECTED)]
    private void OnCollected(IEntity entity)
    {
        // Judged by tags, so whichever matching object is harvested first ends the step; others
        // may remain.
        if (Data.TagSelector.Match(entity.Tags))
        {
            TutorialTracker.Track(Data.AnalyticsKey);
            Complete();
        }
    }
}

public sealed class ResourceExchangedScenarioStepData : TargetScenarioStepData<ResourceExchangedScenarioStep>
{
    public string AnalyticsKey { get; init; } = "";
}

public sealed class ResourceExchangedScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ResourceExchangedScenarioStepData>(data, parameters)
{
    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    [EventHandler(ResourceExchangerEvent.EXCHANGED)]
    private void OnExchanged(IEntity entity)
    {
        // As with harvesting, one exchange at a matching object is enough, and one elsewhere is
        // ignored.
        if (Data.TagSelector.Match(entity.Tags))
        {
            TutorialTracker.Track(Data.AnalyticsKey);
            Complete();
        }
    }
}

public sealed class ResourceCollectedScenarioStepData : TargetScenarioStepData<ResourceCollectedScenarioStep>;

/// <summary>Waits until the player has taken what a generator holds, if it holds anything.</summary>
public sealed class ResourceCollectedScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<ResourceCollectedScenarioStepData>(data, parameters)
{
    [Inject]
    private ResourceGeneratorManager ResourceGeneratorManager { get; set; } = null!;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    protected override void OnExecute()
    {
        // With no generator, or with an amount of 0, there is nothing to take and the scenario
        // would wait in vain. An amount of 3 keeps the step waiting.
        if (Context.FindTarget(Data.TagSelector) is not { } entity
            || ResourceGeneratorManager.GetAmountGenerated(entity.InstanceId) <= 0)
        {
            Complete();
        }
    }

    [EventHandler(ResourceGeneratorEvent.FILL)]
    private void OnCollected(int entityId)
    {
        // The event brings only an id, so the object is looked up to get at its tags. An id that
        // the map does not know is ignored.
        if (Context.Model!.Map!.GetEntity(entityId) is { } entity && Data.TagSelector.Match(entity.Tags))
        {
            Complete();
        }
    }
}
