using Core.Items;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Events;
using Game.DailyTasks.UI;
using Game.Items;
using Game.Rewards;

namespace Game.DailyTasks.Controller;

/// <summary>What a whole list brings. It is owed from the moment when it is earned, and given when the player has seen it.</summary>
public sealed partial class DailyTasksController
{
    public const string DAILYTASKS_LOCKED_REWARDHEAD = "dailytasks.locked.rewardhead";

    // Seconds that the last row takes to close.
    private const float LastRow = 1.5f;

    private FlowSource? _taskCompletedTaskSource;
    private bool _isPresenting;

    /// <summary>Ends when the player next collects a task's reward.</summary>
    public Flow AnyTaskCompleted => GetAsyncTrigger(ref _taskCompletedTaskSource, _endToken);

    /// <summary>Shows what is owed to the player, who gets it when the window closes. Until then it stays owed.</summary>
    public async Flow PresentRewards(string popupSource)
    {
        ConsumablePack[] rewards = [.. DailyTasksRecord.UnTakenStreakRewards.Group().OfType<ConsumablePack>()];
        if (_isPresenting || rewards.Length == 0)
        {
            return;
        }

        _isPresenting = true;
        try
        {
            var view = DailyTasksRecord.IsLastDayOwed ? LastDayRewardScreen.Address : DailyTasksRewardScreen.Address;
            var model = new RewardPopupModel(rewards, DAILYTASKS_LOCKED_REWARDHEAD, view);
            model.OnClose += () => GiveRewards(popupSource);
            await WindowManager.Show(model).HideCompletion;
        }
        finally
        {
            _isPresenting = false;
        }
    }

    private void GiveRewards(string popupSource)
    {
        // They leave first: whoever hears of the transaction may come back here.
        var rewards = DailyTasksRecord.TakeRewards();
        var transaction = new Transaction(rewards, TransactionSource.DAILY_TASKS, new AnchorContext().AddPacks(rewards));
        if (ItemManager.Apply(transaction))
        {
            DailyTasksRecord.IsLastDayOwed = false;
            DailyTasksTracker.TrackTaskTierReward(DailyTasksRecord.Streak, transaction, popupSource);
        }
        else
        {
            DailyTasksRecord.Owe(rewards);
        }
    }

    [EventHandler(DailyTaskEvent.CLOSED)]
    private void TaskClosed()
    {
        SetCompletionSource(ref _taskCompletedTaskSource);
        if (_taskModels.TrueForAll(task => task.Record.IsClosed))
        {
            OweStreakReward();
            ShowStreakReward(DailyTasksRecord.Streak).SafeForget();
        }
    }

    private async Flow ShowStreakReward(int streak)
    {
        using var shown = Attention.Hold(isLasting: true);
        var source = _dailyTasksViewModel?.Source ?? DailyTasksTracker.AUTO_SOURCE;
        await Flow.Delay(LastRow, _endToken);
        if (_dailyTasksViewModel is { AnimationsControl: { } list })
        {
            await list.ShowStreakBoxAnimation(streak);
            WindowManager.Hide<DailyTasksView>();
        }

        // The list may have ended with the place.
        await Flow.NextFrame(_endToken);
        await PresentRewards(source);
    }
}
