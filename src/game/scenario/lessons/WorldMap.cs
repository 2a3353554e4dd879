using Core.Common.Components;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.Utils;
using Engine.Assets;
using Game.Location;
using Game.Map.MapSelection;
using Game.Quests;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent18TutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson before this one.</summary>
    [field: Needed]
    public TutorialScriptReference Reference { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent18TutorialScript);
}

/// <summary>The player opens the sea map and sails to the marsh.</summary>
public sealed class FarmContent18TutorialScript : Lesson<FarmContent18TutorialConfig>
{
    private const string MapButton = "MapButton";
    private const string Boat = "TravelButton_Center";
    private const string Marsh = "P_002MM";
    private const float Moment = 0.5f;

    // Until the marsh has come out of its fog.
    private const float TimeToSee = 1.5f;

    [Inject]
    private LocationManager LocationManager { get; set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    /// <summary>Who has been there needn't be shown the way.</summary>
    private bool IsMarshNew => LocationManager.Get(Marsh).Record.State is LocationState.INITIAL or LocationState.ACTIVE_NEW;

    // The map's button comes with the quest that leads there.
    protected override bool CanRun() => TutorialProfile.IsCompleted(Config.Reference)
        && ProfileManager.Get<GameTutorialRecord>().HasKey(GameTutorialCommonMarks.M001MLQuest07Map);

    protected override IEnumerable<TutorialStepData> GetSteps() => [(AllSteps, "AllSteps")];

    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    [EventHandler(TutorialEvent.COMPLETED)]
    private void OnProgress() => Trigger();

    private async Flow AllSteps()
    {
        if (IsMarshNew)
        {
            await OpenMap();
            await Sail();
        }

        ProfileManager.Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.MetaFarmContent1Completed);
    }

    private async Flow OpenMap()
    {
        // The player may open it before the hand is there.
        var open = new PopupShowCompletionWaiter<MapSelectionModel>().Wait(EndToken);
        using var turn = await Awaiter.TakeTurn(WindowManager.IsActive<MapSelectionModel>, EndToken, Moment, MapButton);

        // The hand lies beside the button: the boat below may be taken as well.
        using var light = turn is null ? null : await Spotlight.Show(this, MapButton, "MapButton_Center", rotation: 90, EndToken);
        using var boat = turn is null ? null : LiftBoat();
        TrackStep("hard_17_01");
        await open;
        TrackStep("hard_17_02");
        light?.HideHand();

        // Nobody may close the map again before the next hand is there.
        using var block = EventSystemContainer.Block(this);
        await Flow.Delay(TimeToSee, EndToken);
    }

    /// <summary>It leads to the same place without the map.</summary>
    private static IDisposable? LiftBoat() => AnchorManager.GetAnchor(Boat) is IAnchorTransform middle
        ? CanvasHighlightUtil.CreateHighlight(middle.GetTransform().Parent!.SceneObject)
        : null;

    private async Flow Sail()
    {
        using var light = await Spotlight.Show(this, Marsh, Marsh, rotation: -45, EndToken, transparent: true);
        TrackStep("hard_18_01");

        // The lesson is over before this place is.
        await new SwitchExpeditionWaiter().Wait(EndToken);
        TrackStep("hard_18_02");
    }
}
