/*
 * Holds a scenario until the merge board is open, or until it is closed. Both steps look at
 * IsBoardOpen once in OnExecute and complete at once if the state is already reached; otherwise a
 * handler for a MergeScreenEvent completes them. Only the handlers track the tutorial key, so a
 * state that was there from the start isn't reported.
 */
using Game.Kovra;
using Game.Merge;
using Game.Tutorial;

namespace Game.Scenario.ScenarioSteps;

public sealed class WaitMergeScreenOpenScenarioStepData : ScenarioStepData<WaitMergeScreenOpenScenarioStep>
{
    public string TutorialStepId { get; init; } = "";
}

public sealed class WaitMergeScreenOpenScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitMergeScreenOpenScenarioStepData>(data, parameters)
{
    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    protected override void OnExecute()
    {
        // The board may have opened before this step began. Its SHOWN is then past, and without
        // this check the step would wait for another.
        if (Context.IsBoardOpen)
        {
            Complete();
        }
    }

    [EventHandler(MergeScreenEvent.SHOWN)]
    private void OnShown()
    {
        TutorialTracker.Track(Data.TutorialStepId);
        Complete();
    }
}

public sealed class WaitMergeScreenCloseScenarioStepData : ScenarioStepData<WaitMergeScreenCloseScenarioStep>
{
    public string AnalyticsKey { get; init; } = "";
}

public sealed class WaitMergeScreenCloseScenarioStep(ScenarioStepData data, IReadOnlyList<object> parameters)
    : ScenarioStep<WaitMergeScreenCloseScenarioStepData>(data, parameters)
{
    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private GameTutorialTracker TutorialTracker { get; set; } = null!;

    protected override void OnExecute()
    {
        // Likewise, a board that is already closed has no HIDE to send until it has been opened
        // again.
        if (!Context.IsBoardOpen)
        {
            Complete();
        }
    }

    [EventHandler(MergeScreenEvent.HIDE)]
    private void OnHide()
    {
        TutorialTracker.Track(Data.AnalyticsKey);
        Complete();
    }
}
