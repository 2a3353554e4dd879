using Core.UI.Components;
using Game.Expedition.Advisor;
using Game.Location;
using Game.Meta;
using Game.Quests;
using Game.UI;

namespace Game.Tutorial.Scripts;

public sealed class WayHomeTutorialConfig : TutorialScriptConfig
{
    public override Type ScriptType => typeof(WayHomeTutorialScript);
}

/// <summary>
/// Points at the boat that goes home whenever the island's story wants nothing more, until the player has been there. It keeps
/// nobody from doing anything else.
/// </summary>
public sealed class WayHomeTutorialScript : Lesson<WayHomeTutorialConfig>
{
    private const string Boat = "TravelButton_Center";

    // Seconds.
    private const float Moment = 0.8f;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    public override bool IsWatching => true;

    /// <summary>Whether the player has nothing else to do here, nor to look at.</summary>
    private bool IsIdle => !QuestManager.Quests.Any(quest => quest.Type == QuestType.MainQuest) && Attention.IsFree && AnchorManager.HasAnchor(Boat);

    protected override void OnTrigger()
    {
        if (LocationManager.Get(MetaState.HOME).Record.LastVisit > 0)
        {
            Complete();
        }
    }

    // The lesson about the map comes first.
    protected override bool CanRun() => ProfileManager.Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.P001PEQuest012T01);

    protected override IEnumerable<TutorialStepData> GetSteps() => [(LeadHome, "Step")];

    private async Flow LeadHome()
    {
        while (!Disposed)
        {
            await Flow.WaitUntil(() => IsIdle && !AdvisorController.IsMoreThanAdviceShown, EndToken);

            // The next quest may only be about to begin.
            await Flow.Delay(Moment, EndToken);
            if (IsIdle)
            {
                using var hand = AdvisorController.HoldMarker(new TutorialUiHandModel(this, Boat, rotation: 0, hard: true));
                await Flow.WaitUntil(() => !IsIdle, EndToken);
            }
        }
    }

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(GameTutorialEvent.KEY_SAVED)]
    private void OnMoment() => Trigger();
}
