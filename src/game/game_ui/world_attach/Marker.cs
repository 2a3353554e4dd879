/*
 * Gives markers their way of appearing and leaving. OnCreate gets or adds the UIContainer, which
 * supplies the veil, root and animators, and shrinks the root to nothing. ShowCompletion then
 * restores its scale and animates it in, and HideInitiation animates it out. Both leave the choice
 * of motion to Animate.
 */
using System.Numerics;
using Core.UI;
using Engine.Motion;

namespace Game.Meta.UI;

public class MarkerModel(string templateKey) : UIModel(templateKey);

/// <summary>A sign at the edge of the screen that points at something out of sight.</summary>
public abstract class Marker<TModel> : UIComponent<TModel>
    where TModel : MarkerModel
{
    protected virtual string ShowAnimationName => "Show";

    protected virtual string HideAnimationName => "Hide";

    protected UIVeil? Veil => Container.Veil;

    protected RectTransform? Root => Container.Root;

    protected UIAnimator? UIAnimator => Container.UIAnimator;

    protected Animator? Animator => Container.Animator;

    /// <summary>
    /// Set in OnCreate; the properties above read through it, so they can't be used earlier.
    /// </summary>
    private UIContainer Container { get; set; } = null!;

    public virtual void OnCloseClick() => Hide().SafeForget();

    protected override void OnCreate()
    {
        base.OnCreate();
        Container = SceneObject.GetOrAdd<UIContainer>();
        Root?.LocalScale = Vector3.Zero;
    }

    protected override async Flow ShowCompletion()
    {
        Root?.LocalScale = Vector3.One;
        // Taps are off until the motion has ended; hiding turns them off again and leaves them so.
        CanvasGroup.IsInteractable = false;
        await Animate(ShowAnimationName, Container.AnimatorShowDuration, static (slide, frame, body) => slide.Show(frame, body));
        CanvasGroup.IsInteractable = true;
    }

    protected override Flow HideInitiation()
    {
        CanvasGroup.IsInteractable = false;
        return Animate(HideAnimationName, Container.AnimatorHideDuration, static (slide, frame, body) => slide.Hide(frame, body));
    }

    // Like a window, one without a veil comes and goes without motion.
    private Flow Animate(string state, float duration, Func<UIAnimator, RectTransform, RectTransform, Flow> slide)
    {
        if (Veil is null)
        {
            return Flow.Completed;
        }

        // An Animator goes before a UIAnimator. Play is not waited for, so the delay alone decides
        // how long the caller waits, and the duration has to suit the animation.
        if (Animator is { } animator)
        {
            animator.Play(state);
            return Flow.Delay(duration);
        }

        // Without a UIAnimator or a root there is nothing to slide, and the step ends at once.
        return UIAnimator is { } sliding && Root is { } body ? slide(sliding, SceneObject.Rect, body) : Flow.Completed;
    }
}
