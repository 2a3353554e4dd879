/*
 * Checks TimeMachine, which gives the current time as dates and counts, and Time, which turns
 * seconds into display text. The clock tests first set the fixture's Clock.Start,
 * Engine.Clock.Current or Timelapse, because the answers of TimeMachine depend on them. The format
 * tests pass seconds in and compare the text that comes out.
 */
using Core.Common;

public sealed class TimeTests : GameFixture
{
    [Fact]
    public void Unix_time_is_the_same_everywhere_and_the_plain_one_reads_the_clock_on_the_wall()
    {
        // Half past midnight at +02:00 is still 22:30 on 31 May in UTC. So the wall-clock count is
        // 7200 seconds ahead of Unix time, and Today must be 1 June.
        Clock.Start = new DateTimeOffset(2026, 6, 1, 0, 30, 0, TimeSpan.FromHours(2));

        Assert.Equal(7200, TimeMachine.NowSeconds() - TimeMachine.NowUnixSeconds());
        Assert.Equal(TimeMachine.NowUnixSeconds(), TimeMachine.TotalUnixSeconds(TimeMachine.Now));
        Assert.Equal(new DateTime(2026, 6, 1), TimeMachine.Today);
    }

    [Fact]
    public void An_hour_that_the_clocks_skip_in_spring_can_be_counted()
    {
        var start = TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 2, 0, 0), 3, 29);
        var end = TimeZoneInfo.TransitionTime.CreateFixedDateRule(new DateTime(1, 1, 1, 3, 0, 0), 10, 25);
        var summer = TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
            DateTime.MinValue.Date, DateTime.MaxValue.Date, TimeSpan.FromHours(1), start, end);
        // This zone jumps from 02:00 to 03:00 on 29 March, so 02:30 does not exist there and
        // counts with the standard offset of zero. In July the extra hour applies and noon becomes
        // 11:00 UTC. The remainder by 86400 drops the whole days.
        global::Engine.Clock.Current = new ClockIn(TimeZoneInfo.CreateCustomTimeZone("Summer", TimeSpan.Zero, null, null, null, [summer]));

        Assert.Equal(2.5 * 3600, TimeMachine.TotalUnixSeconds(new DateTime(2026, 3, 29, 2, 30, 0)) % 86400);
        Assert.Equal(11 * 3600, TimeMachine.TotalUnixSeconds(new DateTime(2026, 7, 1, 12, 0, 0)) % 86400);
    }

    [Fact]
    public void The_offset_moves_every_clock_unless_it_is_left_out()
    {
        var before = TimeMachine.Now;
        TimeMachine.Timelapse = 3600;

        Assert.Equal(before.AddHours(1), TimeMachine.Now);
        Assert.Equal(3600, TimeMachine.NowUnixSeconds() - TimeMachine.NowUnixSeconds(timelapse: false));
        Assert.Equal(3600_000, TimeMachine.NowMilliseconds() - TimeMachine.NowMilliseconds(timelapse: false));
    }

    /// <summary>
    /// Counts outside the range of DateTime are clamped to its first and last year. The third
    /// number is noon UTC on 1 June 2026, far enough from New Year that no zone can change the
    /// year.
    /// </summary>
    [Fact]
    public void No_number_leads_beyond_the_calendar() => Assert.Equal(
        (1, 9999, 2026),
        (TimeMachine.SecondsToDateTime(long.MinValue).Year, TimeMachine.SecondsToDateTime(long.MaxValue).Year, TimeMachine.SecondsToDateTime(1780315200).Year));

    [Fact]
    public void Time_goes_on_steadily_when_the_device_s_clock_is_set_back_and_leaps_after_a_sleep()
    {
        Frames(1);
        var start = TimeMachine.NowUnixSeconds();
        Clock.Start -= TimeSpan.FromDays(1);
        Frames(10, seconds: 1);
        Assert.Equal(start + 10, TimeMachine.NowUnixSeconds());

        // The clock was a day behind, so moving it on by 32 hours puts it 8 hours ahead of steady
        // time. Only those 8 hours may show, on top of the 20 seconds of frames.
        Clock.Start += TimeSpan.FromDays(1) + TimeSpan.FromHours(8);
        Frames(10, seconds: 1);
        Assert.Equal(start + 20 + (8 * 3600), TimeMachine.NowUnixSeconds());
    }

    /// <summary>
    /// 93784 seconds are 1 d 2 h 3 min 4 s, and the text stops after two units. A next unit of zero
    /// is dropped: 7230 is 2 h 0 min 30 s and gives only 2 h.
    /// </summary>
    [Theory]
    [InlineData(93784, "1 d:2 h")]
    [InlineData(86400, "1 d")]
    [InlineData(7230, "2 h")]
    [InlineData(45, "45 s")]
    [InlineData(0, "0 s")]
    [InlineData(-5, "0 s")]
    public void Short_durations_name_the_largest_unit_and_the_next(long seconds, string expected) =>
        Assert.Equal(expected, Time.Format(seconds, TimeFormat.d_h_m_s_short));

    [Theory]
    [InlineData(TimeFormat.dd_hh_mm_ss, "01:02:03:04")]
    [InlineData(TimeFormat.u, "1970-01-02 04:03:04Z")]
    public void Other_formats_show_every_digit(TimeFormat format, string expected)
    {
        // The u case needs a fixed zone: 93784 seconds after the epoch is 02:03:04 in UTC and
        // 04:03:04 at +02:00.
        Clock.Start = new DateTimeOffset(2026, 6, 1, 0, 0, 0, TimeSpan.FromHours(2));
        Assert.Equal(expected, Time.Format(93784, format));
    }

    /// <summary>
    /// From a day up the parts are days and hours, from an hour up hours and minutes, below that
    /// minutes and seconds. 18420 is 5 h 7 min, hence 05 and 07.
    /// </summary>
    [Theory]
    [InlineData(90000, "1 d", "1 h")]
    [InlineData(86400, "1 d", "0 h")]
    [InlineData(18420, "05", "07")]
    [InlineData(3600, "01", "00")]
    [InlineData(3599, "59", "59")]
    public void A_widget_gets_two_texts(long seconds, string first, string second) =>
        Assert.Equal([first, second], Time.WidgetPartsFormat(seconds));

    [Theory]
    [InlineData(172799, "1 d")]
    [InlineData(5400, "1 h")]
    [InlineData(59, "59 s")]
    public void A_single_unit_is_rounded_down(long seconds, string expected) =>
        Assert.Equal(expected, Time.SingleFormat(seconds));

    [Fact]
    public void A_language_can_bring_its_own_units()
    {
        Time.SetLiteral(TimeInterval.Minute, "{0} min");
        Assert.Equal("2 min", Time.WidgetFormat(120));
        Time.SetLiteral(TimeInterval.Minute, "{0} m");
    }

    private sealed class ClockIn(TimeZoneInfo zone) : Clock
    {
        public override double RealTime => 0;

        public override TimeZoneInfo Zone => zone;

        protected override DateTimeOffset DeviceNow => default;
    }
}
