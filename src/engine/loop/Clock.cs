namespace Engine;

/// <summary>
/// All times of the game. Only the loop moves it; tests put a <see cref="HandClock"/> in its place.
/// </summary>
public abstract class Clock
{
    // After a pause (a dragged window border, a breakpoint) the game goes on where it was.
    private const double LongestStep = 0.1;

    private double _scale = 1;
    private double _lastReal;
    private long _beginning;

    /// <summary>The clock of the running game.</summary>
    public static Clock Current { get; set; } = new SystemClock();

    /// <summary>Seconds of game time since the start; stands still while <see cref="Scale"/> is 0.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds of game time that this frame lasts.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds since the start, without pauses and whatever the scale.</summary>
    public double UnscaledTime { get; private set; }

    /// <summary>Seconds that this frame lasts, whatever the scale.</summary>
    public float UnscaledDelta { get; private set; }

    /// <summary>Number of the frame; the first is 1.</summary>
    public long Frame { get; private set; }

    /// <summary>How fast game time runs: 1 as usual, 0 not at all.</summary>
    public float Scale
    {
        get => (float)_scale;
        set => _scale = Math.Max(0, value);
    }

    /// <summary>Real seconds since the start, read at this very moment.</summary>
    public abstract double RealTime { get; }

    /// <summary>
    /// Date and time, with the device's time zone. When somebody sets the device's clock back, this one goes on steadily, so
    /// that nothing stands still that waits for its time.
    /// </summary>
    public DateTimeOffset Now
    {
        get
        {
            var device = DeviceNow;
            return device.AddTicks(Math.Max(0, _beginning - BeginningBy(device)));
        }
    }

    /// <summary>The device's time zone, for dates other than now.</summary>
    public abstract TimeZoneInfo Zone { get; }

    /// <summary>What the device's own clock shows, which anybody can set.</summary>
    protected abstract DateTimeOffset DeviceNow { get; }

    /// <summary>The real time at which this frame began.</summary>
    internal double FrameStart => _lastReal;

    internal void BeginFrame()
    {
        var step = Math.Clamp(RealTime - _lastReal, 0, LongestStep);
        _lastReal = RealTime;
        _beginning = Math.Max(_beginning, BeginningBy(DeviceNow));
        Frame++;
        UnscaledDelta = (float)step;
        UnscaledTime += step;
        Delta = (float)(step * _scale);
        Time += step * _scale;
    }

    // When the real time was zero, by a clock that shows this now. It becomes later when the device has slept.
    private long BeginningBy(DateTimeOffset now) => now.UtcTicks - (long)(RealTime * TimeSpan.TicksPerSecond);
}

/// <summary>The clock of a game that somebody plays.</summary>
public sealed class SystemClock : Clock
{
    private readonly long _start = System.Diagnostics.Stopwatch.GetTimestamp();

    /// <inheritdoc/>
    public override double RealTime => System.Diagnostics.Stopwatch.GetElapsedTime(_start).TotalSeconds;

    /// <inheritdoc/>
    protected override DateTimeOffset DeviceNow => TimeProvider.System.GetLocalNow();

    /// <inheritdoc/>
    public override TimeZoneInfo Zone => TimeZoneInfo.Local;
}

/// <summary>A clock that moves only when told: minutes of play in a few milliseconds.</summary>
public sealed class HandClock : Clock
{
    private double _real;

    /// <summary>The date and time at which the clock starts.</summary>
    public DateTimeOffset Start { get; set; } = new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);

    /// <inheritdoc/>
    public override double RealTime => _real;

    /// <inheritdoc/>
    protected override DateTimeOffset DeviceNow => Start.AddSeconds(_real);

    /// <inheritdoc/>
    public override TimeZoneInfo Zone => TimeZoneInfo.CreateCustomTimeZone("Hand", Start.Offset, null, null);

    /// <summary>Lets this much real time pass; the next frame then lasts that long (a tenth of a second at most).</summary>
    public void Advance(double seconds) => _real += seconds;
}
