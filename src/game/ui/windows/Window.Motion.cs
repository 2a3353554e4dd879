/*
 * Moves a window in and out in one of three ways, chosen by what its container holds: its own
 * animator first, then a slide of the body, else the veil alone, at once. Window awaits
 * AnimateShow after the object is switched on and AnimateHide before it is switched off, so these
 * flows set how long each phase lasts.
 */
namespace Core.UI.Components.Window;

public abstract partial class Window<TModel>
{
    /// <summary>The state that the window's own animator plays when it shows.</summary>
    protected virtual string ShowAnimationName => "Show";

    /// <summary>The state that the window's own animator plays when it hides.</summary>
    protected virtual string HideAnimationName => "Hide";

    private async Flow AnimateShow()
    {
        if (Container.Veil is not { } veil)
        {
            return;
        }

        if (Container.Animator is { } animator)
        {
            VeilManager.Show(veil).SafeForget();
            animator.Play(ShowAnimationName);
            await Flow.Delay(Container.AnimatorShowDuration);
        }
        else if (Container is { Root: { } body, UIAnimator: { ShowAnimation: not UIAnimation.None } slide })
        {
            // Not awaited, so veil and body move together and the slide alone decides when the
            // phase ends.
            VeilManager.Show(veil).SafeForget();
            await slide.Show(SceneObject.Rect, body);
        }
        else
        {
            await VeilManager.Show(veil, instant: true);
        }
    }

    private async Flow AnimateHide()
    {
        if (Container.Veil is not { } veil)
        {
            return;
        }

        if (Container.Animator is { } animator)
        {
            VeilManager.Hide(veil).SafeForget();
            animator.Play(HideAnimationName);
            await Flow.Delay(Container.AnimatorHideDuration);
        }
        else if (Container is { Root: { } body, UIAnimator: { HideAnimation: not UIAnimation.None } slide })
        {
            // HideAnimation is tested apart from ShowAnimation, so a window may slide in and still
            // go without a slide.
            VeilManager.Hide(veil).SafeForget();
            await slide.Hide(SceneObject.Rect, body);
        }
        else
        {
            await VeilManager.Hide(veil, instant: true);
        }
    }
}
