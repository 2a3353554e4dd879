/*
 * Marks the tutorial named by StepReference as completed in the player's TutorialProfile and goes
 * on at once. The mark is set before Complete, so that whatever follows in the scenario comes
 * after it.
 */
using Core.PlayerProfile;
using Engine.Assets;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class SaveTutorialReferenceScenarioStepData : ScenarioStepData<SaveTutorialReferenceScenarioStep>
{
    [field: Needed]
    public TutorialStepReference StepReference { get; init; } = null!;
}

/// <summary>Remembers a tutorial as passed. The next visit does without it.</summary>
public sealed class SaveTutorialReferenceScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<SaveTutorialReferenceScenarioStepData>(data, parameters)
{
    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    protected override void OnExecute()
    {
        ProfileManager.Get<TutorialProfile>().CompleteTutorial(Data.StepReference);
        Complete();
    }
}
