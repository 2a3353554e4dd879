/*
 * Adds an exception for one item and one type of input to the merge input locker, and removes it
 * on dispose. The step neither sets the lock nor completes itself, so both are up to others.
 */
using Game.Merge;

namespace Game.Scenario.ScenarioSteps.Kovra;

public sealed class RestrictMergeItemInputScenarioStepData : ItemScenarioStepData<RestrictMergeItemInputScenarioStep>
{
    public MergeInputType InputType { get; init; }

    public override bool EndsByItself => false;
}

/// <summary>Leaves one kind of item usable while the board is locked.</summary>
public sealed class RestrictMergeItemInputScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<RestrictMergeItemInputScenarioStepData>(data, parameters)
{
    [Inject]
    private MergeTutorialInputLocker TutorialInputLocker { get; set; } = null!;

    protected override void OnExecute() => TutorialInputLocker.AddExclude(Data.Reference, Data.InputType);

    /// <summary>
    /// Removal goes by the reference alone, without the input type that was given when adding.
    /// </summary>
    protected override void OnDispose() => TutorialInputLocker.RemoveExclude(Data.Reference);
}
