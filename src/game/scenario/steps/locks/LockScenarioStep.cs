using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

/// <summary>A step that changes what its scenario has locked.</summary>
public abstract class LockScenarioStep<TData>(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<TData>(data, parameters)
    where TData : ScenarioStepData
{
    [Inject]
    protected TutorialLockManager LockManager { get; private set; } = null!;

    /// <summary>Has the scenario hold one switch, or let go of it. Whoever else holds it keeps it.</summary>
    protected void SetLock(TutorialLockFlags flag, bool isLocked)
    {
        if (isLocked && !Holdings.Has(flag))
        {
            Holdings.Add(flag, LockManager.CreateLock(flag, Holdings));
        }
        else if (!isLocked)
        {
            Holdings.GiveBack(flag);
        }
    }
}
