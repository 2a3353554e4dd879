/*
 * Runs a lesson in three steps: leave the merge board, tap the building on the map, and give the
 * items in its window. The items come from the building's own InteractionCost, read once in
 * Initialize, and the last step derives its button anchors from them. Quest, screen, location and
 * item events call Trigger, and CanRun then judges by a different rule before the first step than
 * after it. Locks, markers and highlights are held in using scopes, so they go when their step
 * ends, however it ends.
 */
using Core.Common;
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Buildings.Components;
using Game.Buildings.UI;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Kovra;
using Game.Location;
using Game.Meta.Buildings;
using Game.Module.Tutorial.Triggers;
using Game.Quests;
using Game.Requirements;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

public sealed class UpgradeBuildingTutorialConfig : TutorialScriptConfig
{
    public override Type ScriptType => typeof(UpgradeBuildingTutorialScript);

    /// <summary>
    /// Checked only while no step is current; a lesson that is already under way isn't held up by
    /// them.
    /// </summary>
    public IReadOnlyList<IRequirement> Requirements { get; init; } = [];

    /// <summary>The building.</summary>
    [field: Needed]
    public EntityConfig GardenEntity { get; init; } = null!;
}

/// <summary>
/// When the board holds all that a building costs, leads from there to the building, and shows in its window how one thing
/// after the other is given.
/// </summary>
public sealed class UpgradeBuildingTutorialScript : Lesson<UpgradeBuildingTutorialConfig>
{
    /// <summary>
    /// Filled by Initialize. It stays empty when the building has no InteractionCost or no
    /// ConsumablePack in it, and CanRun then doesn't let the lesson begin.
    /// </summary>
    private IReadOnlyList<ConsumablePack> _requiredItems = [];

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private Deliveries Deliveries { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private ExpeditionInputRestrictionController RestrictionController { get; set; } = null!;

    [Inject]
    private TutorialLocationController TutorialLocationController { get; set; } = null!;

    [Inject]
    private WayToMap WayToMap { get; set; } = null!;

    /// <summary>
    /// Looked up anew at each read. It compares config instances, so it is null once the map no
    /// longer has an entity with exactly this config, such as after an upgrade that replaces it.
    /// </summary>
    private IEntity? Building =>
        Context.Model!.Map!.Entities.FirstOrDefault(entity => ReferenceEquals(entity.EntityConfig, Config.GardenEntity));

    private bool IsWindowOpen => WindowManager.IsActive<UpgradeBuildingWindowModel>();

    /// <summary>
    /// Packs of other kinds are dropped, since the window's buttons are found by the reference of a
    /// ConsumablePack.
    /// </summary>
    protected override void Initialize() => _requiredItems = Config.GardenEntity.TryGetComponent<InteractionCost>(out var cost)
        ? [.. cost.Packs.OfType<ConsumablePack>()]
        : [];

    protected override void OnTrigger()
    {
        // The level must be strictly higher within the same type: with the building at level 1, a
        // level 2 on the map completes the lesson, while the building itself doesn't.
        if (Context.Model!.Map!.Entities.Any(IsBetter))
        {
            // Whoever has improved it needs no lesson.
            Complete();
        }
    }

    /// <summary>
    /// The two cases want opposite places. With no current step the board must be open and the cost
    /// there to be paid; with one, the board must be closed and the building payable through
    /// Deliveries. So a player who has left the board can go on from the map, but not while the
    /// board is open again.
    /// </summary>
    protected override bool CanRun() => Building is { } building && (string.IsNullOrEmpty(CurrentStep)
        ? MergeContext.IsBoardOpen
            && RequirementChecker.Check(Config.Requirements)
            && _requiredItems.Count > 0
            && ItemManager.Check(_requiredItems, negate: true)
        : !MergeContext.IsBoardOpen && Deliveries.CanPay(building));

    protected override IEnumerable<TutorialStepData> GetSteps() =>
    [
        (LeaveBoard, "Step0", true),
        (OpenBuilding, "Step1"),
        (GiveItems, "Step2", true),
    ];

    /// <summary>Whether this is what the building becomes. Neither may be there yet.</summary>
    private bool IsBetter(IEntity thing) =>
        thing.EntityConfig.TryGetComponent<IsBuilding>(out var other)
        && Config.GardenEntity.TryGetComponent<IsBuilding>(out var building)
        && other.Type == building.Type
        && thing.EntityConfig.TryGetComponent<BuildingInfo>(out var later)
        && Config.GardenEntity.TryGetComponent<BuildingInfo>(out var now)
        && later.Level > now.Level;

    /// <summary>
    /// The second event is tracked only after WayToMap.Show has come to its end, so the pair shows
    /// who got through.
    /// </summary>
    private async Flow LeaveBoard()
    {
        TrackStep("hard_19_01");
        await WayToMap.Show(this, EndToken);
        TrackStep("hard_19_02");
    }

    private async Flow OpenBuilding()
    {
        // Read once and kept, so that the scroll, the restriction and the arrow concern the same
        // entity. CanRun has made sure that there is one.
        var building = Building!;
        // Locks all but input and the expedition. The restriction below then narrows what is left
        // to this one building, and both are in place before the camera moves.
        using var others = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~(TutorialLockFlags.Input | TutorialLockFlags.Expedition));
        using var restriction = RestrictionController.LeaveOnly(Id, building);
        await TutorialLocationController.ScrollToEntity(building, EndToken);
        using (AdvisorController.HoldMarker(new MapArrowModel(building, building.GetPivot(PivotType.Top), duration: 0, hard: true, rotation: 0)))
        {
            TrackStep("hard_20_01");
            // The arrow goes as soon as the upgrade window is active, since the wait is the last
            // thing in its scope.
            await Flow.WaitUntil(() => IsWindowOpen, EndToken);
        }
    }

    private async Flow GiveItems()
    {
        using var veil = WindowManager.ShowVeil(transparent: true);
        // The anchors are looked up right after this, so the window has to be open first.
        await Awaiter.WaitWindowOpen<UpgradeBuildingWindowModel>(EndToken);
        // A reference with the Guid "abc" gives the anchor "abc_Use", and FindCenters looks for
        // "abc_Use-Center".
        var buttons = _requiredItems.Select(pack => pack.Reference.Guid + "_Use").ToList();
        // The button for the full upgrade is highlighted as well, but the hand doesn't point at
        // it, because it isn't in the list that the loop counts.
        using var lifted = Lift([.. buttons, "UpgradeBuilding_FullUpgrade"]);
        // Goes round once for each change in what is left. With three items the hand gets three
        // places; after one is given, two centers are found, the wait ends and a new hand gets
        // two. No centers, or a closed window, ends the loop.
        while (IsWindowOpen && FindCenters(buttons) is { Count: > 0 } left)
        {
            // The places are those found at the start of this round, so the hand must be made anew
            // when their number changes.
            using (AdvisorController.HoldMarker(new TutorialUIMoveHandModel(this, hard: true, rotation: 180, new PlacesOf(left))))
            {
                await Flow.WaitUntil(() => !IsWindowOpen || FindCenters(buttons).Count != left.Count, EndToken);
            }
        }

        TrackStep("hard_21_02");
    }

    /// <summary>Those of the buttons that are there.</summary>
    private static Disposable Lift(IEnumerable<string> buttons)
    {
        // ToList makes the highlights appear now and keeps their handles. A lazy sequence would
        // highlight nothing here, and the disposal needs these very handles. Anchors that aren't
        // there are left out.
        var lifted = buttons.Where(AnchorManager.HasAnchor).Select(HighlightUtil.HighlightAnchor).ToList();
        return new Disposable(() => lifted.ForEach(button => button.Dispose()));
    }

    /// <summary>The middles of those buttons whose things haven't been given yet.</summary>
    private static List<Transform> FindCenters(IEnumerable<string> buttons) =>
        [.. buttons.Select(button => AnchorManager.GetAnchor(button + "-Center")).OfType<IAnchorTransform>().Select(anchor => anchor.GetTransform())];

    /// <summary>
    /// These are moments at which the board, the map or a quest may have changed what CanRun and
    /// OnTrigger look at.
    /// </summary>
    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(MergeScreenEvent.SHOWN)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(LocationEvent.ENTERED)]
    private void OnMoment() => Trigger();

    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChanged(ItemReference item)
    {
        // Other items can't change whether the cost is covered, so they don't trigger the lesson.
        if (_requiredItems.Any(pack => pack.Reference.Equals(item)))
        {
            Trigger();
        }
    }
}
