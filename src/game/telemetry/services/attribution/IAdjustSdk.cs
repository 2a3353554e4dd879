namespace Adjust;

/// <summary>
/// What the game needs of the program that talks to the attribution service. Whoever has one for a platform binds it. It
/// may answer on any thread.
/// </summary>
public interface IAdjustSdk
{
    /// <summary>The service's id of this device; none until it has one.</summary>
    string? DeviceID { get; }

    /// <summary>Which advertisement brought the player; none until the service knows.</summary>
    AdjustAttribution? Attribution { get; }

    /// <summary>Whether the player lets apps track them; none where the platform doesn't ask.</summary>
    int? TrackingStatus { get; }

    void Start(AdjustSettings settings);

    void Track(string token, IReadOnlyDictionary<string, string> parameters);

    /// <summary>Asks the platform for its advertising id.</summary>
    void RequestAdvertID(Action<string?> answer);
}

public enum AdjustEnvironment
{
    /// <summary>What testers do isn't counted, and the log is full of words.</summary>
    Sandbox,
    Production,
}

/// <summary>How the SDK starts.</summary>
/// <param name="AppToken">What the service calls this game.</param>
/// <param name="Environment">Whose play is reported.</param>
/// <param name="SessionParameters">Sent along with every session.</param>
/// <param name="Report">Takes what the SDK learns, on any thread.</param>
/// <param name="Log">Takes the SDK's own messages.</param>
public sealed record AdjustSettings(
    string AppToken,
    AdjustEnvironment Environment,
    IReadOnlyDictionary<string, string> SessionParameters,
    Action<AdjustCallback> Report,
    Action<string> Log)
{
    /// <summary>Whether the SDK tells everything, or errors only.</summary>
    public bool IsVerbose => Environment == AdjustEnvironment.Sandbox;

    public bool LaunchDeferredDeeplink { get; } = true;

    public bool EventBuffering { get; }

    public bool SendInBackground { get; }

    /// <summary>Which of the service's domains the SDK calls first.</summary>
    public string UrlStrategy { get; } = "india";
}
