using Core.UI.Components;
using Core.UI.Components.Window;
using Engine.Input;
using Game.UI;

namespace Game.Tutorial.Utils;

/// <summary>What lessons wait for when nothing tells them.</summary>
public sealed class TutorialAwaiter
{
    /// <summary>Seconds between two looks, and for a window to settle.</summary>
    public const float TICK_INTERVAL = 0.05f;

    [Inject]
    private WindowManager WindowManager { get; set; } = null!;

    [Inject]
    private TutorialLockManager TutorialLockManager { get; set; } = null!;

    [Inject]
    private UITutorialLocker UITutorialLocker { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    public async Flow WaitFor(Func<bool> predicate, CancellationToken token, float interval = TICK_INTERVAL)
    {
        while (!predicate())
        {
            await Flow.Delay(interval, token);
        }
    }

    public async Flow WaitForWithLock(
        Func<bool> predicate, TutorialLockFlags locked, CancellationToken token, float interval = TICK_INTERVAL)
    {
        using var hold = TutorialLockManager.CreateLock(locked);
        await WaitFor(predicate, token, interval);
    }

    public Flow WaitForAnchor(string anchor, CancellationToken token, float interval = TICK_INTERVAL) =>
        WaitFor(() => AnchorManager.HasAnchor(anchor), token, interval);

    public Flow WaitForAnchorWithLock(
        string anchor, TutorialLockFlags locked, CancellationToken token, float interval = TICK_INTERVAL) =>
        WaitForWithLock(() => AnchorManager.HasAnchor(anchor), locked, token, interval);

    /// <summary>
    /// Takes the player's attention for what they are to be shown, unless they deal with it by themselves until then, or make it
    /// impossible.
    /// </summary>
    /// <param name="isNeedless">Whether they have.</param>
    /// <param name="token">Ends it on the way.</param>
    /// <param name="pause">Seconds in which they are left alone first, and in which others may still come before.</param>
    /// <param name="anchor">The element that is shown. As long as it is missing, others have their turn.</param>
    public async Flow<IDisposable?> TakeTurn(Func<bool> isNeedless, CancellationToken token, float pause = 0, string? anchor = null)
    {
        var end = Clock.Current.Time + pause;
        IDisposable? turn;
        do
        {
            await WaitFor(() => isNeedless() || (Clock.Current.Time >= end && !IsMissing()), token);
            turn = await Attention.TakeUnless(() => isNeedless() || IsMissing(), pause, token);
        }
        while (turn is null && !isNeedless());

        return turn;

        bool IsMissing() => anchor is not null && !AnchorManager.HasAnchor(anchor);
    }

    /// <summary>Nothing is asked of the player meanwhile: what they can't do is refused without a word.</summary>
    public async Flow DelayWithLock(float seconds, TutorialLockFlags locked, CancellationToken token)
    {
        using var hold = TutorialLockManager.CreateLock(locked);
        using var quiet = UITutorialLocker.KeepQuiet();
        await Flow.Delay(seconds, token);
    }

    /// <summary>A finger that already rests on the screen counts, too.</summary>
    public static Flow WaitAnyTap(CancellationToken token) => Flow.WaitUntil(() => InputState.Current.Touches.Count > 0, token);

    /// <summary>Waits until a window for such a model can be used.</summary>
    public async Flow WaitWindowOpen<T>(CancellationToken token)
        where T : WindowModel
    {
        await Flow.WaitUntil(WindowManager.IsActive<T>, token);
        if (WindowManager.GetLifecycle<T>() is { } window)
        {
            await window.ShowCompletion;
            await Flow.Delay(TICK_INTERVAL, token);
        }
    }

    /// <summary>Waits until the window for such a model is gone; not at all if there is none.</summary>
    public async Flow WaitWindowClose<T>(CancellationToken token)
        where T : WindowModel
    {
        if (WindowManager.GetLifecycle<T>() is { } window)
        {
            await window.HideCompletion;
            await Flow.Delay(TICK_INTERVAL, token);
        }
    }
}
