/*
 * Waits until a chest on the map is full, then leads the player to it and to the button that opens
 * it. Quest events and entering the location call Trigger, and CanRun asks the configured
 * requirements. Step1 waits for the chest, takes its turn, sets its locks, scrolls there and holds
 * a hand on the button. OnCollect sets _isOpened, which ends the waits and spares the hand when
 * the player is quicker.
 */
using Core.UI.Components;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Blueprints;
using Game.Expedition.Features;
using Game.Expedition.Features.Events;
using Game.Location;
using Game.Quests;
using Game.Requirements;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts;

public sealed class CollectFreeChestTutorialConfig : TutorialScriptConfig
{
    /// <summary>What the player is to open.</summary>
    [field: Needed]
    public EntityConfig ChestConfig { get; init; } = null!;

    /// <summary>The lesson begins when all of these hold.</summary>
    public IReadOnlyList<IRequirement> Requirements { get; init; } = [];

    public override Type ScriptType => typeof(CollectFreeChestTutorialScript);
}

/// <summary>Leads the player to a chest that gives something for nothing.</summary>
public sealed class CollectFreeChestTutorialScript : Lesson<CollectFreeChestTutorialConfig>
{
    private const string Button = "EntityProcessInlay_FreeButton";
    /// <summary>
    /// Seconds. A chest with no more than 1 left counts as full, and the hand comes no sooner than
    /// 1 after the scrolling.
    /// </summary>
    private const float Moment = 1;

    private bool _isOpened;

    [Inject]
    private IMergeExpeditionContext Context { get; set; } = null!;

    [Inject]
    private RequirementChecker RequirementChecker { get; set; } = null!;

    [Inject]
    private FreeGeneratorManager FreeGeneratorManager { get; set; } = null!;

    [Inject]
    private ExpeditionInputRestrictionController RestrictionController { get; set; } = null!;

    [Inject]
    private TutorialLocationController TutorialLocationController { get; set; } = null!;

    protected override bool CanRun() => RequirementChecker.Check(Config.Requirements);

    protected override string GetStepAnalyticsId(string stepId) => "hard_free_chest_01";

    protected override IEnumerable<TutorialStepData> GetSteps() => [(Step1, "Step1")];

    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(LocationEvent.ENTERED)]
    private void OnProgress() => Trigger();

    [EventHandler(FreeGeneratorEvent.START_COLLECTION)]
    private void OnCollect() => _isOpened = true;

    private async Flow Step1()
    {
        // First throws when no entity has this config, so the chest must be on the map before the
        // step runs.
        var chest = Context.Model!.Map!.Entities.First(thing => thing.EntityConfig == Config.ChestConfig);

        // An empty one takes hours, and the player may find it by themselves when it is full again.
        await Awaiter.WaitFor(() => IsNeedless() || FreeGeneratorManager.GetTimeLeft(chest.InstanceId) <= Moment, EndToken);
        using var turn = await Awaiter.TakeTurn(IsNeedless, EndToken);
        if (turn is null)
        {
            return;
        }

        using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~(TutorialLockFlags.Input | TutorialLockFlags.Expedition));
        // Released when the step ends, in reverse order: the hand, this restriction, the lock, the
        // turn.
        using var restriction = RestrictionController.LeaveOnly(Id, chest);
        await TutorialLocationController.ScrollToEntity(chest, EndToken);
        var moment = Flow.Delay(Moment, EndToken);
        // The hand needs the button's anchor, so both the pause and the anchor are awaited, unless
        // the chest is opened first.
        await Awaiter.WaitFor(() => _isOpened || (moment.IsCompleted && AnchorManager.HasAnchor(Button)), EndToken);
        if (!_isOpened)
        {
            using var hand = AdvisorController.HoldMarker(new TutorialUiHandModel(this, Button, rotation: 0, hard: true));
            await Flow.WaitUntil(() => _isOpened, EndToken);
        }
    }

    /// <summary>
    /// The requirements can stop holding during the long wait for a full chest, so they are asked
    /// again along with _isOpened.
    /// </summary>
    private bool IsNeedless() => _isOpened || !CanRun();
}
