using Core.UI.Components;
using Engine.Assets;

namespace Game.Scenario.ScenarioSteps;

public sealed class CheckNoAnchorScenarioStepData : ScenarioStepData<CheckNoAnchorScenarioStep>
{
    [field: Needed]
    public string Anchor { get; init; } = "";

    public override bool EndsByItself => false;
}

/// <summary>Goes on if an element isn't there. If it is, somebody else must end the step.</summary>
public sealed class CheckNoAnchorScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<CheckNoAnchorScenarioStepData>(data, parameters)
{
    protected override void OnExecute() => Check().SafeForget();

    private async Flow Check()
    {
        await Flow.NextFrame(EndToken);
        if (!AnchorManager.HasAnchor(Data.Anchor))
        {
            Complete();
        }
    }
}
