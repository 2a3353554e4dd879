using Game.UI;

namespace Game.Scenario.ScenarioSteps;

public sealed class FineTunedUILockScenarioStepData : ScenarioStepData<FineTunedUILockScenarioStep>
{
    public enum ModeType
    {
        AddRule = 0,
        RemoveRule = 1,
    }

    public ModeType Mode { get; init; }

    public UITutorialLockTargetType TargetType { get; init; }

    /// <summary>Whether the rule locks its target or leaves it open.</summary>
    public bool Lock { get; init; } = true;
}

/// <summary>Has one control answer otherwise than all else, until another step or the scenario's end.</summary>
public sealed class FineTunedUILockScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<FineTunedUILockScenarioStepData>(data, parameters)
{
    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    protected override void OnExecute()
    {
        if (Data.Mode == FineTunedUILockScenarioStepData.ModeType.AddRule)
        {
            Holdings.Add(Data.TargetType, UITutorialLocker.CreateFineTuningRule(Data.TargetType, Data.Lock));
        }
        else
        {
            Holdings.GiveBack(Data.TargetType);
        }

        Complete();
    }
}
