using Engine.Loop;

namespace Engine.Flows;

public partial class Flow
{
    /// <summary>Resumes in the next frame's update phase.</summary>
    public static Flow NextFrame(CancellationToken token = default) =>
        GameLoop.Current.Waits.Add(new FrameWait(), token);

    /// <summary>Resumes after this many seconds of scaled game time; never inside the call, also for 0 seconds.</summary>
    public static Flow Delay(float seconds, CancellationToken token = default) =>
        GameLoop.Current.Waits.Add(new DelayWait(Clock.Current.Time + seconds), token);

    /// <summary>Resumes after this many seconds of unscaled time, whatever the game's speed.</summary>
    public static Flow DelayUnscaled(float seconds, CancellationToken token = default) =>
        GameLoop.Current.Waits.Add(new UnscaledDelayWait(Clock.Current.UnscaledTime + seconds), token);

    /// <summary>Tests the condition in every update phase and resumes when it holds; never inside the call.</summary>
    public static Flow WaitUntil(Func<bool> condition, CancellationToken token = default) =>
        GameLoop.Current.Waits.Add(new ConditionWait(condition), token);

    /// <summary>Resumes at the end of this frame, after drawing.</summary>
    public static Flow EndOfFrame(CancellationToken token = default) =>
        GameLoop.Current.EndOfFrameWaits.Add(new PhaseWait(), token);

    /// <summary>Goes on in the next frame, from whatever thread. Flows never leave the game's thread; tasks do.</summary>
    public static MainThreadSwitch ToMainThread() => default;
}
