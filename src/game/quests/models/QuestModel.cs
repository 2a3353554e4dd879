namespace Game.Quests;

/// <summary>
/// A quest that the player has. Its life has four parts, each with steps of its own; the saved record says which are
/// over and which step was running, so that the next start goes on from there.
/// </summary>
public sealed partial class QuestModel(QuestConfig config, QuestRecord record) : IDisposable
{
    private readonly CancellationTokenSource _cancellation = new();
    private readonly FlowSource _initiationSteps = new();
    private readonly FlowSource _activationSteps = new();
    private readonly FlowSource _completionSteps = new();
    private readonly FlowSource _conclusionSteps = new();

    public QuestConfig Config { get; } = config;

    public QuestRecord Record { get; } = record;

    /// <summary>None any more when the quest is over.</summary>
    public IQuestTaskModel? Task { get; private set; }

    public IQuestStepModel? Step { get; private set; }

    public bool IsDisposed { get; private set; }

    public QuestReference Reference => Config.Reference;

    public QuestType Type => Config.Type;

    public bool IsInitiated => Record.IsInitiated;

    public bool IsActivated => Record.IsActivated;

    public bool IsCompleted => Record.IsCompleted;

    public bool IsConcluded => Record.IsConcluded;

    /// <summary>Whether its cards are still to hear that it ends. That of a quiet one leaves without a show.</summary>
    public bool HasEndToShow => !IsCompleted && !Config.Task.Hidden;

    /// <summary>Cancelled when the player leaves before the quest is over.</summary>
    public CancellationToken Leaving => _cancellation.Token;

    public int StepIndex => Record.Step?.Index ?? 0;

    /// <summary>The kind of the step that is running or comes next; "0" when there is none.</summary>
    public string StepType => GetStepConfigs()?.ElementAtOrDefault(StepIndex)?.Type ?? "0";

    /// <summary>Each ends with its part of the quest's life, and as cancelled when the player leaves before.</summary>
    public Flow InitiationSteps => _initiationSteps.Flow;

    public Flow ActivationSteps => _activationSteps.Flow;

    public Flow CompletionSteps => _completionSteps.Flow;

    public Flow ConclusionSteps => _conclusionSteps.Flow;

    [Inject]
    private QuestFactory Factory { get; set; } = null!;

    [Inject]
    private QuestTracker Tracker { get; set; } = null!;

    /// <summary>The player leaves: nothing of the quest goes on.</summary>
    public void Dispose()
    {
        if (IsDisposed)
        {
            return;
        }

        IsDisposed = true;
        _cancellation.Cancel();
        Task?.ActivationSource.TrySetCanceled();
        Task?.CompletionSource.TrySetCanceled();
        foreach (var part in new[] { _initiationSteps, _activationSteps, _completionSteps, _conclusionSteps })
        {
            part.TrySetCanceled();
        }

        Forget();
    }

    public override string ToString() => $"[Quest({Reference.AssetName})]";

    [Inject]
    private void CreateTask()
    {
        var isNew = Record.Task is null;
        Record.Task ??= new QuestTaskRecord();
        Task = Factory.Create(Reference, Config.Task, Record.Task);
        if (isNew)
        {
            Tracker.TrackAcquired(this);
        }
    }

    private IReadOnlyList<QuestStepConfig>? GetStepConfigs() => Record.Status switch
    {
        QuestStatus.Undefined => Config.InitiationSteps,
        QuestStatus.Initiated => Config.ActivationSteps,
        QuestStatus.Activated => Config.CompletionSteps,
        QuestStatus.Completed => Config.ConclusionSteps,
        _ => null,
    };

    private void Forget()
    {
        _cancellation.Dispose();
        Task?.Dispose();
        Task = null;
        Step = null;
    }
}
