namespace Core.Common;

/// <summary>
/// The clock of every deadline: the device's time, moved by an offset that the saved profile carries.
/// The plain family reads the clock on the wall, the Unix family is the same everywhere on earth.
/// </summary>
public static class TimeMachine
{
    public const long SECOND_IN_MS = 1000;
    public const long DAY_IN_MS = 86400000;
    public const long MINUTE_IN_S = 60;
    public const long HOUR_IN_S = 3600;
    public const long DAY_IN_S = 86400;
    public const long WEEK_IN_DAYS = 7;

    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    /// <summary>Seconds by which the game's time is ahead of the device's.</summary>
    public static long Timelapse { get; set; }

    public static DateTime Now => LocalNow.AddSeconds(Timelapse);

    public static DateTime Today => Now.Date;

    /// <summary>Counts days of the calendar: it steps at local midnight.</summary>
    public static long DayCounter => NowMilliseconds() / DAY_IN_MS;

    private static DateTime LocalNow => Clock.Current.Now.DateTime;

    /// <summary>
    /// When a day of the game ends that begins now: on the next date, at this hour of the clock on the wall. A saved end that
    /// lies later comes from a clock that was ahead, and has to make way for this one.
    /// </summary>
    public static DateTime EndOfDay(int hour) => Today.AddDays(1).AddHours(hour);

    public static long NowSeconds(bool timelapse = true) =>
        TotalSeconds(LocalNow) + (timelapse ? Timelapse : 0);

    public static long NowMilliseconds(bool timelapse = true) =>
        TotalMilliseconds(LocalNow) + (timelapse ? Timelapse * SECOND_IN_MS : 0);

    /// <summary>The "now" of deadlines and saved timestamps.</summary>
    public static long NowUnixSeconds(bool timelapse = true) =>
        Clock.Current.Now.ToUnixTimeSeconds() + (timelapse ? Timelapse : 0);

    public static long NowUnixMilliseconds(bool timelapse = true) =>
        Clock.Current.Now.ToUnixTimeMilliseconds() + (timelapse ? Timelapse * SECOND_IN_MS : 0);

    public static long TotalSeconds(DateTime date) => (long)(date - UNIX_EPOCH).TotalSeconds;

    public static long TotalMilliseconds(DateTime date) => (long)(date - UNIX_EPOCH).TotalMilliseconds;

    public static long TotalUnixSeconds(DateTime date) => TotalSeconds(ToUniversal(date));

    public static long TotalUnixMilliseconds(DateTime date) => TotalMilliseconds(ToUniversal(date));

    /// <summary>What lies beyond the calendar, as in a damaged file, becomes its first or last day.</summary>
    public static DateTime SecondsToDateTime(long seconds) =>
        UNIX_EPOCH.AddSeconds(Math.Clamp(seconds, TotalSeconds(DateTime.MinValue), TotalSeconds(DateTime.MaxValue.Date)));

    // Also for the hour that the clocks skip in spring: the offset can lead into it.
    private static DateTime ToUniversal(DateTime date) => date.Kind == DateTimeKind.Utc
        ? date
        : date - Clock.Current.Zone.GetUtcOffset(DateTime.SpecifyKind(date, DateTimeKind.Unspecified));
}
