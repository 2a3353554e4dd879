namespace Game.Quests;

/// <summary>The parts of a quest's life, one after the other. A part that is over already ends at once.</summary>
public sealed partial class QuestModel
{
    public Flow Initiate() => Live(QuestStatus.Initiated, Config.InitiationSteps, _initiationSteps, Tracker.TrackInitiated);

    public Flow Activate() => Live(QuestStatus.Activated, Config.ActivationSteps, _activationSteps, Tracker.TrackActivated);

    public Flow Complete() => Live(QuestStatus.Completed, Config.CompletionSteps, _completionSteps, Tracker.TrackComplete);

    public Flow Conclude() => Live(QuestStatus.Concluded, Config.ConclusionSteps, _conclusionSteps, quest =>
    {
        Tracker.TrackConclude(quest);
        Record.Task = null;
        Record.Step = null;
        Forget();
    });

    private async Flow Live(QuestStatus status, IReadOnlyList<QuestStepConfig> steps, FlowSource ended, Action<QuestModel> end)
    {
        if (IsDisposed)
        {
            return;
        }

        if (Record.Status < status)
        {
            if (!await RunSteps(steps))
            {
                return;
            }

            Record.Status = status;
            end(this);
        }

        ended.TrySetResult();
    }

    /// <summary>False when the player has left meanwhile. The next visit then begins with the step that was running.</summary>
    private async Flow<bool> RunSteps(IReadOnlyList<QuestStepConfig> steps)
    {
        for (var i = StepIndex; i < steps.Count; i++)
        {
            Record.Step = new QuestStepRecord(i);
            Step = Factory.Create(steps[i], Record.Step);
            try
            {
                await Step.Execute(_cancellation.Token);
            }
            catch (OperationCanceledException)
            {
                // What was broken off counts as done, unless the quest itself was.
            }

            if (IsDisposed)
            {
                return false;
            }

            Tracker.TrackProgress(this);
        }

        Record.Step = null;
        Step = null;
        return !IsDisposed;
    }
}
