/*
 * Teaches storages on the merge board with two bubbles, one on what a storage is and one on how to
 * use it. A prepared hint of type StoreTap supplies the item and triggers the lesson, and CanRun
 * says whether it may begin. Both steps find their cell through that one item, so the hint has to
 * come before them. Taking something out of a storage completes a lasting signal: it ends the
 * second step, or skips it if it came earlier.
 */
using Core.Localization;
using Core.UI.Components.Window;
using Engine.Input;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Merge.Tutorial;
using Game.Merge.UI;
using Game.Scenario;
using Game.Tutorial.Utils;
using Game.UI;

namespace Game.Tutorial.Scripts;

public sealed class MergeStorageTutorialConfig : TutorialScriptConfig
{
    [LocalizationKey]
    private readonly string _tutorStorageDesc1 = "";
    [LocalizationKey]
    private readonly string _tutorStorageDesc2 = "";

    public override Type ScriptType => typeof(MergeStorageTutorialScript);

    /// <summary>What a storage is.</summary>
    public string TutorStorageDesc1 => _tutorStorageDesc1;

    /// <summary>How it is used.</summary>
    public string TutorStorageDesc2 => _tutorStorageDesc2;
}

/// <summary>Explains storages when the board first suggests one, unless another lesson has begun.</summary>
public sealed class MergeStorageTutorialScript : Lesson<MergeStorageTutorialConfig>
{
    private const string STEP_1 = "Step1";
    private const string STEP_2 = "Step2";

    // Seconds.
    private const float Reading = 5;

    private readonly FlowSource _extraction = new();

    /// <summary>
    /// Set only when a hint arrives and kept only in memory, so after a restart a new hint must
    /// come before a step can use it.
    /// </summary>
    private MergeItemRecord _storageItem = null!;

    [Inject]
    private MergeBoardManager MergeBoardManager { get; set; } = null!;

    [Inject]
    private ScenarioManager ScenarioManager { get; set; } = null!;

    [Inject]
    private BoardBubble Bubble { get; set; } = null!;

    /// <summary>
    /// Looked up at each use, so it follows an item that has moved. The item must still lie on the
    /// board.
    /// </summary>
    private MergeBoardCell StorageCell => MergeBoardManager.GetItemCell(_storageItem)!;

    protected override bool CanRun()
    {
        // Its own record is there if the game ended in the middle of it.
        var own = Record;
        // Without a record of its own, `own` is null and the list has to be empty; otherwise that
        // record must be the only one in it.
        return TutorialProfile.ScriptsRecord.Records.All(record => record == own)
            && !ScenarioManager.IsRunning && !WindowManager.HasActive && MergeContext.IsBoardOpen;
    }

    protected override string GetStepAnalyticsId(string stepId) => stepId == STEP_1 ? "hard_storage_01" : "hard_storage_02";

    protected override IEnumerable<TutorialStepData> GetSteps() => [(TellWhatItIs, STEP_1, true), (ShowHowToUseIt, STEP_2, true)];

    [EventHandler(MergeHintEvent.HINT_PREPARED)]
    private void OnHintPrepared(MergeHintData hintData)
    {
        if (hintData.Type == MergeHintType.StoreTap)
        {
            // Must precede the trigger, since the steps reach the cell through this field.
            _storageItem = hintData.ItemA!;
            Trigger();
        }
    }

    [EventHandler(MergeItemEvent.EXTRACTED_FROM_STORAGE)]
    private void OnItemExtracted()
    {
        _extraction.TrySetResult();
        if (!IsRunning)
        {
            // Whoever has found it out needs no lesson.
            Complete();
        }
    }

    /// <summary>A tap anywhere leads on, and does what it always does.</summary>
    private async Flow TellWhatItIs()
    {
        // Held until the method returns, so it also covers the wait for the finger to lift.
        using var others = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~(TutorialLockFlags.UI | TutorialLockFlags.Merge));
        MergeBoardManager.SelectCell(StorageCell);
        var hint = new MergeBoardItemHint(StorageCell, Config.TutorStorageDesc1, HintArrowLook.None);
        // Ends at a tap or after 5 seconds, but also when the board closes or a window opens. The
        // result is dropped, so the next step checks the board itself.
        await Bubble.Show(hint, Flow.WhenAny(TutorialAwaiter.WaitAnyTap(EndToken), Flow.Delay(Reading, EndToken)), EndToken);
        await Flow.NextFrame(EndToken);

        // Nothing else may come between the two steps, however long the finger rests.
        await Flow.WaitUntil(() => InputState.Current.Touches.Count == 0, EndToken);
    }

    private async Flow ShowHowToUseIt()
    {
        if (!MergeContext.IsBoardOpen || _extraction.Flow.IsCompleted)
        {
            return;
        }

        MergeBoardManager.SelectCell(StorageCell);
        await Flow.NextFrame(EndToken);
        using var frame = HighlightUtil.HighlightMergeSelectionFrame();
        var hint = new MergeBoardItemHint(StorageCell, Config.TutorStorageDesc2, HintArrowLook.FingerTap);
        // Returns without an extraction, too, if the player leaves the board or a window opens.
        await Bubble.Show(hint, _extraction.Flow, EndToken);
    }
}
