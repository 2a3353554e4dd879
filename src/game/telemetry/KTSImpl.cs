/*
 * Builds analytics reports as closures and hands them to Report, which drops them while Active is
 * false, keeps them in _cache while there is no _service, and otherwise runs them at once. Setup
 * creates the service, describes the player and then empties the cache in the order it was filled.
 * SetProperties and LogEvent make the two kinds of record, told apart by eventType. Application
 * signals renew the session on resume and persist on pause and quit.
 */
using Core.Common;
using Core.Common.Collections;
using Core.Common.Scopes;
using Core.Common.Server;
using Core.PlayerProfile;
using Core.Setup;
using Engine.Files;

namespace Core.Analytics;

/// <summary>
/// Turns reports into records for the <see cref="KTSService"/>. What is reported before the player has given their
/// consent waits here.
/// </summary>
[Setup(Grant = [SetupID.Analytics], Dependency = [SetupID.Session, SetupID.GDPR])]
public sealed class KTSImpl : KTS, ISetupable, IDisposable
{
    public const string KEY = "System.Analytics";
    public const string SET_PROPS = "updateUserInfo";
    public const string LOG_EVENT = "logEvent";

    /// <summary>
    /// Kept between events and merged into each one by LogEvent; ordinal sorting makes their order
    /// independent of culture and of who set them first.
    /// </summary>
    private readonly SortedDictionary<string, object?> _parameters = new(StringComparer.Ordinal);
    private readonly List<Action> _cache = [];
    private KTSService? _service;

    /// <summary>
    /// Either source is enough: Constants.Analytics turns reporting on whatever is stored,
    /// otherwise only the stored text "True", as Switch writes it, does.
    /// </summary>
    public bool Active { get; private set; } = Constants.Analytics || Preferences.Current.GetText(KEY) == bool.TrueString;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject(Optional = true)]
    private ServerConfig? ServerConfig { get; set; }

    public bool Switch()
    {
        Active = !Active;
        Preferences.Current.Set(KEY, Active.ToString());
        return Active;
    }

    public Flow<bool> Setup()
    {
        var url = ServerConfig?.Get(Server.KTSServerURL);
        if (string.IsNullOrEmpty(url))
        {
            Log.Warning("[KTS] Service NOT available: server URL is not setuped!");
        }

        // Must be assigned before ReportPlayer, because Report queues for as long as this field is
        // null. That way the player's properties go out ahead of the waiting reports.
        _service = new KTSService(url, ProfileManager.UserID, ProfileManager.UserSeed, Device.Platform, Device.Version);
        ReportPlayer(ProfileManager.UserSeed);
        if (Constants.Admin)
        {
            SetProperty("admin", true);
        }

        _cache.ForEach(report => report());
        _cache.Clear();
        return Flow.FromResult(true);
    }

    /// <summary>Goes on for another player, as after a change of the profile.</summary>
    public void Reinit(string userID, string userSeed)
    {
        // The user changes first, so that the report below already goes out under the new one.
        // Before Setup there is no service, and the report only waits.
        _service?.SetUser(userID, userSeed);
        ReportPlayer(userSeed);
    }

    public void SetProperty(string property, object? value) => SetProperties(new() { [property] = value });

    public void SetProperties(OrderedDictionary<string, object?> properties) => Report(() =>
    {
        using var scope = OrderedDictionaryScope<string, object?>.Create(out var payload);
        payload["eventType"] = SET_PROPS;
        _service!.Send(payload.Merge(properties, ignoreNulls: true));
    });

    public void SetParameter(string parameter, object? value) => _parameters[parameter] = value;

    public void SetParameters(OrderedDictionary<string, object?> parameters)
    {
        foreach (var (parameter, value) in parameters)
        {
            SetParameter(parameter, value);
        }
    }

    public void LogEvent(string @event, OrderedDictionary<string, object?>? properties = null) => Report(() =>
    {
        using var scope = OrderedDictionaryScope<string, object?>.Create(out var payload);
        payload["timestamp_client"] = TimeMachine.NowUnixSeconds();
        payload.Merge(_parameters);
        // Written after the merge, so a parameter named "eventType" or "event" can't replace these
        // two.
        payload["eventType"] = LOG_EVENT;
        payload["event"] = @event;
        _service!.Send(payload.Merge(properties, ignoreNulls: true));
    });

    public void Dispose() => _service?.Dispose();

    private void ReportPlayer(string seed) => SetProperties(new()
    {
        ["platform"] = Device.Platform,
        ["vendor_id"] = Device.VendorID,
        ["profile_seed"] = seed,
        ["current_version"] = Device.Version,
        ["inactive"] = "$$unset",
        ["admin"] = Constants.Admin ? true : null,
    });

    /// <summary>
    /// The only way to the service for reports: their bodies use _service! and rely on being run
    /// from here or from Setup, when it exists.
    /// </summary>
    private void Report(Action report)
    {
        if (!Active)
        {
            return;
        }

        if (_service is null)
        {
            _cache.Add(report);
        }
        else
        {
            report();
        }
    }

    [EventHandler(ApplicationEventSignal.RESUME)]
    private void UpdateSession() => _service?.UpdateSession();

    // After everybody else has reported what the signal means to them.
    [EventHandler(ApplicationEventSignal.PAUSE, Priority = int.MaxValue)]
    [EventHandler(ApplicationEventSignal.QUIT, Priority = int.MaxValue)]
    private void Persist() => _service?.Persist();
}
