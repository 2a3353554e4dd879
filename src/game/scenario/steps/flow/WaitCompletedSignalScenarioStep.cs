using Core.PlayerProfile;
using Engine.Assets;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitCompletedSignalScenarioStepData : ScenarioStepData<WaitCompletedSignalScenarioStep>
{
    /// <summary>Also a tutorial key: once that is saved, the signal has been given.</summary>
    [field: Needed]
    public string TutorialSignalKeyStep { get; init; } = "";

    /// <summary>What is reported.</summary>
    public string TutorialKeyStep { get; init; } = "";
}

/// <summary>Waits for a feature to say that the player has done what a tutorial is about.</summary>
public sealed class WaitCompletedSignalScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitCompletedSignalScenarioStepData>(data, parameters)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    public override void Complete()
    {
        if (!IsDisposed)
        {
            TutorialTracker.Track(Data.TutorialKeyStep);
        }

        base.Complete();
    }

    protected override void OnExecute()
    {
        if (ProfileManager.Get<GameTutorialRecord>().HasKey(Data.TutorialSignalKeyStep))
        {
            Complete();
        }
    }

    [EventHandler(GameTutorialEvent.COMPLETED_STEP)]
    private void OnCompletedStep(string value)
    {
        if (value == Data.TutorialSignalKeyStep)
        {
            Complete();
        }
    }
}
