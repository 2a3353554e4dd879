using Core.Analytics;
using Core.Common;
using Core.Events;
using Core.JsonCore;
using Core.Setup;
using Engine.Files;
using Engine.Injection;

/// <summary>Sessions follow the player, not the process.</summary>
public sealed class SessionTests : PlayFixture, KTS
{
    private readonly List<string> _events = [];

    bool KTS.Active => true;

    private static List<Session> Saved => Json.Deserialize<List<Session>>(Persistence.LoadUnsafe("Sessions.json")!)!;

    [Fact]
    public void A_session_is_reported_at_its_start_every_minute_and_at_its_end()
    {
        Start();
        Frames(700, 0.1);
        Quit();

        Assert.Equal(["start 1 open 0", "alive 1 open 60", "close 1 closed 70"], _events);
        Assert.Equal(70, Assert.Single(Saved).Duration);
    }

    [Fact]
    public void Who_comes_back_within_five_minutes_goes_on_with_the_same_session()
    {
        Start();
        Clock.Advance(10);
        Signal(ApplicationEventSignal.PAUSE);
        Clock.Advance(300);
        Signal(ApplicationEventSignal.RESUME);
        Clock.Advance(5);
        Signal(ApplicationEventSignal.PAUSE);
        Clock.Advance(301);
        Signal(ApplicationEventSignal.RESUME);

        Assert.Equal(["start 1 open 0", "close 1 closed 10", "start 1 open 10", "close 1 closed 15", "start 2 open 0"], _events);
    }

    [Fact]
    public void Time_out_of_sight_is_no_play_also_when_the_game_ends_there()
    {
        Start();
        Clock.Advance(10);
        Signal(ApplicationEventSignal.PAUSE);
        Clock.Advance(3600);
        Quit();
        Assert.Equal(10, Assert.Single(Saved).Duration);
    }

    [Fact]
    public void Nobody_plays_while_the_computer_sleeps_with_the_game_open()
    {
        Start();
        Frames(700, 0.1);
        Clock.Advance(8 * 3600);
        Frames(600, 0.1);
        Clock.Advance(8 * 3600);
        Quit();
        Assert.Equal(["start 1 open 0", "alive 1 open 60", "close 1 closed 60", "start 2 open 0", "close 2 closed 0"], _events);
    }

    [Fact]
    public void The_game_goes_on_while_the_disk_takes_its_time()
    {
        Start();
        using var gate = new ManualResetEventSlim();
        SafeFile.BeforeStep = gate.Wait;
        Frames(700, 0.1);
        Assert.Equal("alive 1 open 60", _events[^1]);
        gate.Set();
        SafeFile.BeforeStep = null;
        Quit();
        Assert.Equal(70, Assert.Single(Saved).Duration);
    }

    [Fact]
    public void A_session_that_the_game_did_not_outlive_is_closed_at_the_next_start_and_a_hundred_are_kept()
    {
        for (var i = 0; i < 101; i++)
        {
            Start();
        }

        Assert.Equal(["close 100 unclosed 0", "start 101 open 0"], _events.TakeLast(2));
        Assert.Equal((100, 2, 101), (Saved.Count, Saved[0].ID, Saved[^1].ID));
    }

    [Fact]
    public void Whoever_asks_for_it_gets_a_new_session_or_has_all_of_them_forgotten()
    {
        Start();
        Signal(ApplicationEventSignal.RESTART);
        Assert.Equal(["start 1 open 0", "close 1 closed 0", "start 2 open 0"], _events);

        Signal(ApplicationEventSignal.CLEANUP);
        Quit();
        Assert.False(Persistence.Exists("Sessions.json"));
    }

    protected override void Install(Container container)
    {
        container.AddInstance(this, As.Interfaces);
        container.AddSetupable<SessionManager>();
    }

    private void Signal(string type) => Dispatcher.Dispatch(new SignalEvent(type));

    bool KTS.Switch() => true;

    void KTS.SetProperty(string property, object? value)
    {
    }

    void KTS.SetProperties(OrderedDictionary<string, object?> properties)
    {
    }

    void KTS.SetParameter(string parameter, object? value)
    {
    }

    void KTS.SetParameters(OrderedDictionary<string, object?> parameters)
    {
    }

    void KTS.LogEvent(string @event, OrderedDictionary<string, object?>? properties) =>
        _events.Add($"{@event["session_".Length..]} {properties!["session_id"]} {properties["status"]} {properties["duration"]}");
}
