using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class UnlockUIScenarioStepData : ScenarioStepData<UnlockUIScenarioStep>
{
    public override bool EndsByItself => false;
}

/// <summary>Lets the player use HUD and windows while it runs. Afterwards they are locked until the scenario ends.</summary>
public sealed class UnlockUIScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : UnlockScenarioStep<UnlockUIScenarioStepData>(data, parameters, TutorialLockFlags.UI);

public sealed class UnlockExpeditionInputScenarioStepData : ScenarioStepData<UnlockExpeditionInputScenarioStep>
{
    public override bool EndsByItself => false;
}

/// <summary>Lets the player use the map while it runs. Afterwards it is locked until the scenario ends.</summary>
public sealed class UnlockExpeditionInputScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : UnlockScenarioStep<UnlockExpeditionInputScenarioStepData>(
        data, parameters, TutorialLockFlags.Input, TutorialLockFlags.Expedition);

public abstract class UnlockScenarioStep<TData>(
    ScenarioStepData data, IReadOnlyList<object> parameters, params IReadOnlyList<TutorialLockFlags> flags)
    : LockScenarioStep<TData>(data, parameters)
    where TData : ScenarioStepData
{
    private IDisposable? _lifted;

    protected override void OnExecute() => _lifted = LockManager.LiftLocks(flags.Aggregate((all, flag) => all | flag));

    protected override void OnDispose()
    {
        foreach (var flag in flags)
        {
            SetLock(flag, isLocked: true);
        }

        _lifted?.Dispose();
    }
}
