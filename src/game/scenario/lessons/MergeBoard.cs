using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Merge.MergeHints;
using Game.Merge.UI;
using Game.Quests;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Scripts.Waiters.MergeScreen;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent12TutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson before this one.</summary>
    [field: Needed]
    public TutorialScriptReference Reference { get; init; } = null!;

    /// <summary>What the player makes it all for. Whoever has all that it wants needs no lesson.</summary>
    [field: Needed]
    public QuestReference Quest { get; init; } = null!;

    /// <summary>The first merge.</summary>
    [field: Needed]
    public ItemReference Step22ItemToMerge { get; init; } = null!;

    [field: Needed]
    public ItemReference Step22ItemMergeResult { get; init; } = null!;

    /// <summary>The merge with what lies in a net.</summary>
    [field: Needed]
    public ItemReference Step23ItemToMerge { get; init; } = null!;

    [field: Needed]
    public ItemReference Step23ItemMergeResult { get; init; } = null!;

    /// <summary>What is tapped, twice.</summary>
    [field: Needed]
    public ItemReference Step24Storage { get; init; } = null!;

    [field: Needed]
    public ItemReference Step24ItemFromStorage { get; init; } = null!;

    /// <summary>The last merge.</summary>
    [field: Needed]
    public ItemReference Step26ItemToMerge { get; init; } = null!;

    [field: Needed]
    public ItemReference Step26ItemMergeResult { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent12TutorialScript);
}

/// <summary>
/// Leads the player onto the merge board and through its moves: a merge, two taps on a storage, another merge, one with what lies in
/// a net. A quest's card leads back to the map, as soon as there is all that it wants.
/// </summary>
public sealed class FarmContent12TutorialScript : Lesson<FarmContent12TutorialConfig>
{
    private const float Moment = 0.1f;
    private const float Flight = 0.5f;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker TutorialInputLocker { get; set; } = null!;

    [Inject]
    private WayToBoard WayToBoard { get; set; } = null!;

    [Inject]
    private GuidedMerge GuidedMerge { get; set; } = null!;

    private string Card => Config.Quest.AssetName + MergeQuestWidget.AnchorPrefixCenter;

    /// <summary>Whether the player has all that the quest wants, or has given it already.</summary>
    private bool HasAll => QuestManager.IsQuestCompleted(Config.Quest)
        || (QuestManager.GetQuest(Config.Quest)?.Task is { } task
            && ItemManager.Check(QuestManager.GetNeededItems(task), negate: true));

    private bool CanTakeOut => BoardManager.FindStorageToTap(Config.Step24ItemFromStorage) is not null;

    protected override bool CanRun() => TutorialProfile.IsCompleted(Config.Reference);

    // The net comes last, or it would take the only piece of its kind, for which the quest waits. The keys are older than this order.
    protected override IEnumerable<TutorialStepData> GetSteps() =>
    [
        (OpenBoard, "Step1"),
        (() => Merge(Config.Step22ItemToMerge, Config.Step22ItemMergeResult, "hard_03"), "Step2"),
        (() => TakeOutOfStorage("hard_05"), "Step4"),
        (() => TakeOutOfStorage("hard_06"), "Step5"),
        (MakeOneToSpare, "Step6"),
        (MergeWithNet, "Step3"),
        (LeaveByCard, "Step7"),
    ];

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(TutorialEvent.COMPLETED)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnProgress() => Trigger();

    /// <summary>Leads to the board, unless the player has nothing left to make there.</summary>
    private async Flow<bool> HasWork()
    {
        if (!HasAll)
        {
            await WayToBoard.Show(this, EndToken);
        }

        return !HasAll;
    }

    private async Flow OpenBoard()
    {
        TrackStep("hard_02_01");
        await HasWork();
        TrackStep("hard_02_02");
    }

    /// <summary>The player may have made it by themselves.</summary>
    private async Flow MakeOneToSpare()
    {
        if (await HasWork() && BoardManager.CountToSpare(Config.Step26ItemMergeResult) == 0)
        {
            await Merge(Config.Step26ItemToMerge, Config.Step26ItemMergeResult, "hard_07");
        }
    }

    private async Flow MergeWithNet()
    {
        // Whoever began the lesson when this came earlier has none yet.
        await MakeOneToSpare();
        if (BoardManager.CountToSpare(Config.Step23ItemToMerge) > 0
            && BoardManager.GetMergePairPositions(Config.Step23ItemToMerge, withLocker: true) is not null)
        {
            await Merge(Config.Step23ItemToMerge, Config.Step23ItemMergeResult, "hard_04", withLocker: true);
        }
    }

    private async Flow Merge(ItemReference item, ItemReference result, string analyticsId, bool withLocker = false)
    {
        if (!await HasWork())
        {
            return;
        }

        TrackStep(analyticsId + "_01");
        for (var isMade = false; !isMade && await HasWork();)
        {
            using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags);
            using var merge = GuidedMerge.Show(this, item, withLocker);
            isMade = merge is null || await IsOnBoard(result);
        }

        TrackStep(analyticsId + "_02");
    }

    private async Flow TakeOutOfStorage(string analyticsId)
    {
        while (await HasWork() && CanTakeOut && !await TakeOneOut(analyticsId))
        {
            // The board was closed, and is open again.
        }
    }

    private async Flow<bool> TakeOneOut(string analyticsId)
    {
        using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~TutorialLockFlags.MergeHints);
        TrackStep(analyticsId + "_01");

        // Who could drag it could also put it away. What comes out may be merged at once, and so may what it becomes: what comes out
        // next makes up for it.
        TutorialInputLocker.AddExclude(Config.Step24Storage, MergeInputType.Click);
        using var merges = GuidedMerge.Allow(Config.Step24ItemFromStorage, Config.Step23ItemToMerge);
        BoardManager.ActivateTapHint(Config.Step24Storage);
        var isOut = await IsOnBoard(Config.Step24ItemFromStorage, () => CanTakeOut);
        HintManager.SetTutorialHint(null);
        TutorialInputLocker.RemoveExclude(Config.Step24Storage);
        if (isOut)
        {
            TrackStep(analyticsId + "_02");
            await Flow.Delay(Flight, EndToken);
        }

        return isOut;
    }

    /// <summary>Waits until such an item comes onto the board. False if it isn't needed any more, or can't come.</summary>
    private async Flow<bool> IsOnBoard(ItemReference item, Func<bool>? canCome = null)
    {
        var arrival = new MergeItemCreatedWaiter(item).Wait(EndToken);
        await Awaiter.WaitFor(() => arrival.IsCompleted || !MergeContext.IsBoardOpen || HasAll || canCome?.Invoke() == false, EndToken);
        return arrival.IsCompleted;
    }

    private async Flow LeaveByCard()
    {
        if (!MergeContext.IsBoardOpen && HasAll)
        {
            // After a restart, the player is where the card would lead.
            return;
        }

        await WayToBoard.Show(this, EndToken);
        using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~(TutorialLockFlags.UI | TutorialLockFlags.BackButton));

        // The buttons work again, also the one that throws away what is selected.
        BoardManager.ClearSelection();
        await Flow.WhenAny(new MergeQuestListWaiter().Wait(EndToken), Flow.WaitUntil(() => !MergeContext.IsBoardOpen, EndToken));
        await Flow.Delay(Moment, EndToken);
        if (!AnchorManager.HasAnchor(Card))
        {
            return;
        }

        TrackStep("hard_08_01");
        using (AdvisorController.HoldMarker(new TutorialUiHandModel(this, Card, rotation: 0, hard: true)))
        {
            await Flow.WaitUntil(() => !MergeContext.IsBoardOpen, EndToken);
            TrackStep("hard_08_02");
        }

        await Awaiter.DelayWithLock(Moment, TutorialLockFlags.UI, EndToken);
        TrackStep("hard_09_01");
    }
}
