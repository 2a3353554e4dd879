/*
 * Leads the player to a trader on the map once a quest is active and the merge board is closed.
 * Quest, location, screen and window events call Trigger, and CanRun tells whether the lesson may
 * start. Step1 then takes its turn, sets its locks, scrolls to the trader and holds a hand there
 * until the trade is made or can't be paid any more. A trade can come before the hand does, so
 * OnTraded notes it in _hasTraded, which the step reads along its way.
 */
using Core.Items;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.Features.Events;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.MapTooltips;
using Game.Kovra;
using Game.Location;
using Game.Quests;
using Game.Scenario.ScenarioSteps;
using Game.Tags;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent11TutorialConfig : TutorialScriptConfig
{
    /// <summary>The quest with which the lesson begins.</summary>
    [field: Needed]
    public QuestReference Reference { get; init; } = null!;

    /// <summary>What trades.</summary>
    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent11TutorialScript);
}

/// <summary>Shows the player something on the map that trades, until they have traded with it.</summary>
public sealed class FarmContent11TutorialScript : Lesson<FarmContent11TutorialConfig>
{
    /// <summary>
    /// Once true it stays true, as OnTraded only adds to it.
    /// </summary>
    private bool _hasTraded;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private TutorialLocationController TutorialLocationController { get; set; } = null!;

    [Inject]
    private MapTooltipController TooltipController { get; set; } = null!;

    [Inject]
    private ExpeditionInputRestrictionController RestrictionController { get; set; } = null!;

    protected override bool CanRun() => !MergeContext.IsBoardOpen && QuestManager.IsQuestActivated(Config.Reference);

    protected override IEnumerable<TutorialStepData> GetSteps() => [(Step1, "Step1")];

    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(LocationEvent.ENTER)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    private void OnProgress() => Trigger();

    /// <summary>The player may trade before the hand is there.</summary>
    [EventHandler(ResourceExchangerEvent.EXCHANGED)]
    private void OnTraded(IEntity entity) => _hasTraded |= entity == Context.FindTarget(Config.TagSelector);

    private async Flow Step1()
    {
        // Added before the turn is taken, so the mark is there even when the step ends early.
        ProfileManager.Get<GameTutorialRecord>().AddKey(GameTutorialCommonMarks.MetaFarmContent1);
        using var turn = await Awaiter.TakeTurn(() => _hasTraded, EndToken);
        if (turn is null || Context.FindTarget(Config.TagSelector) is not { } trader)
        {
            return;
        }

        // Tooltips, input and the expedition stay free for the trade.
        using var hold = TutorialLockManager.CreateLock(
            TutorialLockManager.AllFlags & ~(TutorialLockFlags.Tooltip | TutorialLockFlags.Input | TutorialLockFlags.Expedition));
        using var others = RestrictionController.LeaveOnly(Id, trader);
        await TutorialLocationController.ScrollToEntity(trader, EndToken);
        // The trade may have been made while the view was moving.
        if (_hasTraded)
        {
            return;
        }

        // The hand points at the tooltip's own place to tap, or at the middle of the trader when
        // there is none.
        var price = TooltipController.FindPlaceToTap(trader) ?? trader.GetPivot(PivotType.Middle);
        using var hand = AdvisorController.HoldMarker(new TutorialHandEntityModel(trader, price, hard: true));
        TrackStep("hard_01_01");

        // Other bubbles can be tapped, too, and may take what this trade costs.
        await Awaiter.WaitFor(() => _hasTraded || !CanTradeWith(trader), EndToken);
        // The wait also ends when the trade can't be paid; then the second step isn't tracked.
        if (_hasTraded)
        {
            TrackStep("hard_01_02");
        }
    }

    private bool CanTradeWith(IEntity trader)
    {
        var trade = trader.EntityConfig.GetComponent<ResourceExchanger>();
        // Gains and cost are checked in one list, the cost with its sign turned: 5 of one thing
        // for 3 of another is checked as +5 and -3.
        return ItemManager.Check([.. trade.Result, trade.Cost.Negate()], negate: false);
    }
}
