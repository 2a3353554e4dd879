using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class MergeHintLockScenarioStepData : ScenarioStepData<MergeHintLockScenarioStep>
{
    public bool LockMergeHints { get; init; }
}

/// <summary>Keeps the board from suggesting moves, until another step or the scenario's end.</summary>
public sealed class MergeHintLockScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : LockScenarioStep<MergeHintLockScenarioStepData>(data, parameters)
{
    protected override void OnExecute()
    {
        SetLock(TutorialLockFlags.MergeHints, Data.LockMergeHints);
        Complete();
    }
}
