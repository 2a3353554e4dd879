using Engine.Assets;
using Game.Tags;

namespace Game.Scenario.ScenarioSteps;

/// <summary>A step about an object of the map.</summary>
public abstract class TargetScenarioStepData<TStep> : ScenarioStepData<TStep>
    where TStep : ScenarioStep
{
    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;
}
