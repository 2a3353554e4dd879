using Core.Items;
using Engine.Assets;
using Game.Requirements;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class WaitMergeItemsCountScenarioStepData : ScenarioStepData<WaitMergeItemsCountScenarioStep>
{
    [Needed]
    private readonly List<ItemReference> _references = [];

    /// <summary>When one of these changes, the requirement is checked again.</summary>
    public IReadOnlyList<ItemReference> References => _references;

    [field: Needed]
    public IRequirement Requirement { get; init; } = null!;
}

/// <summary>Waits until what the player has of some items meets a requirement.</summary>
public sealed class WaitMergeItemsCountScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitMergeItemsCountScenarioStepData>(data, parameters)
{
    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    protected override void OnExecute()
    {
        if (Checker.Check(Data.Requirement))
        {
            Complete();
        }
    }

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChange(ItemReference item)
    {
        if (Data.References.Contains(item))
        {
            OnExecute();
        }
    }
}
