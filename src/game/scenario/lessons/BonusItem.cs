using Core.Localization;
using Game.HardHints;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.Tutorial;

namespace Game.Tutorial.Scripts;

public sealed class BonusItemTutorialConfig : TutorialScriptConfig
{
    [LocalizationKey]
    private readonly string _hintKey = "";

    public override Type ScriptType => typeof(BonusItemTutorialScript);

    public string HintKey => _hintKey;
}

/// <summary>Says what to do with the first bonus item that the player gets on the board.</summary>
public sealed class BonusItemTutorialScript : Lesson<BonusItemTutorialConfig>
{
    private const string STEP_1 = "Step1";
    private const string STEP_2 = "Step2";

    private readonly FlowSource<MergeItemRecord> _bonusItem = new();

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private IHardHintsManager HardHintsManager { get; set; } = null!;

    public override bool IsWatching => true;

    protected override bool CanRun() => true;

    /// <summary>Who has seen the bubble before the game was closed doesn't need it again.</summary>
    protected override void OnTrigger()
    {
        if (CurrentStep == STEP_2)
        {
            Complete();
        }
    }

    protected override IEnumerable<TutorialStepData> GetSteps() => [(WaitForBonusItem, STEP_1), (PointAtBonusItem, STEP_2)];

    [EventHandler(LocationEvent.ENTERED)]
    private void OnEntered() => Trigger();

    [EventHandler(MergeItemEvent.ADDED_TO_FIELD)]
    private void OnItemAdded(MergeItemRecord item)
    {
        if (MergeContext.IsBoardOpen && !HardHintsManager.IsShowing && MergeContext.Config.MergeBoard.IsBonusItem(item.Reference))
        {
            _bonusItem.TrySetResult(item);
        }
    }

    private Flow WaitForBonusItem() => _bonusItem.Flow.AttachToken(EndToken);

    /// <summary>The bubble stays when the lesson is over, until the player uses a bonus item or turns to something else.</summary>
    private async Flow PointAtBonusItem()
    {
        using var quiet = TutorialLockManager.CreateLock(TutorialLockFlags.MergeHints);
        var cell = MergeBoardManager.GetItemCell(await _bonusItem.Flow)!;
        await HardHintsManager.ShowHintAsync(new MergeBoardItemHint(cell, Config.HintKey), new BonusItemConsumedTrigger());
    }
}
