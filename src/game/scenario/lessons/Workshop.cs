/*
 * Guides the player through one round of crafting at the workshop that the config's tag selects.
 * Four steps run in order: open the window, start the recipe, end the work, take the product. No
 * progress is kept in fields: each step asks the crafting managers how far the workshop is, so
 * whatever the player has done alone is passed over. Begin, Finish and, with the window open, Take
 * go through Press, which reopens the window through OpenWindow until the deed is done.
 */
using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Assets;
using Game.Crafting;
using Game.Crafting.UI;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Components;
using Game.Location;
using Game.Merge;
using Game.Kovra;
using Game.Scenario.ScenarioSteps;
using Game.Tags;
using Game.Tutorial.Scripts.Waiters;
using Game.Tutorial.Utils;

namespace Game.Tutorial.Scripts.FarmContent1;

public sealed class FarmContent15TutorialConfig : TutorialScriptConfig
{
    /// <summary>The lesson before this one.</summary>
    [field: Needed]
    public TutorialScriptReference Reference { get; init; } = null!;

    /// <summary>The workshop.</summary>
    [field: Needed]
    public ITagSelector TagSelector { get; init; } = null!;

    public override Type ScriptType => typeof(FarmContent15TutorialScript);
}

/// <summary>
/// Has the player make something in a workshop: open its window, begin, end the work there for nothing, and take the product.
/// </summary>
public sealed class FarmContent15TutorialScript : TutorialScript<FarmContent15TutorialConfig>
{
    private const string MainButton = "RecipeMainCookButton";
    private const string FreeButton = "RecipeMainFreeButton";
    private const string Bubble = "CraftResultTooltip";
    private const float Moment = 0.5f;

    // Seconds that the window may take to come after a tap.
    private const float Patience = 1;

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    [Inject]
    private IMergeContext MergeContext { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private CraftingManager CraftingManager { get; set; } = null!;

    [Inject]
    private CraftingProcessManager ProcessManager { get; set; } = null!;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private TutorialLocationController TutorialLocationController { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private TutorialAwaiter Awaiter { get; set; } = null!;

    [Inject]
    private FreeScreen FreeScreen { get; set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    /// <summary>
    /// Searched for again at each use, and null while the context finds no such entity; the
    /// properties below then yield false.
    /// </summary>
    private IEntity? Workshop => Context.FindTarget(Config.TagSelector);

    private bool IsWindowOpen => WindowManager.IsActive<ProductionBuildingModel>();

    /// <summary>
    /// Stays true after the work has ended, until the product is taken. A finished craft thus shows
    /// as HasBegun without IsWorking, which is the state that Take expects.
    /// </summary>
    private bool HasBegun => Workshop is { } workshop && CraftingManager.IsCraftingExist(workshop.InstanceId);

    private bool IsWorking => Workshop is { } workshop && ProcessManager.HasProcess(workshop.InstanceId);

    /// <summary>Whether there is enough for the recipe that the window offers first.</summary>
    private bool CanBegin => Workshop?.EntityConfig.GetComponent<CraftStation>().Recipes[^1] is { } recipe
        && ItemManager.Check(recipe.Cost, negate: true);

    /// <summary>
    /// Asked about the board and the earlier lesson, both of which can change later; hence the
    /// handler below triggers again when the board hides or a lesson completes.
    /// </summary>
    protected override bool CanRun() => !MergeContext.IsBoardOpen && TutorialProfile.IsCompleted(Config.Reference);

    protected override IEnumerable<TutorialStepData> GetSteps() =>
        [(Visit, "Step1"), (Begin, "Step2"), (Finish, "Step3"), (Take, "Step4")];

    [EventHandler(LocationEvent.ENTERED)]
    [EventHandler(MergeScreenEvent.HIDE)]
    [EventHandler(WindowEvent.HIDE_COMPLETION)]
    [EventHandler(TutorialEvent.COMPLETED)]
    private void OnProgress() => Trigger();

    private async Flow Visit()
    {
        // Passes at once if a craft exists already, even when the cost of another could not be
        // paid.
        await WaitUntilReady();
        await OpenWindow("hard_12");
    }

    private async Flow Begin()
    {
        await WaitUntilReady();
        await Press(MainButton, () => HasBegun, "hard_13", Moment);
    }

    /// <summary>
    /// Needs no wait for readiness: if the work has run out by itself, IsWorking is false and Press
    /// returns without showing or reporting anything.
    /// </summary>
    private Flow Finish() => Press(FreeButton, () => !IsWorking, "hard_14", Moment);

    private async Flow Take()
    {
        // The order matters: HasBegun proves that both the workshop and its craft exist, which the
        // lookup after it relies on. The step is also skipped when the check of the product fails.
        if (!HasBegun || !ItemManager.Check(CraftingManager.GetCraft(Workshop!.InstanceId)!.Product, negate: false))
        {
            return;
        }

        if (IsWindowOpen)
        {
            // No rest is given here, as no further button follows.
            await Press(MainButton, () => !HasBegun, "hard_15");
            return;
        }

        // The bubble over the workshop must stay in reach.
        using var hold = TutorialLockManager.CreateLock(
            TutorialLockManager.AllFlags & ~(TutorialLockFlags.UI | TutorialLockFlags.Tooltip));
        // The bubble is awaited only after the view has moved to the workshop, and the hand only
        // after the bubble's anchor exists.
        await TutorialLocationController.ScrollToEntity(Workshop, EndToken);
        await Awaiter.WaitForAnchor(Bubble, EndToken);
        using var hand = AdvisorController.HoldMarker(new TutorialUiHandModel(this, Bubble, rotation: 180, hard: true));
        await Flow.WaitUntil(() => !HasBegun, EndToken);
    }

    /// <summary>The workshop may still be drying, or the player may have used up what it needs.</summary>
    private Flow WaitUntilReady() =>
        Awaiter.WaitFor(() => HasBegun || (CanBegin && (IsWindowOpen || FreeScreen.IsFree)), EndToken);

    /// <summary>Leads to a button of the workshop's window, until something has happened that it does.</summary>
    private async Flow Press(string button, Func<bool> isDone, string analyticsId, float rest = 0)
    {
        // Each round begins from whatever is on screen, so a player who closes the window too
        // early is led back to it.
        while (!isDone())
        {
            await OpenWindow();
            // The button may never appear, because the deed is done or the window has closed;
            // without those two conditions the wait could hang.
            await Flow.WaitUntil(() => AnchorManager.HasAnchor(button) || isDone() || !IsWindowOpen, EndToken);
            if (!AnchorManager.HasAnchor(button))
            {
                // Leaves the decision to the loop's condition: it ends if the deed is done, and
                // otherwise the window is opened again.
                continue;
            }

            using var light = await Spotlight.Show(this, button, button, rotation: 180, EndToken, transparent: true);
            TrackStep(analyticsId + "_01");
            // Closing the window ends this as well, so the report ending in "_02" tells that the
            // wait is over, not that the deed is done.
            await Flow.WaitUntil(() => isDone() || !IsWindowOpen, EndToken);
            TrackStep(analyticsId + "_02");
            light.HideHand();
            // The light is disposed after this pause, at the end of the round. With "hard_13" that
            // is 0.5 seconds after the craft has begun.
            await Flow.Delay(rest, EndToken);
        }
    }

    /// <param name="analyticsId">None when that has been reported before.</param>
    private async Flow OpenWindow(string analyticsId = "")
    {
        // An open window means no arrow and no reports, even if an id was given.
        if (IsWindowOpen)
        {
            return;
        }

        await FreeScreen.Wait(EndToken);
        // Read after the wait and kept, so that the scrolling, the arrow and the tap all concern
        // the same entity.
        var workshop = Workshop!;
        using var hold = TutorialLockManager.CreateLock(
            TutorialLockManager.AllFlags & ~(TutorialLockFlags.Input | TutorialLockFlags.Expedition));
        await TutorialLocationController.ScrollToEntity(workshop, EndToken);
        // Started before the first arrow and shared by all rounds, so a window that comes late,
        // while the next arrow is already up, still counts.
        var isOpen = new PopupShowCompletionWaiter<ProductionBuildingModel>().Wait(EndToken);

        // The time left hangs over a workshop that works, and isn't what is meant.
        var place = workshop.GetPivot(HasBegun ? PivotType.Middle : PivotType.Top);
        while (!isOpen.IsCompleted)
        {
            var arrow = new MapArrowModel(workshop, place, duration: 0, hard: true, rotation: 0);
            using (AdvisorController.HoldMarker(arrow))
            {
                Track("_01");
                // The arrow is held only until this tap and is gone while the window is awaited.
                await new ExpeditionEntityTapWaiter(workshop).Wait(EndToken);
                Track("_02");
            }

            // If a tap opens nothing within 1 second, the loop puts up a new arrow, and
            // "hard_12_01" is reported once more.
            await Flow.WhenAny(isOpen, Flow.Delay(Patience, EndToken));
        }

        void Track(string end)
        {
            // Press passes no id, so only the first visit reports, as "hard_12_01" and
            // "hard_12_02".
            if (analyticsId.Length > 0)
            {
                TrackStep(analyticsId + end);
            }
        }
    }
}
