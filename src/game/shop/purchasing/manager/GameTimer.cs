namespace Purchasing.Utils;

/// <summary>Calls back once after so many seconds of the game's time, unless it is disposed before.</summary>
public sealed class GameTimer : IDisposable
{
    private readonly CancellationTokenSource _ending = new();
    private readonly double _start = Clock.Current.Time;
    private readonly double _realStart = Clock.Current.RealTime;

    public GameTimer(float duration, Action callback) => Run(duration, callback).SafeForget();

    public double ElapsedGameTime => Clock.Current.Time - _start;

    public double ElapsedRealTime => Clock.Current.RealTime - _realStart;

    public void Dispose() => _ending.Cancel();

    private async Flow Run(float duration, Action callback)
    {
        await Flow.Delay(duration, _ending.Token);
        callback();
    }
}
