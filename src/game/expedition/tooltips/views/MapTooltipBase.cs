/*
 * Runs a bubble from its opening to its end. ShowInitiation resets it, ShowCompletion starts to
 * listen to the model and lets it pop in, HideInitiation stops listening and shrinks it, and
 * HideCompletion tells the model. Taps come from the bubble's own button or from the model's
 * OnTapped, and both end in OnTooltipTap, which closes the active tooltip and runs the model's
 * callback.
 */
using System.Numerics;
using Core.UI;
using Engine.Drawing;
using Engine.Motion;
using Engine.Ui;
using Game.Expedition.UI;
using Game.Location;
using Game.UI;

namespace Game.Expedition.MapTooltips.UI;

/// <summary>
/// What all bubbles over the map do: pop in, shrink away, fade, and close when they are tapped, on themselves or on their
/// object.
/// </summary>
public abstract class MapTooltipBase<TModel> : UIComponent<TModel>, IMapTooltip
    where TModel : MapTooltipModel
{
    private const float Duration = 0.23f;

    // Seconds until the player has seen what has opened by itself.
    private const float TimeToNotice = 0.5f;

    // Above the timers and marks of the map.
    private const int Order = 10;

    /// <summary>
    /// True only while ShowCompletion answers a tap that the model already held. It gets that tap
    /// past the check in OnTooltipTap that drops taps while the bubble is opening.
    /// </summary>
    private bool _isAnsweringEarlyTap;

    public virtual IPivot? Pivot => Model?.Pivot;

    public virtual Vector3 WorldPosition
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public virtual Vector3 LocalPosition
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    /// <summary>
    /// The scale is Zoom times Growth, and either setter applies both: a Zoom of 0.8 with a Growth
    /// of 0.5 gives 0.4. Setting the scale directly lasts only until one of them is set again.
    /// </summary>
    public float Zoom
    {
        get;
        set => SetSize(field = value, Growth);
    } = 1;

    // How far it has popped in.
    private float Growth
    {
        get;
        set => SetSize(Zoom, field = value);
    } = 1;

    [Inject]
    protected MapTooltipController MapTooltipController { get; private set; } = null!;

    [Inject]
    protected UITutorialLocker UITutorialLocker { get; private set; } = null!;

    public virtual void Fade() => CanvasGroup.Alpha = 0.5f;

    public virtual void Reveal() => CanvasGroup.Alpha = 1;

    public virtual void OnTooltipTap()
    {
        if (UITutorialLocker.LockedInteractionTooltip)
        {
            UITutorialLocker.ShowTutorialAlert();
            return;
        }

        if ((IsShowInProgress && !_isAnsweringEarlyTap) || IsHideInProgress)
        {
            return;
        }

        // The callback is taken before closing, so it doesn't depend on the model still being
        // there.
        var callback = Model.TapCallback;
        MapTooltipController.CloseActiveTooltip().SafeForget();
        callback?.Invoke().SafeForget();
    }

    protected override async Flow ShowInitiation()
    {
        CanvasGroup.IsInteractable = true;
        // A bubble that opened unasked lets touches through to the map until HearTapsSoon ends its
        // wait.
        CanvasGroup.BlocksPointer = !Model.IsUnasked;
        Zoom = 1;
        await base.ShowInitiation();
        SceneObject.Rect.AnchorMin = SceneObject.Rect.AnchorMax = new Vector2(0.5f);
    }

    protected override async Flow ShowCompletion()
    {
        if (Model.IsCalledFor)
        {
            PointerEvents.Expect(SceneObject);
        }

        await base.ShowCompletion();
        Canvas.OverridesSorting = true;
        Canvas.SortingKey = new SortingKey(SortingLayer.HUDUnderground, Order);
        Reveal();
        Model.OnTapped += OnTapped;
        if (Model.IsUnasked)
        {
            HearTapsSoon(Model).SafeForget();
        }

        if (Model.Tapped)
        {
            // An early tap skips the pop, so the bubble stands at full size when it is answered.
            Growth = 1;
            _isAnsweringEarlyTap = true;
            OnTapped();
            _isAnsweringEarlyTap = false;
            return;
        }

        Growth = 0.5f;
        await GrowTo(1).With(Ease.OutBack);
    }

    protected override async Flow HideInitiation()
    {
        // Comes before the shrinking, so a tap on the object meanwhile isn't heard.
        Model.OnTapped -= OnTapped;
        CanvasGroup.IsInteractable = false;
        await base.HideInitiation();
        await GrowTo(0).With(Ease.InBack);
    }

    protected override Flow HideCompletion()
    {
        Model.AboutToClose();
        return Flow.Completed;
    }

    protected override void OnDisable() => Model?.OnTapped -= OnTapped;

    /// <summary>
    /// Keeps the model it began with: after the wait the view may show another one, whose touches
    /// this must not switch on.
    /// </summary>
    private async Flow HearTapsSoon(MapTooltipModel model)
    {
        await Flow.Delay(TimeToNotice, model.CancellationToken);
        model.IsUnasked = false;
        if (ReferenceEquals(Model, model))
        {
            CanvasGroup.BlocksPointer = true;
        }
    }

    private ValueTween GrowTo(float size) =>
        Tween.Property(this, static view => view.Growth, static (view, growth) => view.Growth = growth, size, Duration).LiveWith(this);

    private void SetSize(float zoom, float growth) => Transform.LocalScale = new Vector3(zoom * growth, zoom * growth, 1);

    private void OnTapped()
    {
        // Held in a local because OnTooltipTap starts to close the bubble, and Model may have
        // changed when it returns.
        var model = Model;
        OnTooltipTap();
        model.Tapped = false;
    }
}
