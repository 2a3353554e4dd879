/*
 * Starts the attribution SDK and forwards game events to it, while its answers travel back through
 * a queue. Setup needs both an SDK and an app token for the platform; until it succeeds, Track
 * does nothing. The SDK may report into _commands from any thread, and LateTick empties it on the
 * frame. Ten seconds after setup the manager queues a message of its own to refresh the ids.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Core.Analytics;
using Core.Common;
using Core.PlayerProfile;
using Core.Setup;

namespace Adjust;

/// <summary>
/// Tells the attribution service how far players get, and learns from it which advertisement brought them. Without an SDK
/// for the platform its setup fails, which nothing else needs, and events go nowhere.
/// </summary>
[Setup(Grant = [SetupID.Adjust], Dependency = [SetupID.Profile, SetupID.GDPR])]
public sealed partial class AdjustManager : IAdjustManager, ISetupable, ILateTick, IDisposable
{
    // Seconds after which the service should know the device.
    private const float FirstUpdate = 10;

    private readonly ConcurrentQueue<AdjustCallback> _commands = [];
    private readonly CancellationTokenSource _ending = new();
    private IReadOnlyDictionary<string, string> _tokens = new Dictionary<string, string>();

    public bool Available { get; private set; }

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private AdjustTokensConfig TokensConfig { get; set; } = null!;

    [Inject(Optional = true)]
    private KTS? KTS { get; set; }

    [Inject(Optional = true)]
    private IAdjustSdk? Sdk { get; set; }

    private AdjustProfile Profile => ProfileManager.Get<AdjustProfile>();

    public Flow<bool> Setup()
    {
        Log.Info($"[Adjust] Initialize: AdjustID: {Profile.AdjustID}; AdvertID: {Profile.AdvertID}");
        if (Sdk is null || !TokensConfig.AppTokens.TryGetValue(Device.Platform, out var appToken))
        {
            Log.Warning($"[Adjust] Not implemented for current platform: {Device.Platform}");
            return Flow.FromResult(false);
        }

        // Production takes a release build that is neither Debug nor Admin; every other mix
        // reports to the sandbox.
        var isTested = Constants.Debug || Constants.Admin || !Constants.Release;
        var environment = isTested ? AdjustEnvironment.Sandbox : AdjustEnvironment.Production;
        Log.Info($"[Adjust] Environment: {environment}");
        var session = new Dictionary<string, string> { ["app_user_id"] = ProfileManager.UserID, ["app_version"] = Device.Version };
        Sdk.Start(new AdjustSettings(appToken, environment, session, _commands.Enqueue, static text => Log.Info($"[Adjust] {text}")));
        // The config builds a new dictionary, and warns of duplicates, at each read, so the result
        // is kept for Track.
        _tokens = TokensConfig.Tokens;
        // Opens Track, which relies on a started SDK and on the tokens being in place.
        Available = true;
        UpdateLater().SafeForget();
        return Flow.FromResult(true);
    }

    public void Track(string @event, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (Available)
        {
            // The SDK takes only texts. The invariant culture turns 1.5 into "1.5" on every
            // device, and a null value becomes an empty text.
            var texts = (parameters ?? new Dictionary<string, object>()).ToDictionary(
                parameter => parameter.Key,
                parameter => Convert.ToString(parameter.Value, CultureInfo.InvariantCulture) ?? "");
            // An event without a token in the config is sent under its own name.
            Sdk!.Track(_tokens.GetValueOrDefault(@event, @event), texts);
        }
    }

    public void Dispose() => _ending.Cancel();

    private async Flow UpdateLater()
    {
        await Flow.Delay(FirstUpdate, _ending.Token);
        _commands.Enqueue(new UpdateIDs());
    }
}
