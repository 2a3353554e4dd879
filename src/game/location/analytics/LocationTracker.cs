/*
 * Turns location and application events into analytics events. Each handler names its event and
 * passes a location to Track, which gathers the parameters, lets the providers add theirs, sets
 * the status and then logs. Some handlers get the location's ID with the event; pause, resume,
 * exit and quit look it up through GetLocation. Dispose flips both listener properties at once.
 */
using Core.Analytics;
using Core.Common;

namespace Game.Location;

/// <summary>Reports where the player is, and what becomes of the locations.</summary>
public sealed class LocationTracker : IEventListener, IDisposable
{
    /// <summary>
    /// Written only by GetLocation, so entering a location doesn't fill it. It stays null until a
    /// lookup has found a model.
    /// </summary>
    private string? _locationId;
    private bool _disposed;

    public bool IsListenerActive => !_disposed;

    public bool IsListenerKilled => _disposed;

    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private ILocationContext Context { get; set; } = null!;

    [Inject]
    private IReadOnlyList<IAnalyticsArgumentsProvider> Providers { get; set; } = null!;

    /// <summary>How far the player is in the location that they are in.</summary>
    private string Status => Context.LocationModel?.Record.State switch
    {
        LocationState.INITIAL or LocationState.ACTIVE_NEW or LocationState.ACTIVE_NOT_PASSED or LocationState.PENDING_UNLOCK => "incomplete",
        LocationState.ACTIVE_PASSED => "completed",
        LocationState.ACTIVE_ON_END_TIMER => "timer",
        _ => "None",
    };

    public void Dispose() => _disposed = true;

    [EventHandler(LocationEvent.UNLOCK)]
    private void OnUnlock(string locationID) => Track("location_unlock", locationID);

    [EventHandler(LocationEvent.TIMER_START)]
    private void OnTimerStart(string locationID) => Track("location_timer_start", locationID);

    [EventHandler(LocationEvent.FINISH)]
    private void OnFinish(string locationID) => Track("location_complete", locationID);

    [EventHandler(LocationEvent.COMPLETE)]
    private void OnComplete(string locationID) => Track("location_finish", locationID);

    [EventHandler(LocationEvent.ENTER)]
    private void OnEnter(string locationID)
    {
        Track("location_enter", locationID);
        KTS.SetParameter("global_location", locationID);
    }

    [EventHandler(ApplicationEventSignal.PAUSE)]
    private void OnPause() => Track("location_pause", GetLocation());

    [EventHandler(ApplicationEventSignal.RESUME)]
    private void OnResume() => Track("location_resume", GetLocation());

    [EventHandler(LocationEvent.EXIT)]
    [EventHandler(ApplicationEventSignal.QUIT)]
    private void OnExit() => Track("location_exit", GetLocation());

    /// <summary>
    /// Stores what it finds as it returns it: with a model whose ID is "a" it gives "a", and still
    /// "a" once the model is gone.
    /// </summary>
    private string? GetLocation() => _locationId = Context.LocationModel?.ID ?? _locationId;

    private void Track(string eventType, string? location)
    {
        // The location goes in before the providers run, and they share this one dictionary in
        // turn, so a later provider sees, and can replace, what is already there.
        var properties = new OrderedDictionary<string, object?> { ["location"] = location };
        foreach (var provider in Providers)
        {
            provider.Append(eventType, properties);
        }

        // Read afresh for each report and set before logging.
        KTS.SetParameter("global_location_status", Status);
        KTS.LogEvent(eventType, properties);
    }
}
