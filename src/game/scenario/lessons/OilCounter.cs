/*
 * Runs a lesson of one step that lights up a counter and ends when its info popup has closed.
 * Events don't call Trigger themselves but put it into the action queue, and CanRun asks for the
 * activated quest. Steps begins to wait for the closing first, then takes its turn and lets
 * PointAtCounter hold the light until the popup begins to show.
 */
using Core.ActionQueue;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Location;
using Game.Meta.UI;
using Game.Quests;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent17TutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson begins with this quest.</summary>
    [field: Needed]
    public QuestReference Reference { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent17TutorialScript);
}

/// <summary>The player taps the counter of what is spent on the map, and reads what it is.</summary>
public sealed class FarmContent17TutorialScript : Lesson<FarmContent17TutorialConfig>
{
    /// <summary>
    /// Used for the turn and for the light, so both concern the same anchor.
    /// </summary>
    private const string Counter = "hud_meta_energy";

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    protected override bool CanRun() => QuestManager.IsQuestActivated(Config.Reference);

    protected override IEnumerable<TutorialStepData> GetSteps() => [(Steps, "Step")];

    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(LocationEvent.ENTER)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnProgress() => ActionQueue.Execute(
        TutorialQueueActionPriorities.TutorialQueueActionLaunch, new TutorialQueueAction(Trigger), immediately: false);

    private async Flow Steps()
    {
        // The player may tap it before the hand is there.
        var closed = new PopupHideWaiter<MetaEnergyInfoPopupModel>().Wait(EndToken);
        // The condition covers a popup that is already open. Without a turn there is no pointing,
        // and only the closing is waited for.
        using (var turn = await Awaiter.TakeTurn(WindowManager.IsActive<MetaEnergyInfoPopupModel>, EndToken, anchor: Counter))
        {
            if (turn is not null)
            {
                await PointAtCounter();
            }
        }

        await closed;
    }

    private async Flow PointAtCounter()
    {
        // The light lasts to the end of the method, which is when the popup begins to show, not
        // when it closes.
        using var light = await Spotlight.Show(this, Counter, "hud_meta_energy_point", rotation: 0, EndToken);
        TrackStep("hard_16_01");
        await new PopupShowInitiationWaiter<MetaEnergyInfoPopupModel>().Wait(EndToken);
        TrackStep("hard_16_02");
    }
}
