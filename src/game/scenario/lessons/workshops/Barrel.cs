/*
 * Leads the player from the open board to the map, into a workshop's window, and through
 * beginning, ending and taking one craft. The event handlers call Trigger, and CanRun says whether
 * the lesson may begin. The steps rely on the waiting and pointing in WorkshopLesson, which reads
 * Workshop and HasIngredients from here.
 */
using Core.Items;
using Core.UI.Components;
using Engine.Assets;
using Game.Crafting.Configs;
using Game.Crafting.UI;
using Game.Expedition.Advisor;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Kovra;
using Game.Location;
using Game.Quests;
using Game.Requirements;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

public sealed class LootboxProductionTutorialConfig : TutorialScriptConfig
{
    /// <summary>The blueprint of the workshop.</summary>
    [field: Needed]
    public EntityConfig WorkshopEntity { get; init; } = null!;

    /// <summary>
    /// Must be the last recipe of the workshop's CraftStation, or BarrelsAreOfferedFirst fails the
    /// content: Press chooses the window's first offer before it shows the hand.
    /// </summary>
    [field: Needed]
    public CraftRecipe DesiredRecipe { get; init; } = null!;

    /// <summary>All must hold when the lesson begins.</summary>
    public IReadOnlyList<IRequirement> Requirements { get; init; } = [];

    public override Type ScriptType => typeof(LootboxProductionTutorialScript);
}

/// <summary>
/// As soon as the board holds all that a barrel costs, leads the player to the workshop that makes it, and through the work.
/// </summary>
public sealed class LootboxProductionTutorialScript : WorkshopLesson<LootboxProductionTutorialConfig, LootboxBuildingPopupModel>
{
    private const string CloseButton = "ProductionBuilding_Close";

    // Seconds in which most players close the window by themselves.
    private const float Patience = 3;

    [Inject]
    private WayToMap WayToMap { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    protected override IEntity? Workshop => Context.Model!.Map!.Entities.FirstOrDefault(entity => entity.EntityConfig == Config.WorkshopEntity);

    /// <summary>
    /// With negate set, the cost is checked as something to be taken away; CanTake in the base
    /// class passes false to ask whether a product fits.
    /// </summary>
    protected override bool HasIngredients => ItemManager.Check(Config.DesiredRecipe.Cost, negate: true);

    /// <summary>
    /// Once a step is recorded, the other conditions are passed over. They describe the beginning
    /// only: Step0 leads away from the board, so IsBoardOpen need not hold later.
    /// </summary>
    protected override bool CanRun() => !string.IsNullOrEmpty(CurrentStep)
        || (MergeContext.IsBoardOpen && Workshop is not null && RequirementChecker.Check(Config.Requirements) && HasIngredients);

    protected override IEnumerable<TutorialStepData> GetSteps() =>
    [
        (() => WayToMap.Show(this, EndToken), "Step0"),
        (FindWorkshop, "Step1"),
        (() => BeginWork("", "hard_23_02"), "Step2"),
        (() => Press(FreeButton, () => !IsWorking, "hard_24_01", "hard_24_02"), "Step3"),
        (TakeBarrel, "Step4"),
    ];

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(MergeScreenEvent.SHOWN)]
    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    private void OnProgress() => Trigger();

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChanged(ItemReference item)
    {
        // An item outside the recipe's cost can't change HasIngredients, so it causes no Trigger.
        if (Config.DesiredRecipe.Cost.Any(pack => pack.Reference.Equals(item)))
        {
            Trigger();
        }
    }

    private async Flow FindWorkshop()
    {
        await Visit();
        // Reported when Visit returns, even if it had nothing to show because the window was open
        // or the work begun.
        TrackStep("hard_23_01");
    }

    private async Flow TakeBarrel()
    {
        await Take("hard_24_03", "hard_24_06");
        // Begun before the delay, so that the same wait serves both the race and the hand below.
        var closed = Awaiter.WaitWindowClose<LootboxBuildingPopupModel>(EndToken);
        await Flow.WhenAny(closed, Flow.Delay(Patience, EndToken));
        if (AnchorManager.HasAnchor(CloseButton))
        {
            using var hand = AdvisorController.HoldMarker(new TutorialUiHandModel(this, CloseButton, rotation: 0, hard: true));
            await closed;
        }
    }
}
