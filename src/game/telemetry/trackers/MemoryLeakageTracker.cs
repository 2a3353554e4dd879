using Core.Analytics;

namespace Game.Analytics;

/// <summary>Raises an alarm when the game is slow and holds much memory at the same time, as it does when it leaks.</summary>
public sealed class MemoryLeakageTracker : ITick
{
    private const double IntervalSec = 10;
    private const int TargetFps = 15;
    private const int MemoryLevelMb = 500;
    private const double ToMb = 1.0 / (1 << 20);

    private int _framesCount;
    private double? _previousStatTime;

    /// <summary>How many bytes the game's objects take.</summary>
    public Func<long> UsedMemory { get; set; } = static () => GC.GetTotalMemory(forceFullCollection: false);

    [Inject(Optional = true)]
    private KTS? KTS { get; set; }

    public void Tick()
    {
        // Unscaled time stands still while the game is hidden, when no frames are drawn either.
        var now = Clock.Current.UnscaledTime;
        _previousStatTime ??= now;
        _framesCount++;
        if (now - _previousStatTime > IntervalSec)
        {
            Check(_framesCount);
            _previousStatTime = now;
            _framesCount = 0;
        }
    }

    private void Check(int frames)
    {
        var memory = UsedMemory() * ToMb;
        if (frames > TargetFps * IntervalSec || memory < MemoryLevelMb)
        {
            return;
        }

        var message = FormattableString.Invariant($"memory_leakage_detected {frames}f/{IntervalSec}s, {memory:0}Mb");
        KTS?.LogEvent("memory_leakage_detected");
        Log.Error($"[MemoryLeakageTracker] {message}");
        Log.Exception(new InsufficientMemoryException(message));
    }
}
