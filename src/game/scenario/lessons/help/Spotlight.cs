using Core.Common;
using Core.UI.Components.Window;
using Game.Expedition.Advisor;
using Game.Module.Tutorial.Triggers;

namespace Game.Tutorial.Utils;

/// <summary>Covers the screen but for one element, and has a hand tap there. Nothing else can be used meanwhile.</summary>
public sealed class Spotlight
{
    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private AdvisorController AdvisorController { get; set; } = null!;

    [Inject]
    private TutorialAwaiter Awaiter { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    /// <summary>Ends when the hand is there; all goes when the result is disposed.</summary>
    /// <param name="owner">Whose hand it is.</param>
    /// <param name="lifted">The anchor of the element, which may still be on its way.</param>
    /// <param name="pointed">The anchor that the hand taps.</param>
    /// <param name="rotation">The hand's, in degrees; at 0 the finger points up.</param>
    /// <param name="token">Ends it on the way.</param>
    /// <param name="transparent">Whether the player still sees the rest.</param>
    /// <param name="delay">Seconds between the light and the hand.</param>
    public async Flow<IDisposable> Show(
        object owner, string lifted, string pointed, float rotation, CancellationToken token, bool transparent = false, float delay = 0)
    {
        var holds = new Stack<IDisposable>();
        var all = new Disposable(() =>
        {
            while (holds.TryPop(out var hold))
            {
                hold.Dispose();
            }
        });
        try
        {
            holds.Push(TutorialLockManager.CreateLock(TutorialLockManager.AllFlags & ~TutorialLockFlags.UI));
            holds.Push(WindowManager.ShowVeil(transparent));
            await Awaiter.WaitForAnchor(lifted, token);
            holds.Push(HighlightUtil.HighlightAnchor(lifted));
            if (delay > 0)
            {
                await Flow.Delay(delay, token);
            }

            holds.Push(AdvisorController.HoldMarker(new TutorialUiHandModel(owner, pointed, rotation, hard: true)));
            return all;
        }
        catch
        {
            all.Dispose();
            throw;
        }
    }
}
