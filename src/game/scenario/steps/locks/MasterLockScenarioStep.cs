using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

/// <summary>Which switches the step turns off; it turns all others on again.</summary>
public sealed class MasterLockScenarioStepData : ScenarioStepData<MasterLockScenarioStep>
{
    public bool LockUI { get; init; } = true;

    public bool LockInput { get; init; } = true;

    public bool LockCamera { get; init; } = true;

    public bool LockExpedition { get; init; } = true;

    public bool LockMerge { get; init; } = true;

    public bool LockTooltip { get; init; } = true;

    public bool LockBackButton { get; init; } = true;
}

/// <summary>Locks what the player is to leave alone, until another step opens it or the scenario ends.</summary>
public sealed class MasterLockScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : LockScenarioStep<MasterLockScenarioStepData>(data, parameters)
{
    protected override void OnExecute()
    {
        SetLock(TutorialLockFlags.UI, Data.LockUI);
        SetLock(TutorialLockFlags.Tooltip, Data.LockTooltip);
        SetLock(TutorialLockFlags.Input, Data.LockInput);
        SetLock(TutorialLockFlags.Camera, Data.LockCamera);
        SetLock(TutorialLockFlags.BackButton, Data.LockBackButton);
        SetLock(TutorialLockFlags.Expedition, Data.LockExpedition);
        SetLock(TutorialLockFlags.Merge, Data.LockMerge);
        Complete();
    }
}
