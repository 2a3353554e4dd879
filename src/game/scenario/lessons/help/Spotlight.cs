using Core.Common;
using Core.UI.Components;
using Core.UI.Components.Window;
using Core.UI.Tooltips;
using Game.Expedition.Advisor;
using Game.HardHints;
using Game.Module.Tutorial.Triggers;
using Game.UI;

namespace Game.Tutorial.Utils;

/// <summary>Covers the screen but for one element, and has a hand tap there. Nothing else can be used meanwhile.</summary>
public sealed class Spotlight
{
    // Seconds.
    private const float Patience = 10;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private TutorialAwaiter Awaiter { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private IHardHintsManager HardHintsManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>
    /// Ends when the hand is there; all goes when the result is disposed. Until the element comes, nothing is shown, and nothing
    /// keeps the player; after a while it ends without.
    /// </summary>
    /// <param name="owner">Whose hand it is.</param>
    /// <param name="lifted">The anchor of the element, which may still be on its way.</param>
    /// <param name="pointed">The anchor that the hand taps.</param>
    /// <param name="rotation">The hand's, in degrees; at 0 the finger points up.</param>
    /// <param name="token">Ends it on the way.</param>
    /// <param name="transparent">Whether the player still sees the rest.</param>
    /// <param name="delay">Seconds between the light and the hand.</param>
    /// <param name="goBack">What the back button does meanwhile; nothing without it.</param>
    public Flow<Light> Show(
        object owner,
        string lifted,
        string pointed,
        float rotation,
        CancellationToken token,
        bool transparent = false,
        float delay = 0,
        Action? goBack = null)
    {
        return Show(lifted, Point, token, transparent, delay, goBack);

        IDisposable Point() => AdvisorController.HoldMarker(new TutorialUiHandModel(owner, pointed, rotation, hard: true));
    }

    /// <summary>The same with somebody who explains the element, in place of a hand. The player still sees the rest.</summary>
    /// <param name="lifted">The anchor of the element, which may still be on its way.</param>
    /// <param name="makeHint">Makes what is said, as soon as the element is there.</param>
    /// <param name="token">Ends it on the way.</param>
    public Flow<Light> Explain(string lifted, Func<IHardHintModel> makeHint, CancellationToken token)
    {
        return Show(lifted, Speak, token, transparent: true);

        IDisposable Speak()
        {
            // One that nobody waits for may still be there.
            HardHintsManager.CloseHint();
            HardHintsManager.ShowHint(makeHint());
            return new Disposable(HardHintsManager.CloseHint);
        }
    }

    private async Flow<Light> Show(
        string lifted, Func<IDisposable> point, CancellationToken token, bool transparent, float delay = 0, Action? goBack = null)
    {
        var light = new Light(UITutorialLocker);
        var patience = Flow.Delay(Patience, token);
        await Awaiter.WaitFor(() => AnchorManager.HasAnchor(lifted) || patience.IsCompleted, token);
        if (!AnchorManager.HasAnchor(lifted))
        {
            return light;
        }

        try
        {
            var free = goBack is null ? TutorialLockFlags.UI : TutorialLockFlags.UI | TutorialLockFlags.BackButton;
            light.Hold(TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~free));
            light.Hold(WindowManager.ShowVeil(transparent, goBack: goBack));
            Dispatcher.Dispatch(new TooltipEvent(TooltipEvent.HIDE_ACTIVE));
            light.Hold(HighlightUtil.HighlightAnchor(lifted));
            if (delay > 0)
            {
                await Flow.Delay(delay, token);
            }

            // Who may go back could have done so meanwhile.
            if (AnchorManager.HasAnchor(lifted))
            {
                light.Point(point());
            }

            return light;
        }
        catch
        {
            light.Dispose();
            throw;
        }
    }

    /// <summary>What is shown and locked.</summary>
    public sealed class Light(UITutorialLocker locker) : IDisposable
    {
        private readonly Stack<IDisposable> _holds = [];
        private IDisposable? _hand;

        /// <summary>The player has done it, but must not do anything else yet.</summary>
        public void HideHand()
        {
            _hand?.Dispose();
            Hold(locker.KeepQuiet());
        }

        public void Dispose()
        {
            _hand?.Dispose();
            while (_holds.TryPop(out var hold))
            {
                hold.Dispose();
            }
        }

        internal void Hold(IDisposable hold) => _holds.Push(hold);

        /// <summary>The hand, or whoever speaks in its place.</summary>
        internal void Point(IDisposable hand) => _hand = hand;
    }
}
