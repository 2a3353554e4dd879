/*
 * Counts the requests to hide and moves the HUD only when that count leaves 0 or returns to it, so
 * two hides need two shows. Events and direct calls both end in AnimateHide or AnimateShow, which
 * share Move for the slide itself. The show steps register the HUD for the back button and with
 * the widget controller, and HideCompletion undoes both.
 */
using Core.Common.Components;
using Core.UI.Components.Widget;

namespace Core.UI.Components.HUD;

/// <summary>
/// The frame of buttons and counters around a state's map. Anybody can send it away for a while with a
/// <see cref="HUDEvent"/>.
/// </summary>
public abstract partial class HUD : UIComponent, EventSystemContainer.IBackButtonListener, IWidgetVisibilityController, IHud
{
    private int _movement;

    public bool IsVisible => HUDVisibility == 0;

    /// <summary>How many requests to hide have not been taken back yet.</summary>
    public int HUDVisibility { get; private set; }

    protected UIAnimator? Animator { get; set; }

    [Inject]
    protected EventDispatcher Dispatcher { get; private set; } = null!;

    [Inject]
    protected WidgetController WidgetController { get; private set; } = null!;

    public abstract void OnBackButton();

    public virtual WidgetState GetWidgetVisibility(string guid) => WidgetState.Full;

    [EventHandler(HUDEvent.SHOW)]
    public void OnShow() => AnimateShow().SafeForget();

    [EventHandler(HUDEvent.HIDE)]
    public void OnHide() => AnimateHide().SafeForget();

    public async Flow AnimateHide()
    {
        HUDVisibility++;
        if (HUDVisibility == 1 && await Move(static (animator, hud) => animator.Hide(hud, hud)))
        {
            SceneObject.SetActive(false);
        }
    }

    public async Flow AnimateShow()
    {
        // A show with no hide to take back is ignored, so the count never falls below 0.
        if (HUDVisibility == 0)
        {
            return;
        }

        HUDVisibility--;
        if (HUDVisibility == 0)
        {
            SceneObject.SetActive(true);
            BringWidgetsBack();
            await Move(static (animator, hud) => animator.Show(hud, hud));
        }
    }

    protected override Flow ShowInitiation()
    {
        EventSystemContainer.Instance?.RegisterBackButtonListener(this);
        return Flow.Completed;
    }

    protected override Flow ShowCompletion()
    {
        WidgetController.Push(this);
        return Flow.Completed;
    }

    protected override Flow HideCompletion()
    {
        WidgetController.Remove(this);
        EventSystemContainer.Instance?.UnregisterBackButtonListener(this);
        return Flow.Completed;
    }

    /// <summary>False when the HUD was called the other way meanwhile, or is gone.</summary>
    private async Flow<bool> Move(Func<UIAnimator, RectTransform, Flow> slide)
    {
        var movement = ++_movement;
        CanvasGroup.IsInteractable = false;
        if (Animator is not null)
        {
            await slide(Animator, SceneObject.Rect);
        }

        // Say a hide takes number 1 and a show takes number 2 before that slide ends: the hide
        // then finds 1 against 2 and returns false, so it neither switches the object off nor
        // allows input while the show still runs.
        if (movement != _movement || IsDestroyed)
        {
            return false;
        }

        CanvasGroup.IsInteractable = true;
        return true;
    }
}
