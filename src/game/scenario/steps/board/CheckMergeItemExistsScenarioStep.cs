using Game.Merge;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class CheckMergeItemExistsScenarioStepData : ItemScenarioStepData<CheckMergeItemExistsScenarioStep>
{
    public override bool EndsByItself => false;
}

/// <summary>Goes on if the item lies on the board. If not, somebody else must end the step.</summary>
public sealed class CheckMergeItemExistsScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<CheckMergeItemExistsScenarioStepData>(data, parameters)
{
    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    protected override void OnExecute() => Check().SafeForget();

    private async Flow Check()
    {
        await Flow.NextFrame(EndToken);
        if (MergeBoardManager.HasItemReference(Data.Reference))
        {
            Complete();
        }
    }
}
