using Core.UI;

namespace Game.Quests.UI;

/// <summary>Draws the player's eyes to quests: finished ones first, then the newest. Never two at a time.</summary>
public sealed partial class QuestList
{
    private const float FirstWait = 0.1f;
    private const float Retry = 0.2f;
    private const float PauseBeforeCompletion = 1;

    // Finished quests that stay until the player has seen that they are, and is paid.
    private readonly List<IQuestTaskModel> _highlights = [];
    private readonly List<QuestTooltipQueueItem> _displayQueue = [];
    private bool _showingTooltips;
    private (IQuestTaskModel Task, IUILifecycle Tooltip)? _explained;

    private static bool IsShown(IQuestTaskModel model, bool complete) =>
        complete ? model.Config.ShowCompletion : model.Config.ShowActivation;

    // People talk about a new quest first, and before they do, fog may lift. About one that is over, they talk when the player
    // has seen that.
    private bool CanPresent(bool complete) =>
        IsVisible && !WindowManager.HasActive && (complete || !(Attention.IsAwaited || Attention.IsTakenFrom(owner: null)));

    private QuestWidget? FindWidget(IQuestTaskModel model) =>
        _content.ActiveInstances<QuestWidget>().Find(widget => ReferenceEquals(widget.Model, model));

    // A lesson may tell of a new quest in the same moment as the list. One tooltip is enough.
    private IUILifecycle Explain(QuestWidget widget)
    {
        if (_explained is not { Tooltip.HideInitiation.IsCompleted: false } explained || !ReferenceEquals(explained.Task, widget.Model))
        {
            _explained = explained = (widget.Model!, widget.ShowTooltip(complete: false));
        }

        return explained.Tooltip;
    }

    private bool RequestHighlight(IQuestTaskModel model, bool complete)
    {
        if (!IsShown(model, complete) || FindWidget(model) is null)
        {
            return false;
        }

        _displayQueue.Add(new(model, complete, complete ? Attention.Hold() : null));
        if (!_showingTooltips)
        {
            ShowTooltips().SafeForget();
        }

        return true;
    }

    private async Flow ShowTooltips()
    {
        _showingTooltips = true;
        try
        {
            await Flow.Delay(FirstWait, _cancellationToken);
            while (_displayQueue.Count > 0)
            {
                var completed = _displayQueue.Find(item => item.Complete);
                if (!CanPresent(completed is not null))
                {
                    await Flow.Delay(Retry, _cancellationToken);
                }
                else if (completed is not null)
                {
                    await TryHighlight(completed);
                    _displayQueue.RemoveAll(item => ReferenceEquals(item.Model, completed.Model) && item.Forget());
                    LeaveWhenPaid(completed.Model).SafeForget();
                }
                else
                {
                    var newest = _displayQueue.FindLast(item => _models.Contains(item.Model));
                    _displayQueue.Clear();
                    if (newest is not null)
                    {
                        await TryHighlight(newest);
                    }
                }
            }
        }
        finally
        {
            _displayQueue.ForEach(item => item.Forget());
            _displayQueue.Clear();
            _showingTooltips = false;
        }
    }

    // What the quest gives flies from here, and people may talk about it first.
    private async Flow LeaveWhenPaid(IQuestTaskModel model)
    {
        await Flow.WaitUntil(() => QuestManager.GetQuest(model.Reference) is null, _cancellationToken);
        _highlights.Remove(model);
        await Spawn();
    }

    // One that fails must not keep the player from the others.
    private async Flow TryHighlight(QuestTooltipQueueItem item)
    {
        try
        {
            await HighlightQuest(item.Model, item.Complete);
        }
        catch (OperationCanceledException)
        {
            _cancellationToken.ThrowIfCancellationRequested();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    private async Flow HighlightQuest(IQuestTaskModel model, bool complete)
    {
        if (FindWidget(model) is not { } widget)
        {
            return;
        }

        widget.Interactable = false;
        try
        {
            _scrollPanelHelper.CenterOnItem(widget.SceneObject.Rect, _cancellationToken).SafeForget();
            if (complete)
            {
                await Flow.Delay(PauseBeforeCompletion, _cancellationToken);
            }

            while (!CanPresent(complete))
            {
                await Flow.Delay(FirstWait, _cancellationToken);
            }

            var tooltip = complete ? widget.ShowTooltip(complete) : Explain(widget);
            using var end = _cancellationToken.Register(tooltip.Destroy);
            await tooltip.ShowInitiation;
            if (complete && !model.Config.Hidden)
            {
                AudioManager.PlaySound(SoundConfig.QuestComplete, _cancellationToken);
            }

            await tooltip.HideCompletion;
        }
        finally
        {
            if (widget.IsAlive())
            {
                widget.Interactable = true;
            }
        }
    }

    private sealed record QuestTooltipQueueItem(IQuestTaskModel Model, bool Complete, IDisposable? Attention)
    {
        /// <summary>Lets others be seen, too.</summary>
        public bool Forget()
        {
            Attention?.Dispose();
            return true;
        }
    }
}
