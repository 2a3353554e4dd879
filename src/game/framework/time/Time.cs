/*
 * Turns seconds into text for timers and labels. Most formats split a duration with TimeSpan,
 * while u and g read the seconds as a moment and show it in the clock's zone. Unit words come from
 * LITERALS, which SetLiteral can change at any time. PARTS is one scratch list shared by the
 * methods that collect units, so each clears it first and calls must not overlap.
 */
using System.Globalization;

namespace Core.Common;

/// <summary>
/// Writes durations as the short texts of timers and labels. The unit words come from the chosen language.
/// </summary>
public static class Time
{
    /// <summary>
    /// From largest to smallest: LargestUnits takes the following entry as the next smaller unit.
    /// </summary>
    private static readonly TimeInterval[] INTERVALS =
        [TimeInterval.Day, TimeInterval.Hour, TimeInterval.Minute, TimeInterval.Second];

    private static readonly Dictionary<TimeInterval, string> LITERALS = new()
    {
        [TimeInterval.Day] = "{0} d",
        [TimeInterval.Hour] = "{0} h",
        [TimeInterval.Minute] = "{0} m",
        [TimeInterval.Second] = "{0} s",
    };

    private static readonly List<string> PARTS = [];

    /// <summary>Replaces the text of a unit; "{0}" in it stands for the number.</summary>
    public static void SetLiteral(TimeInterval interval, string literal) => LITERALS[interval] = literal;

    /// <summary>
    /// With the default words 90000 seconds become "1 d 1 h".
    /// </summary>
    public static string WidgetFormat(long seconds) => Format(seconds, TimeFormat.d_h_m_s_short, separator: " ");

    public static string Format(long seconds, TimeFormat format, string separator = ":") => format switch
    {
        TimeFormat.dd_hh_mm_ss => Digits(TimeSpan.FromSeconds(seconds), separator),
        TimeFormat.d_h_m_s_short => LargestUnits(seconds, separator),
        TimeFormat.u => LocalDate(seconds).ToString("u", CultureInfo.InvariantCulture),
        TimeFormat.g => LocalDate(seconds).ToString("g", CultureInfo.CurrentCulture),
        _ => "",
    };

    /// <summary>
    /// Two texts for the two fields of a timer widget: days and hours with units, below that bare digits.
    /// </summary>
    public static string[] WidgetPartsFormat(long seconds)
    {
        PARTS.Clear();
        var span = TimeSpan.FromSeconds(seconds);
        if (span.Days >= 1)
        {
            // Zero hours are kept so that both fields are filled: 86400 seconds give "1 d" and "0
            // h".
            AddValue(span, TimeInterval.Day, ignoreZero: false);
            AddValue(span, TimeInterval.Hour, ignoreZero: false);
            return [.. PARTS];
        }

        // Hours and minutes from one hour up, else minutes and seconds: 3725 gives "01" and "02",
        // 125 gives "02" and "05".
        return span.Hours != 0 ? [$"{span.Hours:00}", $"{span.Minutes:00}"] : [$"{span.Minutes:00}", $"{span.Seconds:00}"];
    }

    /// <summary>The largest unit alone, rounded down.</summary>
    public static string SingleFormat(long seconds) => seconds switch
    {
        >= TimeMachine.DAY_IN_S => Literal(TimeInterval.Day, seconds / TimeMachine.DAY_IN_S),
        >= TimeMachine.HOUR_IN_S => Literal(TimeInterval.Hour, seconds / TimeMachine.HOUR_IN_S),
        >= TimeMachine.MINUTE_IN_S => Literal(TimeInterval.Minute, seconds / TimeMachine.MINUTE_IN_S),
        _ => Literal(TimeInterval.Second, seconds),
    };

    /// <summary>
    /// The part within the span, not the total: 90000 seconds have 1 hour here, not 25.
    /// </summary>
    public static int GetValue(TimeSpan span, TimeInterval interval) => interval switch
    {
        TimeInterval.Day => span.Days,
        TimeInterval.Hour => span.Hours,
        TimeInterval.Minute => span.Minutes,
        _ => span.Seconds,
    };

    private static bool AddValue(TimeSpan span, TimeInterval interval, bool ignoreZero = true)
    {
        var value = GetValue(span, interval);
        if (value < 1 && ignoreZero)
        {
            return false;
        }

        PARTS.Add(Literal(interval, value));
        return true;
    }

    private static string LargestUnits(long seconds, string separator)
    {
        // Covers zero and negative input, and guarantees that the search below finds a unit.
        if (seconds < 1)
        {
            return Literal(TimeInterval.Second, 0);
        }

        PARTS.Clear();
        var span = TimeSpan.FromSeconds(seconds);
        // The search also writes: AddValue skips zero units, adds the first other one to PARTS and
        // ends the search by returning true. For 3600 that is "1 h" at index 1.
        var first = Array.FindIndex(INTERVALS, interval => AddValue(span, interval));
        // Only the direct neighbour is tried: 3605 seconds have no minutes, so the text is "1 h"
        // and the 5 seconds are dropped. Seconds have no neighbour.
        if (first + 1 < INTERVALS.Length)
        {
            AddValue(span, INTERVALS[first + 1]);
        }

        return string.Join(separator, PARTS);
    }

    /// <summary>
    /// The sign is dropped part by part: -90 seconds read 00:00:01:30 with the default separator.
    /// </summary>
    private static string Digits(TimeSpan span, string separator) => string.Join(
        separator,
        $"{Math.Abs(span.Days):00}",
        $"{Math.Abs(span.Hours):00}",
        $"{Math.Abs(span.Minutes):00}",
        $"{Math.Abs(span.Seconds):00}");

    private static string Literal(TimeInterval interval, long value) =>
        string.Format(CultureInfo.InvariantCulture, LITERALS[interval], value);

    private static DateTime LocalDate(long seconds) =>
        TimeZoneInfo.ConvertTimeFromUtc(TimeMachine.SecondsToDateTime(seconds), Clock.Current.Zone);
}
