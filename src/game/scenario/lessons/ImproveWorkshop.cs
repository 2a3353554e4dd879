/*
 * Runs a lesson in two steps that only points: an arrow over a workshop on the map, then a hand at
 * the upgrade button in its window. It creates no locks, so both steps watch what the player does
 * and show or drop their marker accordingly. CanBeImproved is the one rule behind the choice of
 * the target and the test of the open window. Profile, quest, entity, item and location events
 * call Trigger, and CanRun asks whether there is a target at all.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Game.Buildings.Components;
using Game.Buildings.UI;
using Game.Crafting.UI;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Location;
using Game.Profile.Events;
using Game.Quests;
using Game.Requirements;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

public sealed class UpgradeBuildingSoftTutorialScriptConfig : TutorialScriptConfig
{
    public override Type ScriptType => typeof(UpgradeBuildingSoftTutorialScript);
}

/// <summary>
/// Points at a workshop that the player could improve, and at the button for it in its window. It keeps nobody from doing
/// anything else.
/// </summary>
public sealed class UpgradeBuildingSoftTutorialScript : Lesson<UpgradeBuildingSoftTutorialScriptConfig>
{
    /// <summary>
    /// The same anchor serves to tell whether the button is there and to place the hand.
    /// </summary>
    private const string Button = "BuildingUpgradeButton";
    private const float Interval = 0.2f;

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private TutorialLocationController TutorialLocationController { get; set; } = null!;

    /// <summary>
    /// Searches the map at each read and takes the first match, so the answer may change between
    /// two reads when items are spent or entities change. Null when nothing can be improved.
    /// </summary>
    private IEntity? Target => Context.Model!.Map!.Entities.FirstOrDefault(entity => CanBeImproved(entity.EntityConfig));

    /// <summary>Whether the player sees the map, and no other lesson wants something of them there.</summary>
    private bool IsMapFree =>
        !MergeContext.IsBoardOpen && !WindowManager.HasActive && TutorialLockManager.Locks == TutorialLockFlags.None;

    /// <summary>Whether the player is in a workshop that they could improve.</summary>
    private bool IsInTarget => WindowManager.GetLifecycle<BaseWorkshopBuildingModel>() is { } workshop && CanBeImproved(workshop.EntityConfig);

    /// <summary>
    /// The workshop is tested too, so a button with this anchor in the window of a workshop that
    /// can't be improved now gets no hand.
    /// </summary>
    private bool IsButtonThere => IsInTarget && AnchorManager.HasAnchor(Button);

    private bool IsImproving => WindowManager.IsActive<UpgradeBuildingWindowModel>();

    public override bool IsWatching => true;

    /// <summary>
    /// Where the player is doesn't matter here, since the first step waits for the map to be free.
    /// </summary>
    protected override bool CanRun() => Target is not null;

    protected override IEnumerable<TutorialStepData> GetSteps() => [(FindWorkshop, "Step1"), (FindButton, "Step2")];

    protected override string GetStepAnalyticsId(string stepId) => stepId switch
    {
        "Step1" => "soft_building_upgrade_01",
        "Step2" => "soft_building_upgrade_02",
        _ => "",
    };

    /// <summary>The camera goes there only once, since the player may have other plans. The arrow stays.</summary>
    private async Flow FindWorkshop()
    {
        // Holds the last target the camera went to. Coming back to the same one moves nothing; if
        // the target changes from A to B and back to A, the camera moves each time.
        IEntity? seen = null;
        // Skipped altogether when the player is already in such a workshop. Opening another window
        // only drops the arrow, and the loop then waits for a free map again.
        while (!IsInTarget)
        {
            await Awaiter.WaitFor(() => IsMapFree && Target is not null, EndToken, Interval);
            // Kept for the whole round, so that the arrow and the wait below compare with the same
            // entity.
            var target = Target!;
            if (target != seen)
            {
                await TutorialLocationController.ScrollToEntity(target, EndToken);
                seen = target;
            }

            using (AdvisorController.HoldMarker(new MapArrowModel(target, target.GetPivot(PivotType.Top), duration: 0, hard: true, rotation: 0)))
            {
                // Opening the board or a window, a lock by another lesson, or a different target
                // ends the wait and so takes the arrow away.
                await Awaiter.WaitFor(() => !IsMapFree || Target != target, EndToken);
            }
        }
    }

    private async Flow FindButton()
    {
        // Closing the workshop takes the hand away without ending the step: the next round waits
        // until the button is there again. Only the upgrade window ends the loop.
        do
        {
            await Awaiter.WaitFor(() => IsButtonThere, EndToken);
            using (AdvisorController.HoldMarker(new TutorialUiHandModel(this, Button, rotation: 180, hard: true)))
            {
                // The second condition is needed because the button's anchor may still be there
                // while the upgrade window is active.
                await Flow.WaitUntil(() => !IsButtonThere || IsImproving, EndToken);
            }
        }
        while (!IsImproving);
    }

    /// <summary>
    /// The first four components and the cost are musts. The two requirement components are
    /// optional: an entity without them passes, one with them must meet what they list.
    /// </summary>
    private bool CanBeImproved(EntityConfig kind) =>
        kind.HasComponent<CraftStation>()
        && kind.HasComponent<BuildingInfo>()
        && kind.HasComponent<Upgradable>()
        && kind.TryGetComponent<InteractionCost>(out var cost)
        && ItemManager.Check(cost.Packs, negate: true)
        && (!kind.TryGetComponent<UpgradeRequirement>(out var upgrade) || RequirementChecker.Check(upgrade.Requirements))
        && (!kind.TryGetComponent<InteractionRequirement>(out var interaction) || RequirementChecker.Check(interaction.Requirements));

    /// <summary>
    /// These events touch what CanBeImproved depends on: entities on the map, items for the cost,
    /// and level or quests for requirements.
    /// </summary>
    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(EntityEvent.CREATED)]
    [EventHandler(ItemEvent.CHANGE)]
    private void OnMoment() => Trigger();
}
