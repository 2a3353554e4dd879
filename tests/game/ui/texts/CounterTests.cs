/*
 * Checks the timer and the counting number on a single label that each test gets anew. Time passes
 * only through Frames, and NewTimer hooks up handlers that write into _told what the label showed
 * at each event, so that order and number of events can be compared.
 */
using Core.Common;
using Core.UI.Components;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Timer = Core.UI.Components.Timer;

/// <summary>Labels whose numbers move by themselves.</summary>
public sealed class CounterTests : GameFixture
{
    private readonly Ui _text = Ui.New("Text").Text("", 40, default);
    private readonly List<string> _told = [];

    public override void Dispose()
    {
        LoadedScenes.Current.Active.Clear();
        base.Dispose();
    }

    [Fact]
    public void A_countdown_shows_whole_seconds_and_tells_its_end_once()
    {
        var timer = NewTimer();
        timer.Countdown(2, Seconds);
        Assert.Equal("2 s", Shown);

        // Five seconds for a countdown of two: the surplus ones must add neither another 0 nor
        // another end.
        Frames(5, seconds: 1);

        Assert.Equal("0 s", Shown);
        Assert.Equal(["2", "1", "0", "end"], _told);
    }

    [Fact]
    public void A_countdown_that_is_over_from_the_start_says_so_in_the_call()
    {
        // A negative rest is shown as 0. No frame runs after the call, so the end has to be told
        // within it, and without an update before.
        NewTimer().Countdown(() => -5, Seconds);

        Assert.Equal("0 s", Shown);
        Assert.Equal(["end"], _told);
    }

    [Fact]
    public void A_countdown_follows_the_game_s_own_time()
    {
        NewTimer().Countdown(100, Seconds);
        // The frame itself takes no time, so only the shift of the game's clock counts: 100 - 60 =
        // 40.
        TimeMachine.Timelapse += 60;
        Frames(1, seconds: 0);

        Assert.Equal("40 s", Shown);
        Assert.Equal(["100", "40"], _told);
    }

    [Fact]
    public void An_idle_timer_shows_a_duration_that_doesn_t_pass()
    {
        var timer = NewTimer();
        timer.Countdown(5, Seconds);
        // Replaces the countdown that is still running, which would otherwise overwrite the label
        // in the next frames.
        timer.SetIdle(3600, Seconds);

        Frames(3, seconds: 1);

        Assert.Equal("3600 s", Shown);
    }

    [Fact]
    public void A_number_counts_up_to_the_next_one()
    {
        var counter = _text.Add<BurstAnimator>();
        counter.UseNumberGroups = true;
        LoadedScenes.Current.Active.Add(_text);
        counter.Initialize(0);

        counter.Animate(12000, 1);
        // 15 frames are about a quarter of the one second, so 0.75 of it remains. The 50 after
        // that go past the end, where the rest stops at 0.
        Frames(15);
        Assert.InRange(int.Parse(Shown.Replace(" ", "")), 1000, 11000);
        Assert.Equal(0.75f, counter.Remains, 0.02f);

        Frames(50);
        Assert.Equal(("12 000", 0), (Shown, counter.Remains));
    }

    private string Shown => _text.Get<Label>().Text;

    private static string Seconds(long seconds) => $"{seconds} s";

    private Timer NewTimer()
    {
        var timer = _text.Add<Timer>();
        // Reads the label and not the argument, so the text must be up to date before the event is
        // raised. "2 s" is noted as "2".
        timer.TimerUpdate += shown => _told.Add(Shown.Split(' ')[0]);
        timer.TimerComplete += shown => _told.Add("end");
        LoadedScenes.Current.Active.Add(_text);
        Frames(1);
        return timer;
    }
}
