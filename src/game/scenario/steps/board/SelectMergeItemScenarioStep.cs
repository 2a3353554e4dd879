/*
 * Selects an item on the merge board by its reference and does no more. The step does not complete
 * itself, as EndsByItself says, so something else must end it.
 */
using Game.Merge;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class SelectMergeItemScenarioStepData : ItemScenarioStepData<SelectMergeItemScenarioStep>
{
    public override bool EndsByItself => false;
}

/// <summary>Selects an item of the board, as a tap does.</summary>
public sealed class SelectMergeItemScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<SelectMergeItemScenarioStepData>(data, parameters)
{
    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    protected override void OnExecute() => BoardManager.SelectAnyByReference(Data.Reference);
}
