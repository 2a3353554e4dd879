/*
 * Adds an order, leads the player to the merge board, and has them select the kiln, open and close
 * its info window, and drop in up to two pieces for its first recipe. Quest, level, lesson and
 * location events queue a Trigger, and CanRun tests the conditions. The steps build on each other:
 * ReadInfo waits for the window that OpenInfo had opened, and each Give asks for one piece at
 * most. What is wanted is worked out from the kiln's content each time, so a piece already put in
 * isn't asked for again.
 */
using Core.ActionQueue;
using Core.Items;
using Core.Localization;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.HardHints;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.Tutorial;
using Game.Merge.UI;
using Game.Meta;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Records;
using Game.Profile;
using Game.Profile.Events;
using Game.Quests;
using Game.Tutorial.Utils;
using Game.UI;
using Game.UI.Queue;

namespace Game.Tutorial.Scripts;

public sealed class MergeFactoryTutorialConfig : TutorialScriptConfig
{
    public override Type ScriptType => typeof(MergeFactoryTutorialScript);

    /// <summary>The quest that begins it.</summary>
    [field: Needed]
    public QuestReference QuestReference { get; init; } = null!;

    /// <summary>The lesson that comes before it.</summary>
    [field: Needed]
    public TutorialScriptReference TutorialReference { get; init; } = null!;

    /// <summary>The kiln.</summary>
    [field: Needed]
    public ItemReference FactoryItem { get; init; } = ItemReference.None;

    [field: LocalizationKey]
    public string TutorFactorySelectUnit { get; init; } = "";

    [field: LocalizationKey]
    public string TutorFactoryTapInfo { get; init; } = "";

    /// <summary>
    /// Said in GiveFirst at the tap on a storage as well as at the drop, so it must suit both.
    /// </summary>
    [field: LocalizationKey]
    public string TutorFactoryIngredient1 { get; init; } = "";

    [field: LocalizationKey]
    public string TutorFactoryIngredient2 { get; init; } = "";

    /// <summary>What somebody orders, so that there is a use for what the kiln makes.</summary>
    [field: Needed]
    public IReadOnlyList<ConsumablePack> OrderRequirements { get; init; } = [];

    public IReadOnlyList<ConsumablePack> OrderRewards { get; init; } = [];

    public OrderDifficulty OrderBoardDifficulty { get; init; }
}

/// <summary>Leads to the kiln on the board at home, explains it, and has the player fill it for the first time.</summary>
public sealed class MergeFactoryTutorialScript : Lesson<MergeFactoryTutorialConfig>
{
    /// <summary>
    /// True while the kiln's restriction is still to be removed; FindKiln sets it and
    /// OnRestrictionRemoved clears it.
    /// </summary>
    private bool _isOpening;

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private OrderBoardController OrderBoardController { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private WayToBoard WayToBoard { get; set; } = null!;

    [Inject]
    private GuidedDeed Deed { get; set; } = null!;

    private MergeItemRecord? Kiln => MergeContext.Record.Board.Values.FirstOrDefault(item => item.Reference.Equals(Config.FactoryItem));

    private MergeBoardCell Cell => MergeBoardManager.GetItemCell(Kiln!)!;

    private FactoryItemComponent Oven => Kiln!.GetComponent<FactoryItemComponent>()!;

    /// <summary>The level at which the kiln can be used.</summary>
    private int? UnlockLevel => MergeContext.Config.MergeBoard.GetInitialItemComponents(Config.FactoryItem)?
        .OfType<RestrictedItemComponent>().FirstOrDefault()?.LevelRequired;

    /// <summary>
    /// UnlockLevel is null when the kiln's initial components hold no level restriction, and a
    /// comparison with null is false, so the lesson can't run then. With a required level of 12,
    /// players at 12 or above pass. Kiln is tested because the steps read it without a null check.
    /// </summary>
    protected override bool CanRun() =>
        MergeContext is MetaStateContext
        && QuestManager.IsQuestInitiated(Config.QuestReference)
        && TutorialProfile.IsCompleted(Config.TutorialReference)
        && ProfileManager.Get<PlayerRecord>().Level >= UnlockLevel
        && Kiln is not null;

    protected override IEnumerable<TutorialStepData> GetSteps() =>
    [
        (FindKiln, "Step1", true),
        (OpenInfo, "Step2", true),
        (ReadInfo, "Step3", true),
        (GiveFirst, "Step4", true),
        (GiveSecond, "Step5"),
    ];

    /// <summary>
    /// Step1 and Step5 get an empty id here; their methods report through TrackStep themselves.
    /// </summary>
    protected override string GetStepAnalyticsId(string stepId) => stepId switch
    {
        "Step2" => "hard_factory_02",
        "Step3" => "hard_factory_03",
        "Step4" => "hard_factory_04",
        _ => "",
    };

    private async Flow FindKiln()
    {
        // Must be read before LeadToBoard: the removal may be told on the way there, and the wait
        // below then ends at once. An unrestricted kiln causes no wait either.
        _isOpening = Kiln!.IsRestricted();
        OrderBoardController.AddCustomOrder(
            new OrderRecord(Config.OrderBoardDifficulty, Config.OrderRequirements, Config.OrderRewards, characterPortrait: 0));
        await LeadToBoard();
        TrackStep("hard_factory_01");
        await Flow.WaitUntil(() => !_isOpening, EndToken);
        await AskForTap(
            () => new MergeBoardItemHint(Cell, Config.TutorFactorySelectUnit, HintArrowLook.FingerTap),
            () => MergeBoardManager.SelectedCell == Cell);
    }

    private Flow OpenInfo() => AskForTap(ExplainInfo, WindowManager.IsActive<MergeFactoryInfoPopupModel>);

    private async Flow ReadInfo()
    {
        await Awaiter.WaitWindowClose<MergeFactoryInfoPopupModel>(EndToken);
        MergeBoardManager.ClearSelection();
    }

    /// <summary>
    /// With anything in the kiln already, this step asks for nothing and leaves the rest to
    /// GiveSecond.
    /// </summary>
    private Flow GiveFirst() => Oven.IsEmpty ? Give(Config.TutorFactoryIngredient1) : Flow.Completed;

    private async Flow GiveSecond()
    {
        // The way back is shown only if there is something to do there. With neither a piece nor a
        // storage to be found, Give has nothing to ask for either.
        if (!MergeContext.IsBoardOpen && (FindIngredient() ?? FindStorage()) is not null)
        {
            await LeadToBoard();
        }

        TrackStep("hard_factory_05");
        await Give(Config.TutorFactoryIngredient2);
    }

    private async Flow LeadToBoard()
    {
        // WayToBoard lights up a single button, so open windows must be gone first.
        await Flow.WaitUntil(() => !WindowManager.HasActive, EndToken);
        TrackStep("hard_factory_00");
        await WayToBoard.Show(this, EndToken);
    }

    private Flow AskForTap(Func<IHardHintModel> hint, Func<bool> isDone) => Deed.Ask(Kiln!, MergeInputType.Click, hint, isDone, EndToken);

    private MergeBoardItemTooltipInfoHint ExplainInfo()
    {
        MergeBoardManager.SelectCell(Cell);
        return new MergeBoardItemTooltipInfoHint(Config.TutorFactoryTapInfo);
    }

    private async Flow Give(string text)
    {
        // A storage is found only when no wanted piece can be used on the board. The tap is done
        // when FindStorage gives null: a piece has come out, nothing is wanted any more, or no
        // storage is left.
        if (FindStorage() is { } storage)
        {
            await Deed.Ask(storage, MergeInputType.Click, () => ExplainStorage(storage, text), () => FindStorage() is null, EndToken);
        }

        // Searched afresh, because the tap above may have brought the piece onto the board.
        if (FindIngredient() is { } piece)
        {
            await Deed.AskForDrop(this, piece, Kiln!, text, EndToken);
        }
    }

    private MergeBoardItemHint ExplainStorage(MergeItemRecord storage, string text)
    {
        var cell = MergeBoardManager.GetItemCell(storage)!;
        MergeBoardManager.SelectCell(cell);
        return new MergeBoardItemHint(cell, text, HintArrowLook.FingerTap);
    }

    /// <summary>What the first recipe still wants; nothing when the kiln is at work, or holds something else.</summary>
    private ItemReference? FindWanted()
    {
        var recipe = MergeContext.Config.MergeBoard.GetFactory(Config.FactoryItem)!.Recipes[0];
        var given = Oven.Ingredients;
        // Ingredients has one entry per piece, so entries are counted against the amount. If a
        // recipe takes 2 clay and 1 sand, an empty kiln wants clay, one with 1 clay still wants
        // clay, one with 2 clay wants sand, and a full one nothing. A single piece foreign to the
        // recipe makes the answer null.
        return Oven.IsBusy || !given.All(recipe.Needs)
            ? null
            : recipe.Ingredients.FirstOrDefault(pack => given.Count(pack.Reference.Equals) < pack.Amount)?.Reference;
    }

    /// <summary>Such a piece, a marked one or else the nearest.</summary>
    private MergeItemRecord? FindIngredient()
    {
        var wanted = FindWanted();
        // Tuples compare from the left and false comes before true, so a highlighted piece 3 cells
        // away (false, 9) beats a plain one next to the kiln (true, 1). If nothing is wanted,
        // nothing matches and MinBy gives null.
        return MergeContext.Record.Board.Values.Where(piece => piece.NotLocked() && piece.Reference.Equals(wanted))
            .MinBy(piece => (!MergeBoardManager.IsHighlightItem(piece), (piece.Position - Kiln!.Position).SqrMagnitude));
    }

    /// <summary>What such a piece can be taken out of first, when none lies on the board.</summary>
    private MergeItemRecord? FindStorage() =>
        FindIngredient() is null && FindWanted() is { } wanted ? MergeBoardManager.FindStorageToTap(wanted) : null;

    [EventHandler(MergeEvent.RESTRICTION_REMOVED)]
    private void OnRestrictionRemoved() => _isOpening = false;

    /// <summary>
    /// The start goes through the queue with the priority of windows, and not immediately, so the
    /// lesson takes its turn among them.
    /// </summary>
    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(TutorialEvent.COMPLETED)]
    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    private void OnMoment() =>
        ActionQueue.Execute(ShowWindowActionPriorities.ShowWindowAction, new TutorialQueueAction(Trigger), immediately: false);
}
