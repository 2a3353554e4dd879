/*
 * Checks which analytics line the location tracker sends for each event and which status goes with
 * it. The test class registers itself in the container, so it is both the location context that
 * the tracker reads and a provider of extra arguments. Each test dispatches an event through the
 * container's dispatcher and then looks at what the recorder has kept.
 */
using Core.Common;
using Core.Events;
using Engine.Injection;
using Game.Core;
using Game.Location;

public sealed class LocationTrackerTests : GameFixture, ILocationContext, IAnalyticsArgumentsProvider
{
    private readonly RecordingKTS _recorder = new();
    /// <summary>
    /// One model serves all cases; the status test changes the state in its record instead of
    /// building another.
    /// </summary>
    private readonly CoreModel _reef = new(new ExpeditionLocationConfig(), new CoreRecord("reef"));
    private readonly Container _container = new();

    public LocationTrackerTests()
    {
        _container.Install<EventsInstaller>();
        _container.AddInstance(this);
        _container.AddInstance(_recorder);
        _container.Add<LocationTracker>().Eager();
        _container.Start();
        // The model is set after the start, so the tracker has to read it from the context when an
        // event arrives and can't keep a copy from its creation.
        LocationModel = _reef;
    }

    public static TheoryData<Event, string> Reports => new()
    {
        { new LocationEvent(LocationEvent.UNLOCK, "cave"), "location_unlock location=cave" },
        { new LocationEvent(LocationEvent.TIMER_START, "cave"), "location_timer_start location=cave" },
        { new LocationEvent(LocationEvent.FINISH, "cave"), "location_complete location=cave" },
        { new LocationEvent(LocationEvent.COMPLETE, "cave"), "location_finish location=cave" },
        { new LocationEvent(LocationEvent.ENTER, "cave"), "location_enter location=cave" },
        { new LocationEvent(LocationEvent.EXIT, "cave"), "location_exit location=" },
        { new SignalEvent(ApplicationEventSignal.PAUSE), "location_pause location=" },
        { new SignalEvent(ApplicationEventSignal.RESUME), "location_resume location=" },
        { new SignalEvent(ApplicationEventSignal.QUIT), "location_exit location=" },
    };

    public ILocationModel? LocationModel { get; private set; }

    CancellationTokenSource? ILocationContext.CancellationTokenSource => null;

    string ILocationContext.LocationGuid => "";

    ILocationBase? ILocationContext.LocationBase => null;

    public override void Dispose()
    {
        // The container and what it holds end first, while the base fixture is still whole.
        _container.Dispose();
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Reports))]
    public void What_becomes_of_locations_is_reported_with_what_features_know(Event happened, string report)
    {
        _container.Get<EventDispatcher>().Dispatch(happened);
        // The comparison covers the whole list, so one event gives exactly one line and starting
        // the container gives none. The suffix comes from Append below, which puts its argument
        // after the location.
        Assert.Equal([report + " bag=3"], _recorder.Lines);
    }

    [Theory]
    [InlineData(LocationState.PENDING_UNLOCK, "incomplete")]
    [InlineData(LocationState.ACTIVE_PASSED, "completed")]
    [InlineData(LocationState.ACTIVE_ON_END_TIMER, "timer")]
    [InlineData(LocationState.COMPLETE, "None")]
    [InlineData(null, "None")]
    public void All_reports_say_how_far_the_player_is_where_they_are(string? state, string status)
    {
        // For null the model itself is taken away, so the record's state no longer counts. The
        // event names the cave while the state belongs to the reef: the status tells of the place
        // where the player is, not of the place in the event.
        _reef.Record.State = state!;
        LocationModel = state is null ? null : _reef;
        _container.Get<EventDispatcher>().Dispatch(new LocationEvent(LocationEvent.UNLOCK, "cave"));
        // The status isn't part of the recorded line, so it is read from the parameters.
        Assert.Equal(status, _recorder.Parameters["global_location_status"]);
    }

    void IAnalyticsArgumentsProvider.Append(string eventType, OrderedDictionary<string, object?> parameters) => parameters.Add("bag", 3);
}
