using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.MergeHints;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Scripts.Waiters.MergeScreen;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent12TutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson before this one.</summary>
    [field: Needed]
    public TutorialScriptReference Reference { get; init; } = null!;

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
/// Leads the player onto the merge board and through its moves: a merge, one with what lies in a net, two taps on a storage,
/// another merge. A quest's card leads back to the map.
/// </summary>
public sealed class FarmContent12TutorialScript : TutorialScript<FarmContent12TutorialConfig>
{
    private const string Card = "M_001ML_Quest01_Center";
    private const float Moment = 0.1f;
    private const float Flight = 0.5f;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [Inject]
    private MergeBoardManager BoardManager { get; set; } = null!;

    [Inject]
    private MergeBoardHintManager HintManager { get; set; } = null!;

    [Inject]
    private MergeTutorialInputLocker TutorialInputLocker { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private TutorialAwaiter Awaiter { get; set; } = null!;

    [Inject]
    private WayToBoard WayToBoard { get; set; } = null!;

    [Inject]
    private GuidedMerge GuidedMerge { get; set; } = null!;

    protected override bool CanRun() => TutorialProfile.IsCompleted(Config.Reference);

    protected override IEnumerable<TutorialStepData> GetSteps() =>
    [
        (OpenBoard, "Step1"),
        (() => Merge(Config.Step22ItemToMerge, Config.Step22ItemMergeResult, "hard_03"), "Step2"),
        (MergeWithNet, "Step3"),
        (() => TakeOutOfStorage("hard_05"), "Step4"),
        (() => TakeOutOfStorage("hard_06"), "Step5"),
        (() => Merge(Config.Step26ItemToMerge, Config.Step26ItemMergeResult, "hard_07"), "Step6"),
        (LeaveByCard, "Step7"),
    ];

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(TutorialEvent.COMPLETED)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnProgress() => Trigger();

    private async Flow OpenBoard()
    {
        TrackStep("hard_02_01");
        await WayToBoard.Show(this, EndToken);
        TrackStep("hard_02_02");
    }

    private async Flow MergeWithNet()
    {
        await WayToBoard.Show(this, EndToken);
        if (BoardManager.GetMergePairPositions(Config.Step23ItemToMerge, withLocker: true) is not null)
        {
            await Merge(Config.Step23ItemToMerge, Config.Step23ItemMergeResult, "hard_04", withLocker: true);
        }
    }

    private async Flow Merge(ItemReference item, ItemReference result, string analyticsId, bool withLocker = false)
    {
        await WayToBoard.Show(this, EndToken);
        TrackStep(analyticsId + "_01");
        for (var isMade = false; !isMade;)
        {
            await WayToBoard.Show(this, EndToken);
            using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags);
            using var merge = GuidedMerge.Show(this, item, withLocker);
            isMade = merge is null || await IsOnBoard(result);
        }

        TrackStep(analyticsId + "_02");
    }

    private async Flow TakeOutOfStorage(string analyticsId)
    {
        do
        {
            await WayToBoard.Show(this, EndToken);
        }
        while (CanTakeOut() && !await TakeOneOut(analyticsId));
    }

    private async Flow<bool> TakeOneOut(string analyticsId)
    {
        using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~TutorialLockFlags.MergeHints);
        TrackStep(analyticsId + "_01");

        // Who could drag it could also put it away.
        TutorialInputLocker.AddExclude(Config.Step24Storage, MergeInputType.Click);
        BoardManager.ActivateTapHint(Config.Step24Storage);
        var isOut = await IsOnBoard(Config.Step24ItemFromStorage);
        HintManager.SetTutorialHint(null);
        TutorialInputLocker.RemoveExclude(Config.Step24Storage);
        if (isOut)
        {
            TrackStep(analyticsId + "_02");
            await Flow.Delay(Flight, EndToken);
        }

        return isOut;
    }

    /// <summary>Waits until such an item comes onto the board. False if the board is closed before.</summary>
    private async Flow<bool> IsOnBoard(ItemReference item)
    {
        var arrival = new MergeItemCreatedWaiter(item).Wait(EndToken);
        await Flow.WaitUntil(() => arrival.IsCompleted || !Context.IsBoardOpen, EndToken);
        return arrival.IsCompleted;
    }

    private bool CanTakeOut() => BoardManager.HasEmptyCell && Context.Record.Board.Values.Any(item =>
        item.Reference.Equals(Config.Step24Storage) && item.GetComponent<StorageItemComponent>() is { Amount: > 0 });

    private async Flow LeaveByCard()
    {
        await WayToBoard.Show(this, EndToken);
        using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~(TutorialLockFlags.UI | TutorialLockFlags.BackButton));

        // The buttons work again, also the one that throws away what is selected.
        BoardManager.ClearSelection();
        await Flow.WhenAny(new MergeQuestListWaiter().Wait(EndToken), Flow.WaitUntil(() => !Context.IsBoardOpen, EndToken));
        await Flow.Delay(Moment, EndToken);
        if (!AnchorManager.HasAnchor(Card))
        {
            return;
        }

        TrackStep("hard_08_01");
        using (AdvisorController.HoldMarker(new TutorialUiHandModel(this, Card, rotation: 0, hard: true)))
        {
            await Flow.WaitUntil(() => !Context.IsBoardOpen, EndToken);
            TrackStep("hard_08_02");
        }

        await Awaiter.DelayWithLock(Moment, TutorialLockFlags.UI, EndToken);
        TrackStep("hard_09_01");
    }
}
