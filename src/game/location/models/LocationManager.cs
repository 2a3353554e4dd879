/*
 * Builds one model per location on demand and keeps it, so that callers share the same model and
 * record. When the profile has loaded, Initialize requests each configured location, which fills
 * the list of models, and caps the saved end times. Later changes of state go through SetState;
 * those that others must hear of go through Change, which also dispatches an event.
 */
using Core.Common;
using Core.PlayerProfile;

namespace Game.Location;

/// <summary>Knows all locations, and is the one that changes their states.</summary>
public sealed class LocationManager
{
    private readonly List<ILocationModel> _models = [];

    public IReadOnlyList<LocationConfig> Configs => field ??= [.. ConfigMap.GetAllLocations()];

    public IReadOnlyList<ILocationModel> Models => _models;

    /// <summary>The id of the saved destination.</summary>
    public string? Location => Profile.Location;

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private LocationConfigMap ConfigMap { get; set; } = null!;

    [Inject]
    private IReadOnlyList<ILocationFactory> Factories { get; set; } = null!;

    private LocationProfile Profile => ProfileManager.Get<LocationProfile>();

    /// <summary>The location's model, made with its record on the first request.</summary>
    public ILocationModel Get(string id)
    {
        if (_models.Find(known => known.ID == id) is { } model)
        {
            return model;
        }

        var config = ConfigMap.Get(id);
        var factory = Factories.FirstOrDefault(factory => factory.CanCreate(config));
        // The factory's record comes first and the saved one is only the fallback; without a
        // matching factory the next statement throws even if a record was found.
        var record = factory?.Create(config)
            ?? Profile.Get(id)
            ?? throw new InvalidOperationException($"Cannot find or create LocationRecord for '{id}'");
        model = factory?.Create(config, record)
            ?? throw new InvalidOperationException($"No location with id {id}");
        _models.Add(model);
        return model;
    }

    /// <summary>
    /// Null if the model is of another type; an unknown id still throws.
    /// </summary>
    public T? Get<T>(string id)
        where T : class => Get(id) as T;

    /// <summary>
    /// Searches only models already made, and gives the first in order of their making.
    /// </summary>
    public ILocationModel? GetByState(string state) => _models.Find(model => model.Record.State == state);

    /// <summary>
    /// Looking the id up first makes an unknown one throw before the profile is touched.
    /// </summary>
    public void SetDestination(string id) => Profile.Location = ConfigMap.Get(id).ID;

    public void Unlock(string id) => Change(id, LocationState.ACTIVE_NEW, LocationEvent.UNLOCK);

    /// <summary>Gives the player a last day in the location.</summary>
    public void PutTheLocationOnEndTimer(string id)
    {
        // Set before the event goes out, so that listeners to TIMER_START find the new end time.
        Get(id).Record.EndTime = GetEndOfTimer();
        Change(id, LocationState.ACTIVE_ON_END_TIMER, LocationEvent.TIMER_START);
    }

    public void CompleteLocation(string id) => Change(id, LocationState.COMPLETE, LocationEvent.COMPLETE);

    public void FinishLocation(string id) => Change(id, LocationState.ACTIVE_PASSED, LocationEvent.FINISH);

    /// <summary>
    /// Dispatches no event, unlike its neighbours.
    /// </summary>
    public void SetLocationAsNotPassed(string id) => SetState(id, LocationState.ACTIVE_NOT_PASSED);

    public void SetState(string id, string state) => Get(id).Record.State = state;

    [EventHandler(ProfileEventSignal.LOADED)]
    private void Initialize()
    {
        foreach (var config in Configs)
        {
            // The device's clock may have been ahead when the last day began.
            var record = Get(config.ID).Record;
            // An end three days ahead is cut to one day from now; an earlier one, or the 0 of a
            // timer not started, stays.
            record.EndTime = Math.Min(record.EndTime, GetEndOfTimer());
        }
    }

    private static long GetEndOfTimer() => TimeMachine.NowSeconds() + TimeMachine.DAY_IN_S;

    private void Change(string id, string state, string eventType)
    {
        SetState(id, state);
        Dispatcher.Dispatch(new LocationEvent(eventType, id));
    }
}
