using Core.ActionQueue;
using Game.Merge;

namespace Game.Quests;

[ActionPriority]
public static class QuestQueueActionPriorities
{
    public const string QuestLaunch = "QuestLaunch";
}

/// <summary>A part of a quest's life whose turn in the queue has come, so that it disturbs no window and no other quest.</summary>
public abstract class QuestQueueAction(QuestModel model) : QueueAction
{
    public QuestModel Model { get; } = model;

    public override bool Transient => true;

    public override bool Valid => !Model.IsDisposed;

    [Inject]
    protected QuestManager QuestManager { get; private set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>Whether it goes on only when the player is on the map.</summary>
    protected virtual bool NeedsMap => Model.Step is { NeedsMap: true };

    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        RunToEnd().SafeForget();
    }

    protected abstract Flow Run();

    // The queue goes on whatever a quest does, and as long as a talk waits for a player who is on the merge board.
    private async Flow RunToEnd()
    {
        try
        {
            var run = Run();
            run.SafeForget();
            await Flow.WhenAny(run, Flow.WaitUntil(() => Disposed || run.IsCompleted || (Context.IsBoardOpen && NeedsMap)));
            if (!Disposed && !run.IsCompleted)
            {
                QuestManager.WaitForMap(new QuestRestQueueAction(Model, run));
            }
        }
        finally
        {
            if (!Disposed)
            {
                Complete();
            }
        }
    }
}

/// <summary>The quest may begin.</summary>
public sealed class QuestLaunchQueueAction(QuestModel model) : QuestQueueAction(model)
{
    protected override Flow Run()
    {
        Model.Task?.Activate();
        return Flow.Completed;
    }
}

/// <summary>The player is told of the quest.</summary>
/// <param name="model">The quest.</param>
/// <param name="lastActivation">Whether it is the last of those that begin together.</param>
public sealed class QuestActivationQueueAction(QuestModel model, bool lastActivation) : QuestQueueAction(model)
{
    public bool LastActivation { get; } = lastActivation;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private QuestWidgetController QuestWidgetController { get; set; } = null!;

    protected override async Flow Run()
    {
        var isNew = !Model.IsInitiated && Model.Record.Task is not { Complete: true };
        await Model.Initiate();
        if (isNew && !Model.IsDisposed)
        {
            QuestWidgetController.ShowQuestActivation(Model).SafeForget();
        }

        await Model.Activate();
        if (LastActivation && !Model.IsDisposed)
        {
            Dispatcher.Dispatch(new QuestEvent(QuestEvent.LAST_ACTIVATED));
        }
    }
}

/// <summary>The player is back on the map, and hears what has waited for them there before anything else.</summary>
public sealed class QuestRestQueueAction(QuestModel model, Flow rest) : QuestQueueAction(model)
{
    // However it ends: its errors are told already.
    protected override Flow Run() => Flow.WhenAny(rest);
}

/// <summary>The task is done: the player sees it, and the quest ends.</summary>
public sealed class QuestCompletionQueueAction(QuestModel model) : QuestQueueAction(model)
{
    private bool _isEndToShow;

    // Steps take their time, and the player may have gone to the board meanwhile.
    protected override bool NeedsMap => base.NeedsMap || (_isEndToShow && !QuestWidgetController.CanShowCompletion(Model));

    [Inject]
    private QuestWidgetController QuestWidgetController { get; set; } = null!;

    protected override async Flow Run()
    {
        var isShown = Model.HasEndToShow;
        if (isShown && !QuestWidgetController.CanShowCompletion(Model))
        {
            // The player has looked elsewhere while others had their turn.
            QuestManager.End(Model).SafeForget();
            return;
        }

        await Model.Complete();
        if (isShown && !Model.IsDisposed)
        {
            _isEndToShow = true;
            await QuestWidgetController.ShowQuestCompletion(Model, Model.Leaving);
            _isEndToShow = false;
        }

        await Model.Conclude();
    }
}
