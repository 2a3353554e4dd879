/*
 * Has the player tap a finished kiln on the open merge board, once the lesson named in the config
 * is completed. Board, screen and item events call Trigger, CanRun tests the state, and
 * TakeProduct, the one step, hands the deed to GuidedDeed. The kiln is looked up anew at each
 * read, so the conditions follow the board as it is now.
 */
using Core.Items;
using Engine.Assets;
using Game.Kovra;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.Tutorial;
using Game.Tutorial.Utils;
using Game.UI;

namespace Game.Tutorial.Scripts;

public sealed class MergeFactoryTutorial2Config : TutorialScriptConfig
{
    public override Type ScriptType => typeof(MergeFactoryTutorial2Script);

    /// <summary>The lesson that comes before it.</summary>
    [field: Needed]
    public TutorialScriptReference Reference { get; init; } = null!;

    /// <summary>The kiln.</summary>
    [field: Needed]
    public ItemReference FactoryItem { get; init; } = ItemReference.None;
}

/// <summary>Shows how the first thing is taken out of the kiln. From then on, haste costs coins.</summary>
public sealed class MergeFactoryTutorial2Script : Lesson<MergeFactoryTutorial2Config>
{
    private const string HintKey = "ui.tutor.factory.collect.product";

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private GuidedDeed Deed { get; set; } = null!;

    private MergeItemRecord? Kiln => MergeContext.Record.Board.Values.FirstOrDefault(item => item.Reference.Equals(Config.FactoryItem));

    // On a full board nothing can be taken out, and room must be made first.
    private bool CanBeEmptied => Kiln?.GetComponent<FactoryItemComponent>() is { IsFinished: true } && MergeBoardManager.HasEmptyCell;

    /// <summary>
    /// CanBeEmptied also proves that there is a kiln, which TakeProduct relies on when it reads
    /// Kiln without a null check.
    /// </summary>
    protected override bool CanRun() => TutorialProfile.IsCompleted(Config.Reference) && MergeContext.IsBoardOpen && CanBeEmptied;

    protected override IEnumerable<TutorialStepData> GetSteps() => [(TakeProduct, "Step")];

    private async Flow TakeProduct()
    {
        // Added before the wait, so the mark is set even when EndToken cuts the deed short.
        ProfileManager.Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.MergeFactoryTutorial);
        TrackStep("hard_factory_07");
        // Done as soon as CanBeEmptied turns false: when the kiln is no longer finished, but also
        // when the last empty cell is filled or the kiln has left the board.
        await Deed.Ask(Kiln!, MergeInputType.Click, Explain, () => !CanBeEmptied, EndToken);
        TrackStep("hard_factory_08");
    }

    private MergeBoardItemHint Explain()
    {
        var cell = MergeBoardManager.GetItemCell(Kiln!)!;
        MergeBoardManager.SelectCell(cell);
        return new MergeBoardItemHint(cell, HintKey, HintArrowLook.FingerTap);
    }

    [EventHandler(MergeScreenEvent.SHOWN)]
    [EventHandler(MergeFactoryEvent.SPED_UP)]
    [EventHandler(MergeFactoryEvent.READY)]
    [EventHandler(MergeFactoryEvent.CRAFT_COMPLETED)]
    [EventHandler(MergeItemEvent.SELECTED)]
    private void OnMoment() => Trigger();
}
