using Core.Items;
using Core.UI.Components;
using Core.UI.Components.Window;
using Game.Crafting;
using Game.Crafting.UI;
using Game.Expedition;
using Game.Expedition.Advisor;
using Game.Expedition.Entities;
using Game.Location;
using Game.Tutorial.Utils;
using Game.UI;

namespace Game.Tutorial.Scripts;

/// <summary>
/// Has the player make something in a workshop. What a step would show but is done already, it passes over; a window that
/// was closed is opened again. Whoever has used up what it takes gets more first.
/// </summary>
/// <typeparam name="TConfig">What designers say about the lesson.</typeparam>
/// <typeparam name="TWindow">What the workshop's window is opened with.</typeparam>
public abstract class WorkshopLesson<TConfig, TWindow> : Lesson<TConfig>
    where TConfig : TutorialScriptConfig
    where TWindow : WindowModel
{
    /// <summary>Begins the work, and later gives the product.</summary>
    protected const string MainButton = "RecipeMainCookButton";

    /// <summary>Ends the work for nothing.</summary>
    protected const string FreeButton = "RecipeMainFreeButton";

    private const string Bubble = "CraftResultTooltip";

    protected bool IsWindowOpen => WindowManager.IsActive<TWindow>();

    protected bool HasBegun => Workshop is { } workshop && CraftingManager.IsCraftingExist(workshop.InstanceId);

    protected bool IsWorking => Workshop is { } workshop && ProcessManager.HasProcess(workshop.InstanceId);

    protected abstract IEntity? Workshop { get; }

    /// <summary>Whether the player has all that the lesson has them make something of.</summary>
    protected abstract bool HasIngredients { get; }

    /// <summary>Whether a product waits that the player has room for.</summary>
    private bool CanTake => HasBegun && ItemManager.Check(CraftingManager.GetCraft(Workshop!.InstanceId)!.Product, negate: false);

    /// <summary>Whether a product waits in the workshop: then a tap there takes it, and opens no window.</summary>
    private bool IsReady => HasBegun && !IsWorking;

    /// <summary>Whether the player has something to do in the window, and it isn't open yet.</summary>
    private bool IsWindowNeeded => !IsWindowOpen && (IsWorking || (!HasBegun && HasIngredients));

    [Inject]
    protected IExpeditionContext Context { get; private set; } = null!;

    [Inject]
    protected ItemManager ItemManager { get; private set; } = null!;

    [Inject]
    private Spotlight Spotlight { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    [Inject]
    private CraftingManager CraftingManager { get; set; } = null!;

    [Inject]
    private CraftingProcessManager ProcessManager { get; set; } = null!;

    [Inject]
    private TutorialLocationController TutorialLocationController { get; set; } = null!;

    [Inject]
    private ExpeditionInputRestrictionController RestrictionController { get; set; } = null!;

    /// <summary>Leads to the workshop as soon as the player has something to do there, until its window is open.</summary>
    /// <param name="pointed">What is reported when the arrow is there.</param>
    /// <param name="tapped">What is reported when the player has followed it.</param>
    protected async Flow Visit(string pointed = "", string tapped = "")
    {
        await WaitUntilReady();
        await OpenWindow(pointed, tapped);
    }

    private async Flow OpenWindow(string pointed = "", string tapped = "")
    {
        if (!IsWindowNeeded || Workshop is not { } hidden)
        {
            return;
        }

        // The fog over it may be about to lift. That has its turn first, or it would wait for the lesson, and the lesson for it.
        await Flow.WaitUntil(() => !hidden.IsInFog(), EndToken);

        // Until then the player can do as they like.
        using var turn = await Awaiter.TakeTurn(() => !IsWindowNeeded, EndToken);
        if (turn is null || Workshop is not { } workshop)
        {
            return;
        }

        using var hold = TutorialLockManager.CreateLock(
            TutorialLockManager.AllFlags & ~(TutorialLockFlags.Input | TutorialLockFlags.Expedition));
        using var others = RestrictionController.LeaveOnly(Id, workshop);
        await TutorialLocationController.ScrollToEntity(workshop, EndToken);

        // The time left hangs over a workshop that works, and isn't what is meant.
        var place = workshop.GetPivot(HasBegun ? PivotType.Middle : PivotType.Top);
        var arrow = new MapArrowModel(workshop, place, duration: 0, hard: true, rotation: 0);
        using (AdvisorController.HoldMarker(arrow))
        {
            TrackStep(pointed);
            await Flow.WaitUntil(() => IsWindowOpen || IsReady, EndToken);
        }

        if (IsWindowOpen)
        {
            TrackStep(tapped);
            await Awaiter.WaitWindowOpen<TWindow>(EndToken);
        }
    }

    /// <summary>Has the player begin the work.</summary>
    /// <param name="pointed">What is reported when the hand is there.</param>
    /// <param name="pressed">What is reported when the player has followed it.</param>
    /// <param name="rest">Seconds in which the player looks at what happens.</param>
    protected async Flow BeginWork(string pointed, string pressed, float rest = 0)
    {
        while (!HasBegun)
        {
            await WaitUntilReady();
            await Press(MainButton, () => HasBegun || !HasIngredients, pointed, pressed, rest);
        }
    }

    /// <summary>Leads to a button of the workshop's window until that has done its work.</summary>
    /// <param name="button">Its anchor.</param>
    /// <param name="isDone">Whether it has.</param>
    /// <param name="pointed">What is reported when the hand is there.</param>
    /// <param name="pressed">What is reported when the player has followed it.</param>
    /// <param name="rest">Seconds in which the player looks at what happens.</param>
    protected async Flow Press(string button, Func<bool> isDone, string pointed, string pressed, float rest = 0)
    {
        while (!isDone() && Workshop is not null)
        {
            await OpenWindow();
            ChooseRecipe();
            if (!AnchorManager.HasAnchor(button))
            {
                await Flow.NextFrame(EndToken);
                continue;
            }

            using var light = await Spotlight.Show(this, button, button, rotation: 180, EndToken, transparent: true);
            TrackStep(pointed);
            await Flow.WaitUntil(() => isDone() || !IsWindowOpen, EndToken);
            if (isDone())
            {
                TrackStep(pressed);
                light.HideHand();
                await Flow.Delay(rest, EndToken);
            }
        }
    }

    /// <summary>The player may have looked at another one before the hand is there.</summary>
    private void ChooseRecipe()
    {
        if (WindowManager.GetLifecycle<TWindow>() is { ShowCompletion.IsCompleted: true } window)
        {
            WindowManager.Get<IBaseWorkshopBuildingPopup>(window)?.ChooseFirst();
        }
    }

    /// <summary>Leads to the product: in the window if that is open, else in the bubble over the workshop.</summary>
    protected async Flow Take(string pointed, string pressed)
    {
        if (!CanTake)
        {
            return;
        }

        var isInWindow = IsWindowOpen;
        await Press(MainButton, () => !HasBegun || !IsWindowOpen, pointed, pressed: "");
        if (HasBegun)
        {
            await TakeFromBubble();
        }

        // Only who has seen the first hand counts as having followed it.
        if (isInWindow)
        {
            TrackStep(pressed);
        }
    }

    /// <summary>The workshop may still be drying, or the player may have used up what it needs.</summary>
    private Flow WaitUntilReady() => Awaiter.WaitFor(
        () => HasBegun || (Workshop is not null && HasIngredients && (IsWindowOpen || Attention.IsFree)), EndToken);

    private async Flow TakeFromBubble()
    {
        using var turn = await Awaiter.TakeTurn(() => !CanTake, EndToken);
        if (turn is null)
        {
            return;
        }

        using var hold = TutorialLockManager.CreateLock(
            TutorialLockManager.AllFlags & ~(TutorialLockFlags.Tooltip | TutorialLockFlags.Input | TutorialLockFlags.Expedition));
        using var others = RestrictionController.LeaveOnly(Id, Workshop!);
        await TutorialLocationController.ScrollToEntity(Workshop!, EndToken);
        await Awaiter.WaitFor(() => !HasBegun || AnchorManager.HasAnchor(Bubble), EndToken);
        if (!HasBegun)
        {
            return;
        }

        using var hand = AdvisorController.HoldMarker(new TutorialUiHandModel(this, Bubble, rotation: 0, hard: true));
        await Flow.WaitUntil(() => !HasBegun, EndToken);
    }
}
