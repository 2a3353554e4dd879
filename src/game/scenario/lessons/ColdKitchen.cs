using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.MapTooltips;
using Game.Kovra;
using Game.Location;
using Game.Quests;
using Game.Scenario.ScenarioSteps;
using Game.Tags;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent13TutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson before this one.</summary>
    [field: Needed]
    public TutorialScriptReference Reference { get; init; } = null!;

    /// <summary>What is given its price.</summary>
    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent13TutorialScript);
}

/// <summary>Has the player give a thing of the map what it wants, and then end the work there for nothing.</summary>
public sealed class FarmContent13TutorialScript : Lesson<FarmContent13TutorialConfig>
{
    private const string FreeButton = "EntityProcessInlay_FreeButton";
    private const float Moment = 0.5f;

    // Seconds that the work may take to begin.
    private const float Patience = 5;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private Deliveries Deliveries { get; set; } = null!;

    [Inject]
    private TutorialLocationController TutorialLocationController { get; set; } = null!;

    [Inject]
    private MapTooltipController TooltipController { get; set; } = null!;

    /// <summary>Whoever ended the game after giving the price has passed it.</summary>
    protected override void OnTrigger()
    {
        if (Context.FindTarget(Config.TagSelector) is null && !string.IsNullOrEmpty(CurrentStep))
        {
            Complete();
        }
    }

    protected override bool CanRun() => !MergeContext.IsBoardOpen
        && TutorialProfile.IsCompleted(Config.Reference)
        && Context.FindTarget(Config.TagSelector) is not null;

    protected override IEnumerable<TutorialStepData> GetSteps() => [(Step1, "Step1")];

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    [EventHandler(TutorialEvent.COMPLETED)]
    private void OnProgress() => Trigger();

    private async Flow Step1()
    {
        if (Context.FindTarget(Config.TagSelector) is not { } thing)
        {
            return;
        }

        // Until the hand is there, and whenever it isn't, the player may pay, or use up what the thing wants.
        var paid = new EntityRemovedWaiter(thing).Wait(EndToken);
        while (!paid.IsCompleted)
        {
            await Awaiter.WaitFor(() => paid.IsCompleted || CanPay(thing), EndToken);
            using var turn = await Awaiter.TakeTurn(() => paid.IsCompleted || !CanPay(thing), EndToken);
            if (turn is not null)
            {
                await Pay(thing, paid);
            }
        }
    }

    private bool CanPay(IEntity thing) => Deliveries.CanPay(thing);

    private async Flow Pay(IEntity thing, Flow paid)
    {
        using var hold = TutorialLockManager.CreateLock(
            TutorialLockManager.AllFlags & ~(TutorialLockFlags.Input | TutorialLockFlags.Expedition));
        await TutorialLocationController.ScrollToEntity(thing, EndToken);

        // It goes on to the bubble, and back to the thing when a tap on something else has closed that.
        using (AdvisorController.HoldMarker(new TutorialHandEntityModel(thing, thing.GetPivot(PivotType.Middle), hard: true)))
        {
            await Awaiter.WaitFor(() => !IsWanted() || TooltipController.IsTooltipOpened(thing), EndToken);
            TrackStep("hard_09_02");
            await Awaiter.WaitFor(() => !IsWanted(), EndToken);
        }

        if (paid.IsCompleted)
        {
            await Flow.Delay(Moment, EndToken);
            hold.Dispose();
            await EndWork();
        }

        // Other things can be tapped, too, and may take what this one costs.
        bool IsWanted() => !paid.IsCompleted && CanPay(thing);
    }

    private async Flow EndWork()
    {
        using var hold = TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~(TutorialLockFlags.UI | TutorialLockFlags.BackButton));
        TrackStep("hard_10_01");
        await Flow.WhenAny(Flow.WaitUntil(() => AnchorManager.HasAnchor(FreeButton), EndToken), Flow.Delay(Patience, EndToken));
        if (!AnchorManager.HasAnchor(FreeButton))
        {
            return;
        }

        using (AdvisorController.HoldMarker(new TutorialUiHandModel(this, FreeButton, rotation: 45, hard: true)))
        {
            await Flow.WaitUntil(() => !AnchorManager.HasAnchor(FreeButton) || MergeContext.IsBoardOpen, EndToken);
        }

        TrackStep("hard_10_02");
    }
}
