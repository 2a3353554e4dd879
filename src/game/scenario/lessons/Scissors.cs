/*
 * Runs a lesson in three steps: it adds one pair of scissors to the player's items, shows how to
 * bring them onto the board, and then how to drag them onto something to cut. The steps share
 * three fields. OnItemAdded records the scissors that reach the board and completes _taken, which
 * ends the second step and lets the third begin its work. FindTarget keeps its choice in _target,
 * so that the hand doesn't jump between items while the first choice still holds.
 */
using Core.Items;
using Core.Localization;
using Core.UI.Components.Window;
using Game.Boosters;
using Game.Expedition.Advisor;
using Game.Kovra;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.Tutorial;
using Game.Merge.UI;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

public sealed class BoosterScissorsTutorialConfig : TutorialScriptConfig
{
    [LocalizationKey]
    private readonly string _step1HintKey = "";
    [LocalizationKey]
    private readonly string _step2HintKey = "";

    public override Type ScriptType => typeof(BoosterScissorsTutorialScript);

    /// <summary>What scissors do.</summary>
    public string Step1HintKey => _step1HintKey;

    /// <summary>How they are used.</summary>
    public string Step2HintKey => _step2HintKey;
}

/// <summary>
/// Gives who has scissors one more to try, as soon as the board has something to cut that nobody needs. Who breaks off
/// isn't asked again.
/// </summary>
public sealed class BoosterScissorsTutorialScript : Lesson<BoosterScissorsTutorialConfig>
{
    private const string STEP_0 = "Step0";
    private const string STEP_1 = "Step1";
    private const string STEP_2 = "Step2";
    private const float HandRotation = 45;

    /// <summary>
    /// Written by FindTarget, also when CanRun calls it. The choice goes by the number to spare,
    /// then by the lower level, as the level is negated: 2 to spare at level 3 beats 1 at level 2,
    /// but with equal numbers level 2 beats level 4.
    /// </summary>
    private MergeItemRecord? _target;
    /// <summary>
    /// The latest scissors to reach the board, whichever step is current.
    /// </summary>
    private MergeItemRecord? _scissors;
    /// <summary>
    /// Null until the second step begins.
    /// </summary>
    private FlowSource? _taken;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private BoostersConfig BoostersConfig { get; set; } = null!;

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private MergeQuestHintManager QuestHintManager { get; set; } = null!;

    [Inject]
    private BoardBubble Bubble { get; set; } = null!;

    private ItemReference BoosterItem => BoostersConfig.GetConfig(BoosterType.Scissors).Item;

    /// <summary>
    /// False while _taken is null, pending or cancelled, so the third step does nothing unless
    /// scissors came onto the board during the second.
    /// </summary>
    private bool HasTaken => _taken?.Flow.Status == FlowStatus.Succeeded;

    protected override void OnTrigger()
    {
        // A lesson with a current step is completed rather than taken up again, which also keeps
        // GiveScissors from giving another pair.
        if (!string.IsNullOrEmpty(CurrentStep))
        {
            Complete();
        }
    }

    /// <summary>
    /// The player must own scissors already, and an empty cell is asked for because the second step
    /// waits for them to come onto the board. FindTarget comes last, so _target is only chosen when
    /// the rest holds.
    /// </summary>
    protected override bool CanRun() =>
        MergeContext.IsBoardOpen
        && !WindowManager.HasActive
        && ItemManager.Get<ConsumablePack>(BoosterItem).Amount > 0
        && MergeBoardManager.HasEmptyCell
        && FindTarget() is not null;

    protected override string GetStepAnalyticsId(string stepId) => stepId switch
    {
        STEP_1 => "hard_scissors_01",
        STEP_2 when HasTaken => "hard_scissors_02",
        _ => "",
    };

    protected override IEnumerable<TutorialStepData> GetSteps() =>
        [(GiveScissors, STEP_0), (ShowHowToTakeThem, STEP_1), (ShowHowToCut, STEP_2)];

    /// <summary>
    /// A removed window counts too, since CanRun refuses while one is active. The trigger is put
    /// off to the next frame instead of running inside the event.
    /// </summary>
    [EventHandler(MergeScreenEvent.SHOWN)]
    [EventHandler(ItemEvent.CHANGE)]
    [EventHandler(MergeItemEvent.MOVED_TO_INVENTORY)]
    [EventHandler(WindowEvent.REMOVED)]
    private void OnBoardChanged() => TriggerNextFrame().SafeForget();

    [EventHandler(MergeItemEvent.ADDED_TO_FIELD)]
    private void OnItemAdded(MergeItemRecord item)
    {
        if (item.Reference.Equals(BoosterItem))
        {
            _scissors = item;
            // Does nothing before the second step has begun, and a further pair of scissors can't
            // complete the flow twice.
            _taken?.TrySetResult();
        }
    }

    private Flow GiveScissors()
    {
        ItemManager.Apply(new Transaction(new ConsumablePack(BoosterItem, 1), "tutorial"));
        return Flow.Completed;
    }

    private async Flow ShowHowToTakeThem()
    {
        // Must exist before the bubble is shown, or OnItemAdded would have nothing to complete.
        _taken = new FlowSource();
        await Bubble.Show(new MergeBoardUseBoosterHint(BoosterItem, Config.Step1HintKey), _taken.Flow, EndToken);
    }

    /// <summary>Whatever the player moves, the hand shows it anew, as long as there are scissors and something to cut.</summary>
    private async Flow ShowHowToCut()
    {
        // Both cells are looked up in each round, as either item may have moved. Once the scissors
        // are gone from the board, FindCell gives null and the step ends.
        while (HasTaken && MergeBoardManager.FindCell(_scissors!) is { } source && FindTarget() is { } target)
        {
            // False from the bubble ends the step even if there is still something to cut.
            if (!await ShowCut(source, MergeBoardManager.FindCell(target)!))
            {
                return;
            }
        }
    }

    private async Flow<bool> ShowCut(MergeBoardCell source, MergeBoardCell target)
    {
        // Remembers what lies in the cells now, for the comparison below.
        var (scissors, item) = (source.Item, target.Item);
        var way = new PlacesOf([source.Transform, target.Transform]);
        using var hand = AdvisorController.HoldMarker(
            new TutorialUIMoveHandModel(this, hard: true, HandRotation, way).SetHandMode(TutorialHandMode.Merge));
        // Either cell changing its item is enough: scissors dragged elsewhere, a target moved
        // away, or a cut.
        var change = Flow.WaitUntil(() => source.Item != scissors || target.Item != item, EndToken);
        return await Bubble.Show(new MergeBoardDragItemHint(source, target, Config.Step2HintKey), change, EndToken);
    }

    /// <summary>Something to cut: the same as before, if it is still there, or what the player has most of and makes most easily.</summary>
    private MergeItemRecord? FindTarget() => _target = _target is not null && CanBeCut(_target)
        ? _target
        : MergeContext.Record.Board.Values.Where(CanBeCut)
            .MaxBy(item => (MergeBoardManager.CountToSpare(item.Reference), -MergeContext.Config.MergeBoard.GetItemLevel(item.Reference)));

    /// <summary>
    /// Also decides whether an earlier target still holds, hence the test for a cell. Items of
    /// level 1, bonus items, those that can't be moved and those hinted for a quest are left alone.
    /// </summary>
    private bool CanBeCut(MergeItemRecord item) =>
        MergeBoardManager.FindCell(item) is not null
        && !MergeContext.Config.MergeBoard.IsBonusItem(item.Reference)
        && MergeContext.Config.MergeBoard.GetItemLevel(item.Reference) > 1
        && MergeBoardManager.CanMoveItem(item)
        && !QuestHintManager.IsItemHinted(item);
}
