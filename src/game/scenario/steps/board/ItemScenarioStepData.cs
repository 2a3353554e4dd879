using Core.Items;
using Engine.Assets;

namespace Game.Scenario.ScenarioSteps.Kovra;

/// <summary>A step about an item of the merge board.</summary>
public abstract class ItemScenarioStepData<TStep> : ScenarioStepData<TStep>
    where TStep : ScenarioStep
{
    [field: Needed]
    public ItemReference Reference { get; init; } = null!;
}
