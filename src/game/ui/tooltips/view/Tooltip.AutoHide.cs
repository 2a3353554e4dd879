using Core.UI.Components.HUD;
using Core.UI.Components.Window;
using Engine.Input;
using Engine.Ui;

namespace Core.UI.Tooltips;

public sealed partial class Tooltip : IEventListener
{
    // Time for a button on the tooltip to do its work.
    public const float TAP_CLOSE_DELAY = 0.25f;

    private CancellationTokenSource? _autoHide;

    /// <summary>Whether a window that opens sends the tooltip away, whatever its model says.</summary>
    public bool HidesOnWindow { get; set; }

    /// <summary>Whether it waits for somebody to close it, whatever the player taps.</summary>
    public bool StaysOpen { get; private set; }

    bool IEventListener.IsListenerActive => Model is not null;

    bool IEventListener.IsListenerKilled => IsDestroyed;

    [EventHandler(TooltipEvent.TURN_OFF_AUTO_HIDE)]
    public void OnAutoHideOff()
    {
        if (_autoHide is not null)
        {
            EndAutoHide();
            StaysOpen = true;
        }
    }

    [EventHandler(TooltipEvent.HIDE_ACTIVE)]
    [EventHandler(HUDEvent.HIDE)]
    public void OnHide()
    {
        // Somebody else has something to show now, and none of its buttons may lead the player away from that.
        CanvasGroup.IsInteractable = false;

        // Nor may the second half of a double-click on it, which would reach the map as the tooltip shrinks.
        PointerEvents.Current.Renew(Transform);
        EndAutoHide();
        Hide().SafeForget();
    }

    [EventHandler(WindowEvent.SHOW_INITIATION)]
    public void OnWindowShowInitiation()
    {
        if (HidesOnWindow && !StaysOpen)
        {
            OnHide();
        }
    }

    // The view may have served before, so nothing of its last use may stay.
    private void PrepareAutoHide()
    {
        EndAutoHide();
        _autoHide = new CancellationTokenSource();
        StaysOpen = false;
    }

    private void EndAutoHide() => CancelAndDispose(ref _autoHide);

    private async Flow AutoHide()
    {
        if (_autoHide is not { Token: var token })
        {
            return;
        }

        var timeout = Model.Parameters.Timeout is > 0 and var seconds ? seconds : TooltipParameters.DEFAULT_TIMEOUT;
        await Flow.WhenAny(WaitForTap(token), Flow.Delay(timeout, token));
        if (!token.IsCancellationRequested)
        {
            EndAutoHide();
            await Hide();
        }
    }

    private static async Flow WaitForTap(CancellationToken token)
    {
        await Flow.NextFrame(token);
        await Flow.WaitUntil(static () => InputState.Current.AnyWentDown, token);
        await Flow.Delay(TAP_CLOSE_DELAY, token);
    }
}
