/*
 * Remembers the model of the open tooltip in _model, and the later steps compare their own model
 * with it by reference. A request equal to the open tooltip only closes it; any other hides the
 * previous one and takes over the field in ObserveInitiation. ShowCompletion then starts the wait
 * for a timeout or a press outside, and the hide hooks empty the field.
 */
using Core.UI.Components.Window;
using Engine.Drawing;
using Engine.Input;

namespace Core.UI.Tooltips;

/// <summary>
/// Opens tooltips, one at a time. Opening the one that is open closes it, so a button can simply open its tooltip at
/// every tap.
/// </summary>
public sealed class TooltipController : UIController<TooltipModel>
{
    private TooltipModel? _model;

    [EventHandler(WindowEvent.SHOW_INITIATION)]
    [EventHandler(WindowEvent.SHOW_COMPLETION)]
    public void OnWindow()
    {
        if (_model is { Parameters.RemoveOnWindow: true })
        {
            Hide(_model);
        }
    }

    protected override async Flow ShowInternal<T>(T model)
    {
        if (_model?.ContentEquals(model) == true)
        {
            Hide(_model);
            model.Destroy();
            return;
        }

        await base.ShowInternal(model);
    }

    protected override void ObserveInitiation<T>(T model, UIComponent<T> view)
    {
        if (_model is not null)
        {
            Hide(_model);
        }

        // Taken over after the old one is hidden. Should the old model's hide hooks run later
        // still, Forget finds another reference here and leaves the new tooltip alone.
        _model = model;
    }

    protected override void ShowCompletion<T>(T model, UIComponent<T> view)
    {
        // Another tooltip may have taken over, or this one been hidden, while it was opening; then
        // there is nothing left to time.
        if (IsOpen(model))
        {
            HideInTime(model, view).SafeForget();
        }
    }

    protected override void HideInitiation<T>(T model, UIComponent<T> view) => Forget(model);

    protected override void ObserveCompletion<T>(T model, UIComponent<T> view) => Forget(model);

    private async Flow HideInTime(TooltipModel model, UIComponent view)
    {
        var timeout = model.Parameters.Timeout ?? TooltipParameters.DEFAULT_TIMEOUT;
        await Flow.WhenAny(WatchPresses(model, view), Flow.Delay(timeout, model.CancellationToken));
        // Whichever wait ended first, the tooltip may have been closed or replaced meanwhile, so
        // it is hidden only if still the open one.
        if (IsOpen(model))
        {
            await view.Hide();
        }
    }

    /// <summary>Ends with the first press beside the tooltip and its target.</summary>
    private async Flow WatchPresses(TooltipModel model, UIComponent view)
    {
        // The press that opened the tooltip doesn't count.
        await Flow.NextFrame();
        for (var isInside = true; isInside;)
        {
            await Flow.NextFrame();
            if (!IsOpen(model))
            {
                return;
            }

            // A press on the target is passed over, because the target's own tap may ask for the
            // same tooltip and so close it; hiding it here first would make that tap open it
            // again.
            if (!InputState.Current.AnyWentDown || IsPressed(model.Parameters.Target))
            {
                continue;
            }

            isInside = view is Tooltip tooltip && IsPressed(tooltip.Root);
            if (isInside)
            {
                ((Tooltip)view).OnClick();
            }
        }
    }

    private static bool IsPressed(Transform target)
    {
        // The mouse position is in pixels and the rectangle is brought into world space, so the
        // point goes through the view first. A target that is destroyed or has no rectangle counts
        // as not pressed.
        var eye = Camera.Main?.View ?? View.Default;
        var point = System.Numerics.Vector2.Transform(InputState.Current.MousePosition, eye.FromPixels);
        return target is RectTransform { IsDestroyed: false } rect && rect.Rect.Transform(rect.ToWorld).Contains(point);
    }

    private bool IsOpen(TooltipModel model) => ReferenceEquals(model, _model);

    private void Forget(TooltipModel model)
    {
        if (IsOpen(model))
        {
            _model = null;
        }
    }
}
