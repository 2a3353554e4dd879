/*
 * Teaches the daily tasks in two steps. Events queue an action that calls Trigger; LeadToList then
 * fills an empty list and lights up its HUD button until the window opens. ExplainList goes
 * through that window: collecting a finished task's reward, the streak, and the info button. The
 * list can close at any time, so each of these parts first asks CanSeeList and also stops waiting
 * when ListClosed ends.
 */
using Core.ActionQueue;
using Core.GameState;
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Game.DailyTasks.Analytics;
using Game.DailyTasks.Controller;
using Game.DailyTasks.DailyTasks;
using Game.DailyTasks.Records;
using Game.DailyTasks.UI;
using Game.HardHints;
using Game.Kovra;
using Game.Tutorial;
using Game.Tutorial.Scripts;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Utils;
using Game.UI;

namespace Game.DailyTasks.Tutorial;

public sealed class DailyTasksTutorialConfig : TutorialScriptConfig
{
    public override Type ScriptType => typeof(DailyTasksTutorialScript);
}

/// <summary>Leads the player to their first list, on which something is done already, and through its window.</summary>
public sealed class DailyTasksTutorialScript : Lesson<DailyTasksTutorialConfig>
{
    private const string STEP_0 = "Step0";
    private const string STEP_1 = "Step1";
    private const float Moment = 1;

    // Of the screen, where a bubble hides least.
    private const string Corner = "LeftBottomCorner";

    [Inject]
    private DailyTasksController DailyTasksController { get; set; } = null!;

    [Inject]
    private DailyTasksTracker DailyTasksTracker { get; set; } = null!;

    [Inject]
    private PlayerItems Items { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    private bool IsListOpen => WindowManager.IsActive<DailyTasksViewModel>();

    // It may close by itself when its day ends.
    private Flow ListClosed => Flow.WaitUntil(() => !IsListOpen, EndToken);

    protected override bool CanRun() => !MergeContext.IsBoardOpen && DailyTasksController.IsStarted;

    protected override IEnumerable<TutorialStepData> GetSteps() => [(LeadToList, STEP_0), (ExplainList, STEP_1)];

    /// <summary>
    /// The lesson isn't triggered within the event itself: the action is put into the queue with
    /// immediately set to false.
    /// </summary>
    [EventHandler(GameStateEvent.CHANGED)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnEvent() => ActionQueue.Execute(
        TutorialQueueActionPriorities.TutorialQueueActionLaunch, new TutorialQueueAction(Trigger), immediately: false);

    private async Flow LeadToList()
    {
        // A list that the player has begun by themselves stays.
        if (DailyTasksController.TaskModels.Count == 0)
        {
            SetFirstTasks();
        }

        // The player may open it before the hand is there.
        using var turn = await Awaiter.TakeTurn(() => IsListOpen, EndToken, Moment, DailyTaskHudButton.ANCHOR);
        TrackStep("hard_daily_task_01");
        // Without a turn there is no light; using accepts the null and has nothing to dispose of.
        using var light = turn is null
            ? null
            : await Spotlight.Show(this, DailyTaskHudButton.ANCHOR, DailyTaskHudButton.ANCHOR, rotation: -45, EndToken);
        // Awaited in both cases, because the next step explains the open window.
        await Awaiter.WaitWindowOpen<DailyTasksViewModel>(EndToken);
    }

    private void SetFirstTasks()
    {
        var coins = new ConsumablePack(Items.Coin, 3);
        // Only the first task is given progress, 100 of 100, so there is a reward to collect at
        // once. The last one asks for 5, the number of tasks above it.
        DailyTaskRecord[] tasks =
        [
            new(DailyTaskType.SpendEnergy, coins, total: 100, current: 100, isExpeditionTask: true),
            new(DailyTaskType.MergeMaxLevelItem, coins, total: 1),
            new(DailyTaskType.ProduceEnergy, coins, total: 15),
            new(DailyTaskType.CollectMetaItems, coins, total: 40),
            new(DailyTaskType.SpendCoins, coins, total: 20),
            new(DailyTaskType.CompleteAllTasks, new ConsumablePack(Items.Experience, 10), total: 5),
        ];
        // Select is lazy, and ToList runs it to the end: all six tasks are added before the first
        // completion is tracked. Without it, adding and tracking would alternate.
        foreach (var task in tasks.Select(DailyTasksController.AddTask).Where(task => task.IsReady).ToList())
        {
            DailyTasksTracker.TrackTaskComplete(task);
        }
    }

    /// <summary>Once: whoever breaks it off finds out the rest alone.</summary>
    private async Flow ExplainList()
    {
        if (Record.CustomRecords.Count > 0)
        {
            return;
        }

        // Written before anything is explained. If the step starts again after a break, the count
        // is 1 and it returns at once.
        Record.CustomRecords.Add(new TutorialStepPassedMarkerRecord());
        Record.SetDirty();
        // With no finished task the reward is left out and the streak comes next.
        if (DailyTasksController.TaskModels.FirstOrDefault(task => task.IsReady) is { } ready)
        {
            await CollectReward(ready);
        }

        await ExplainStreak();
        await ShowInfo();
    }

    /// <summary>Waits until nothing lies over the list. False when it has closed.</summary>
    private async Flow<bool> CanSeeList()
    {
        // A missing anchor counts as not yet visible, so the wait goes on until the view has one
        // or the list closes.
        await Flow.WaitUntil(
            () => !IsListOpen
                || (AnchorManager.GetAnchor(DailyTasksView.StreaksAnchor) is IAnchorTransform list && !WindowManager.IsCovering(list.GetTransform())),
            EndToken);
        return IsListOpen;
    }

    private async Flow CollectReward(DailyTaskModel ready)
    {
        if (!await CanSeeList())
        {
            return;
        }

        TrackStep("hard_daily_task_02");
        var button = DailyTaskListItemView.GetCloseButtonAnchor(ready.Record.DailyTaskType);
        // Taken before the light is awaited, so that a reward collected meanwhile isn't missed.
        var collection = DailyTasksController.AnyTaskCompleted;
        using var light = await Spotlight.Explain(button, PointAtButton, EndToken);
        await Flow.WhenAny(collection, ListClosed);

        // The player sees first what becomes of it.
        light.HideHand();
        // Only the hand is gone: the light lasts until the method ends, after this pause.
        await Flow.Delay(Moment, EndToken);

        // The button's anchor must exist when this is called. Its centre is passed as a method, so
        // the position can be asked for again later.
        IHardHintModel PointAtButton() => new CharacterBubbleHardHintModel(
            "ui.merge.dailytasks.tutor.step2", ((IAnchorTransform)AnchorManager.GetAnchor(button)!).GetCenter, anchorRotation: 0)
        {
            BubbleSlot = Corner,

            // On the button, which is lower than a cell: right above it lies the gift of the seventh day.
            AnchorOffset = 102,
        };
    }

    private async Flow ExplainStreak()
    {
        if (!await CanSeeList())
        {
            return;
        }

        TrackStep("hard_daily_task_03");
        using (await Spotlight.Explain(
            DailyTasksView.StreaksAnchor, () => new CharacterBubbleHardHintModel("ui.merge.dailytasks.tutor.step3", Corner), EndToken))
        {
            // A closed list ends the wait as well as a tap does.
            await Flow.WhenAny(TutorialAwaiter.WaitAnyTap(EndToken), ListClosed);
        }
    }

    private async Flow ShowInfo()
    {
        if (!await CanSeeList())
        {
            return;
        }

        TrackStep("hard_daily_task_04");
        using (await Spotlight.Show(this, DailyTasksView.InfoAnchor, DailyTasksView.InfoAnchor, rotation: 45, EndToken, transparent: true))
        {
            await Flow.WhenAny(new PopupShowInitiationWaiter<DailyTasksInfoPopupModel>().Wait(EndToken), ListClosed);
        }
    }
}
