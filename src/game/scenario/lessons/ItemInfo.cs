/*
 * Runs a lesson of one step that lights up an item on a quest's card until its info popup begins
 * to show. CanRun does the choosing: it asks FindGoal for each quest in turn and keeps the first
 * anchor found in _goal. PointAtGoal depends on that field, so it can't run before CanRun has
 * returned true. While the light is on, the list of cards is scrolled to the goal and can't be
 * moved by the player.
 */
using Core.Common;
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.Extensions;
using Engine.Assets;
using Engine.Ui;
using Game.Kovra;
using Game.Merge.UI;
using Game.Quests;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

public sealed class ItemInfoPopupTutorialConfig : TutorialScriptConfig
{
    [Needed]
    private readonly QuestReference _completedQuest = null!;
    /// <summary>
    /// May be empty; the first fitting item of the quest is then taken.
    /// </summary>
    private readonly List<ItemReference> _itemPriorities = [];

    public override Type ScriptType => typeof(ItemInfoPopupTutorialScript);

    /// <summary>The lesson waits until it is concluded.</summary>
    public QuestReference CompletedQuest => _completedQuest;

    /// <summary>The items to explain, the best one first.</summary>
    public IReadOnlyList<ItemReference> ItemPriorities => _itemPriorities;
}

/// <summary>Shows on the cards beside the board that a tap on an item explains it.</summary>
public sealed class ItemInfoPopupTutorialScript : Lesson<ItemInfoPopupTutorialConfig>
{
    private const string STEP_1 = "Step1";

    // Seconds in which the player sees the board, and then only the item.
    private const float Look = 1;
    private const float Light = 0.5f;

    /// <summary>
    /// An anchor name, not an item. It is set by CanRun, and set back to null there when no quest
    /// has a goal.
    /// </summary>
    private string? _goal;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    protected override bool CanRun()
    {
        // The board is checked before the goal is sought, since FindGoal needs the anchors of the
        // cards.
        if (!QuestManager.IsQuestConcluded(Config.CompletedQuest) || !MergeContext.IsBoardOpen)
        {
            return false;
        }

        // The query is lazy, so it stops at the first quest with a goal. Quests without a task are
        // dropped by OfType.
        _goal = QuestManager.Quests.Select(quest => quest.Task).OfType<IQuestTaskModel>().Select(FindGoal).FirstOrDefault(goal => goal is not null);
        return _goal is not null;
    }

    protected override string GetStepAnalyticsId(string stepId) => "hard_16_01";

    protected override IEnumerable<TutorialStepData> GetSteps() => [(PointAtGoal, STEP_1)];

    [EventHandler(MergeScreenEvent.SHOWN)]
    [EventHandler(MergeScreenEvent.QUESTS_READY)]
    private void OnMergeScreenShown() => Trigger();

    /// <summary>What the quest's card shows and the player has still to make: the anchor of the best such item.</summary>
    private string? FindGoal(IQuestTaskModel task)
    {
        // An item counts only if its card view has an anchor at this moment, since the light has
        // to point at something.
        var goals = QuestManager.GetNeededItems(task).Where(IsToBeMade).Select(pack => pack.Reference)
            .Where(item => AnchorManager.HasAnchor(MergeQuestGoalItemView.AnchorOf(task.Reference, item))).ToList();
        // With the priorities A, B and the goals C, B, this gives B; with C alone, no priority
        // fits and C itself is taken.
        var goal = Config.ItemPriorities.FirstOrDefault(goals.Contains) ?? goals.FirstOrDefault();
        return goal is null ? null : MergeQuestGoalItemView.AnchorOf(task.Reference, goal);
    }

    /// <summary>
    /// Items of level 1 are left out, as are those the player has enough of: with 3 wanted, 2 in
    /// hand still counts, 3 doesn't.
    /// </summary>
    private bool IsToBeMade(ConsumablePack pack) =>
        MergeContext.Config.MergeBoard.GetItemLevel(pack.Reference) > 1 && ItemManager.Get<ConsumablePack>(pack.Reference).Amount < pack.Amount;

    private async Flow PointAtGoal()
    {
        await Awaiter.DelayWithLock(Look, TutorialLockManager.AllFlags, EndToken);
        // The order matters: the list is scrolled and held before the light is placed, and on the
        // way out the light goes first and the list is freed last.
        using (HoldGoalInSight())
        using (await Spotlight.Show(this, _goal!, _goal!, rotation: 180, EndToken, delay: Light))
        {
            // The second condition ends the wait if the card goes away, as no tap on it could then
            // open the popup.
            await Flow.WaitUntil(() => WindowManager.IsShowInitiated(nameof(ItemInfoPopup)) || !AnchorManager.HasAnchor(_goal), EndToken);
        }

        // Null when the wait ended without a popup; the lesson then ends with no second event.
        if (WindowManager.GetLifecycle<ItemInfoPopupModel>() is { } window)
        {
            TrackStep("hard_16_02");
            // The view is fetched only after the window has been shown, and its hint is then moved
            // to the close button.
            await window.ShowCompletion;
            WindowManager.Get<ItemInfoPopup>(window)?.OverrideHintAnchor(ItemInfoPopup.CLOSE_BUTTON_ANCHOR);
        }
    }

    /// <summary>Its card may lie below the window's edge.</summary>
    private Disposable HoldGoalInSight()
    {
        // The list must be there, as its anchor is used without a check; a missing goal is only
        // not scrolled to.
        var cards = ((Component)AnchorManager.GetAnchor("QuestsBlockScroll")!).SceneObject.Get<ScrollView>()!;
        if (AnchorManager.GetAnchor(_goal!) is IAnchorTransform goal)
        {
            // The scroll isn't awaited, so the list is disabled right after it has been started.
            cards.ScrollToCenter((RectTransform)goal.GetTransform()).SafeForget();
        }

        cards.IsEnabled = false;
        return new Disposable(() => cards.IsEnabled = true);
    }
}
