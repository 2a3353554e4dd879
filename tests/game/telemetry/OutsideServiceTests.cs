/*
 * Runs the Adjust, Facebook and Firebase managers against this class itself, which plays their
 * SDKs and the KTS and writes down what they are told. Install registers it, and Begin writes the
 * token config, starts the game and runs frames until the setups are ready. A test then calls back
 * into the managers through Elsewhere, from another thread, and runs frames before it looks at the
 * profile, the log or the clock. The switches _hasSdks and _isBroken have to be set before Begin.
 */
using Adjust;
using Core.Analytics;
using Core.Common;
using Core.Facebook;
using Core.Firebase;
using Core.Setup;
using Engine.Flows;
using Engine.Injection;

/// <summary>SDKs of outside services answer on threads of their own; the game hears them in its frames.</summary>
public sealed class OutsideServiceTests : PlayFixture, IAdjustSdk, IFacebookSdk, IFirebaseSdk, KTS
{
    /// <summary>
    /// Shared by two SDKs: Adjust adds "token:" and the parameters, Firebase the bare name, so the
    /// colon tells them apart.
    /// </summary>
    private readonly List<string> _tracked = [];
    private readonly List<string> _reported = [];
    /// <summary>
    /// Null until the manager starts the SDK; the tests report sessions, attributions and deeplinks
    /// through it.
    /// </summary>
    private AdjustSettings? _adjust;
    private Action<bool>? _onVisibility;
    private string? _deviceID;
    private string? _advertID;
    private bool _hasSdks = true;
    /// <summary>
    /// Leaves Facebook uninitialized and makes Firebase answer Outdated; Adjust works all the same.
    /// </summary>
    private bool _isBroken;

    public AdjustAttribution? Attribution { get; private set; }

    string? IAdjustSdk.DeviceID => _deviceID;

    int? IAdjustSdk.TrackingStatus => null;

    bool IFacebookSdk.IsInitialized => !_isBroken;

    bool KTS.Active => true;

    private AdjustProfile Known => Profile.Get<AdjustProfile>();

    [Fact]
    public void Without_an_SDK_for_the_platform_the_services_fail_and_events_go_nowhere()
    {
        _hasSdks = false;
        Begin();
        // One line for each of the three services.
        Assert.Equal(3, Log.Count(line => line.Text.Contains("Not implemented for current platform")));
        Container.Get<IAdjustManager>().Track("level_2");
        Assert.Empty(_tracked);
    }

    [Fact]
    public void An_SDK_that_can_not_run_is_told_and_left_alone()
    {
        _isBroken = true;
        Begin(() => Errors.Count() == 2);
        // The two errors come from separate services, so they are sorted before comparing: "[Fa"
        // precedes "[Fi".
        Assert.Equal(
            ["[FacebookManager] unable to initialize Facebook", "[Firebase] Could not resolve all Firebase dependencies: Outdated"],
            Errors.Order(StringComparer.Ordinal));
        Container.Get<FirebaseManager>().Track("level_5");
        Assert.Empty(_tracked);
    }

    [Fact]
    public void Events_reach_each_service_under_the_name_it_knows()
    {
        Begin();
        Container.Get<IAdjustManager>().Track("level_5", new Dictionary<string, object> { ["share"] = 0.5f });
        Container.Get<IAdjustManager>().Track("level_6");
        Container.Get<FirebaseManager>().Track("level_5");

        // The config lists level_5 twice and the later token wins, hence "last". For level_6 it
        // has none, so the name itself serves as the token.
        Assert.Equal(["last: share=0.5", "level_6:", "level_5"], _tracked);
        Assert.Single(Log, line => line.Text.Contains("'level_5' has more than one token"));
        Assert.Equal(["app_user_id", "app_version"], _adjust!.SessionParameters.Keys);
        Assert.Equal(Profile.UserID, FacebookProperties.Instance.UserID);
    }

    [Fact]
    public void What_the_attribution_service_learns_is_handled_once_a_frame_and_kept()
    {
        // Both IDs are set after Begin, so the SDK has neither to give during the setup.
        Begin();
        (_deviceID, _advertID) = ("device", "advert");
        Elsewhere(() =>
        {
            _adjust!.Report(new AdjustSession(IsSuccess: false, "device", "No network", "now", WillRetry: true));
            _adjust.Report(new AdjustAttribution { Network = " ", AdGroup = "group", CostAmount = 0.25 });
            _adjust.Report(new AdjustManager.Deeplink("isles://reef"));
        });

        // Three reports wait, but this frame takes just the session: the ID is there and the
        // network still empty.
        Frames(1);
        Assert.Equal(("device", ""), (Known.AdjustID, Known.Network));
        Assert.Contains(Log, line => line.Text == "[Adjust] Session Failure\nAdjustID: 'device'\nMessage: 'No network'\nTimestamp: 'now'\nWill Retry: 'True'\n");
        // The blank network becomes "Organic" and the missing campaign "None" in the profile and
        // the client properties, while the adjust event carries the raw values, blank included.
        Frames(1);
        Assert.Equal(("Organic", "None"), (Known.Network, Known.Campaign));
        Assert.Contains("properties client_media_source=Organic client_campaign=None", _reported);
        Assert.Contains(
            "adjust adjust_id= adgroup=group network=  campaign= creative= cost_type= cost_amount=0.25 cost_currency= tracker_name= tracker_token=",
            _reported);
        Frames(1);
        Assert.Contains(Log, line => line.Text == "[Adjust] Deeplink URL: isles://reef");
        Frames(1);
        Assert.Equal("advert", Known.AdvertID);
    }

    [Fact]
    public void Ten_seconds_after_the_start_the_ids_are_asked_for_and_empty_answers_change_nothing()
    {
        Begin();
        Known.AdjustID = "old";
        // 99 frames of 0.1 s make 9.9 s, just short of ten; three more make 10.2 s. As _deviceID
        // is null, the answer is empty and "old" stays.
        Frames(99, 0.1);
        Assert.DoesNotContain(Log, line => line.Text.Contains("Update Adjust ID"));
        Frames(3, 0.1);
        Assert.Equal("old", Known.AdjustID);
        Assert.Contains(Log, line => line.Text == "[Adjust] Update Adjust ID: newID is EMPTY, keeping old: old");
    }

    [Fact]
    public void A_session_only_names_the_network_while_none_is_known()
    {
        Begin();
        Attribution = new AdjustAttribution { Network = "Lantern Ads" };
        // The first session finds no network and takes "Lantern Ads" from Attribution. By the
        // second one Attribution says "Others", which must not replace it. The campaign stays
        // empty throughout.
        for (var i = 0; i < 2; i++)
        {
            Elsewhere(() => _adjust!.Report(new AdjustSession(IsSuccess: true, "device", "", "now")));
            Frames(1);
            Attribution = new AdjustAttribution { Network = "Others" };
        }

        Assert.Equal(("Lantern Ads", ""), (Known.Network, Known.Campaign));
    }

    [Fact]
    public void The_game_stands_still_while_the_screens_of_an_SDK_cover_it()
    {
        Begin();
        // The flag is about the game: false means that it is covered, and time stops.
        foreach (var (isVisible, scale) in new[] { (false, 0f), (true, 1f) })
        {
            Elsewhere(() => _onVisibility!(isVisible));
            Frames(1);
            Assert.Equal(scale, Clock.Scale);
        }
    }

    void IAdjustSdk.Start(AdjustSettings settings) => _adjust = settings;

    void IAdjustSdk.Track(string token, IReadOnlyDictionary<string, string> parameters) =>
        _tracked.Add($"{token}:{string.Concat(parameters.Select(parameter => $" {parameter.Key}={parameter.Value}"))}");

    /// <summary>
    /// Elsewhere waits for its thread, so the answer has been given before this returns.
    /// </summary>
    void IAdjustSdk.RequestAdvertID(Action<string?> answer) => Elsewhere(() => answer(_advertID));

    void IFacebookSdk.Initialize(Action onDone, Action<bool> onVisibility)
    {
        _onVisibility = onVisibility;
        // Reports being done even when _isBroken is set; the failure shows in IsInitialized alone.
        Elsewhere(onDone);
    }

    void IFacebookSdk.ActivateApp()
    {
    }

    Task<FirebaseStatus> IFirebaseSdk.CheckAndFixDependencies() => Task.Run(() => _isBroken ? FirebaseStatus.Outdated : FirebaseStatus.Available);

    void IFirebaseSdk.LogEvent(string name) => _tracked.Add(name);

    bool KTS.Switch() => true;

    void KTS.SetProperty(string property, object? value) => _reported.Add($"{property}={value}");

    void KTS.SetProperties(OrderedDictionary<string, object?> properties) =>
        _reported.Add("properties" + RecordingKTS.Describe(properties));

    void KTS.SetParameter(string parameter, object? value)
    {
    }

    void KTS.SetParameters(OrderedDictionary<string, object?> parameters)
    {
    }

    void KTS.LogEvent(string @event, OrderedDictionary<string, object?>? properties) =>
        _reported.Add(@event + RecordingKTS.Describe(properties));

    protected override void Install(Container container)
    {
        // With As.Self the instance is not registered under the SDK interfaces, which is how a
        // platform without SDKs is played.
        container.AddInstance(this, _hasSdks ? As.Interfaces : As.Self);
        container.AddInstance(LoadAnew<AdjustTokensConfig>("Tokens"));
        container.AddSetupable<Consent>();
        container.AddSetupable<AdjustManager>();
        container.AddSetupable<FacebookManager>();
        container.AddSetupable<FirebaseManager>();
    }

    private static void Elsewhere(Action call)
    {
        // Waits for the thread to end, so the report has been made when the test goes on and its
        // frames can be counted from there. An exception in the call would not reach the test but
        // bring down the process, as it is unhandled on a bare thread.
        var thread = new Thread(() => call());
        thread.Start();
        thread.Join();
    }

    private void Begin(Func<bool>? isOver = null)
    {
        // Has to be written before Start, since Install loads it.
        Write("Tokens", $$"""
            {
              "$type": "AdjustTokensConfig",
              "appTokens": { "{{Device.Platform}}": "app" },
              "tokens": [{ "name": "level_5", "id": "first" }, { "name": "level_5", "id": "last" }]
            }
            """);
        Start();
        if (_hasSdks)
        {
            SpinWait.SpinUntil(() =>
            {
                // Answers from other threads are heard in frames, so waiting must run them. They
                // last zero seconds, which keeps the wait from using up the ten seconds that one
                // test measures.
                Frames(1, seconds: 0);
                return isOver?.Invoke() ?? Container.Get<ISetupManager>().IsReady([SetupID.Adjust, SetupID.Facebook, SetupID.Firebase]);
            });
        }
    }

    /// <summary>
    /// Grants the GDPR step at once, with nobody to ask.
    /// </summary>
    [Setup(Grant = [SetupID.GDPR])]
    private sealed class Consent : ISetupable
    {
        public Flow<bool> Setup() => Flow.FromResult(true);
    }
}
