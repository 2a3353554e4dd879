using Core.Items;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Kovra;
using Game.Quests;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent14TutorialConfig : TutorialScriptConfig
{
    /// <summary>The quest with which the lesson begins.</summary>
    [field: Needed]
    public QuestReference Reference { get; init; } = null!;

    /// <summary>What the player is to have before they leave.</summary>
    [field: Needed]
    public ItemReference ItemReference { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent14TutorialScript);
}

/// <summary>Leads the player off the merge board as soon as they have made what is needed on the map.</summary>
public sealed class FarmContent14TutorialScript : Lesson<FarmContent14TutorialConfig>
{
    private const int Enough = 2;

    [Inject]
    private WayToMap WayToMap { get; set; } = null!;

    /// <summary>Whoever came by without the board needn't be led off it.</summary>
    protected override void OnTrigger()
    {
        if (QuestManager.IsQuestConcluded(Config.Reference))
        {
            Complete();
        }
    }

    protected override bool CanRun() => MergeContext.IsBoardOpen && QuestManager.IsQuestActivated(Config.Reference);

    protected override IEnumerable<TutorialStepData> GetSteps() => [(Step1, "Step1")];

    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    [EventHandler(MergeScreenEvent.SHOWN)]
    private void OnProgress() => Trigger();

    private async Flow Step1()
    {
        TrackStep("hard_11_01");
        await new EnoughMergeItemsWaiter(Config.ItemReference, Enough).Wait(EndToken);

        // The lesson counts as passed already, so this ends with the board instead.
        WayToMap.Show(this, MergeContext.MergeScreen!.DestroyToken, () => TrackStep("hard_11_02")).SafeForget();
    }
}
