/*
 * Runs one use of the bubble from filling to closing. Initialize clears what the last use left and
 * injects the model's content; ShowInitiation applies the size limits and places the bubble at
 * scale zero. ShowCompletion grows it, shows the content and starts the auto-hide, while
 * HideInitiation shrinks it into the point that Place stored.
 */
using System.Numerics;
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Motion;

namespace Core.UI.Tooltips;

/// <summary>
/// The bubble that a <see cref="TooltipModel"/> opens. It grows out of its target, stays on the screen, and shrinks back
/// after a while or a tap.
/// </summary>
public sealed partial class Tooltip : UIComponent<TooltipModel>
{
    private const float Duration = 0.35f;

    private UIModuleInjector _injector = null!;
    private LayoutElementConstraint _constraint = null!;
    private Tween? _animation;

    /// <summary>The bubble itself. The view around it is as large as the screen.</summary>
    public RectTransform Root { get; private set; } = null!;

    /// <summary>The tooltip was tapped.</summary>
    public void OnClick() => Model?.ClickCallback?.Invoke();

    public override string ToString() => $"[Tooltip {Model}]";

    protected override Flow Initialize()
    {
        // Keeps BeforeDraw idle until Place has run for the new model.
        _position = null;
        _isTooLarge = false;
        PrepareAutoHide();
        _injector.RejectAll();
        return Flow.WhenAll(Model.Injections.Select(_injector.Inject));
    }

    protected override Flow ShowInitiation()
    {
        // The model may be gone or already hiding before the view gets to show; cancelling stops
        // the opening.
        if (Model is not { HideInitiation.IsCompleted: false })
        {
            throw new OperationCanceledException();
        }

        _constraint.MaxWidth = Model.Parameters.MaxWidth;
        _constraint.MaxHeight = Model.Parameters.MaxHeight;
        Root.LocalScale = Vector3.Zero;
        CanvasGroup.IsInteractable = true;
        Place();
        return Flow.Completed;
    }

    protected override async Flow ShowCompletion()
    {
        var scale = Root.LocalScale;
        await Animate(share =>
        {
            Root.LocalScale = Vector3.Lerp(scale, Vector3.One, share);
            CanvasGroup.Alpha = share;
        });
        // Hiding may begin during the growth; then neither content nor auto-hide may start.
        if (IsHideInProgress)
        {
            return;
        }

        await Flow.WhenAll(_injector.Get<ITooltipContent>().Select(static content => content.Show()));
        AutoHide().SafeForget();
    }

    protected override async Flow HideInitiation()
    {
        // Ends the countdown first, so that it can't ask for a second hide.
        EndAutoHide();
        if (_position is not { } target || !SceneObject.IsActive)
        {
            return;
        }

        await Flow.WhenAll(_injector.Get<ITooltipContent>().Select(static content => content.Hide()));
        // Starts from the current values, so a half-grown bubble shrinks without a jump: alpha 0.6
        // is 0.3 at share 0.5.
        var (place, scale, alpha) = (Root.LocalPosition, Root.LocalScale, CanvasGroup.Alpha);
        await Animate(share =>
        {
            Root.LocalPosition = Vector3.Lerp(place, new Vector3(target, 0), share);
            Root.LocalScale = Vector3.Lerp(scale, Vector3.Zero, share);
            CanvasGroup.Alpha = alpha * (1 - share);
        });
    }

    protected override Flow HideCompletion()
    {
        Model?.CloseCallback?.Invoke();
        return Flow.Completed;
    }

    /// <summary>Plays a motion in place of the one that still runs.</summary>
    private Flow Animate(Action<float> step)
    {
        // Growing and shrinking both write scale and alpha, so only one may run.
        _animation?.Kill();
        _animation = Tween.Value(0, 1f, Duration, step).With(Ease.InOutCubic).LiveWith(this);
        return _animation.ToFlow();
    }
}
