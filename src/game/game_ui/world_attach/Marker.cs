using System.Numerics;
using Core.UI;

namespace Game.Meta.UI;

public class MarkerModel(string templateKey) : UIModel(templateKey);

/// <summary>A sign at the edge of the screen that points at something out of sight.</summary>
public abstract class Marker<TModel> : UIComponent<TModel>
    where TModel : MarkerModel
{
    protected virtual string ShowAnimationName => "Show";

    protected virtual string HideAnimationName => "Hide";

    protected UIContainer Container { get; private set; } = null!;

    public virtual void OnCloseClick() => Hide().SafeForget();

    protected override void OnCreate()
    {
        base.OnCreate();
        Container = SceneObject.GetOrAdd<UIContainer>();
        Container.Root?.LocalScale = Vector3.Zero;
    }

    protected override async Flow ShowCompletion()
    {
        Container.Root?.LocalScale = Vector3.One;
        CanvasGroup.IsInteractable = false;
        await Animate(ShowAnimationName, Container.AnimatorShowDuration, static (slide, frame, body) => slide.Show(frame, body));
        CanvasGroup.IsInteractable = true;
    }

    protected override Flow HideInitiation()
    {
        CanvasGroup.IsInteractable = false;
        return Animate(HideAnimationName, Container.AnimatorHideDuration, static (slide, frame, body) => slide.Hide(frame, body));
    }

    private Flow Animate(string state, float duration, Func<UIAnimator, RectTransform, RectTransform, Flow> slide)
    {
        if (Container.Animator is { } animator)
        {
            animator.Play(state);
            return Flow.Delay(duration);
        }

        return Container is { UIAnimator: { } sliding, Root: { } body }
            ? slide(sliding, SceneObject.Rect, body)
            : Flow.Completed;
    }
}
