using Adjust;
using Core.Common;
using Core.Events;
using Core.Interface.Facebook;
using Core.Interface.Firebase;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Engine.Assets;
using Engine.Drawing;
using Engine.Injection;
using Engine.Platform;
using Game.Analytics;
using Game.Location;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;
using Game.Profile.Events;
using Game.Search;

/// <summary>What happens in the game reaches those who count it, under the names that they know.</summary>
public sealed class TrackerTests : PlayFixture, IAdjustManager, IFacebookManager, IFirebaseManager
{
    private readonly RecordingKTS _recorder = new();
    private readonly List<string> _outside = [];

    public TrackerTests()
    {
        Write("Home", """{ "$type": "HomeLocationConfig", "id": "home" }""");
        Write("Reef", """{ "$type": "ExpeditionLocationConfig", "id": "reef" }""");
        Write("Cave", """{ "$type": "ExpeditionLocationConfig", "id": "cave" }""");
        Write("Map", """{ "$type": "LocationConfigMap", "homeLocation": "Home", "locations": ["Reef", "Cave"] }""");
        OpenContent();
        Start();
    }

    public static TheoryData<Event, string> Milestones => new()
    {
        { new SignalEvent(ApplicationEventSignal.STARTED), "app_opened" },
        { new LevelOfProfileEvent(120, 7), "level_7" },
        { new LocationEvent(LocationEvent.UNLOCK, "reef"), "unlock_episode_0" },
        { new LocationEvent(LocationEvent.COMPLETE, "cave"), "complete_episode_1" },
        { new LocationEvent(LocationEvent.FINISH, "home"), "finish_episode_-1" },
    };

    [Fact]
    public void Each_step_of_the_start_tells_its_frame_and_time()
    {
        foreach (var signal in (string[])[ApplicationEventSignal.STARTUP, ApplicationEventSignal.SETUPED, ApplicationEventSignal.STARTED])
        {
            Frames(2, 0.25);
            Dispatcher.Dispatch(new SignalEvent(signal));
        }

        Assert.Equal(
            ["loading_initial frame=0 timer=0", "loading_startup frame=2 timer=0.5", "loading_setuped frame=4 timer=1", "loading_complete frame=6 timer=1.5"],
            _recorder.Lines.Where(line => line.StartsWith("loading")));
    }

    [Fact]
    public void The_device_is_described_at_the_start()
    {
        SystemServices.Current = new ScriptedServices();
        Screen.Resize(1600, 900);
        Dispatcher.Dispatch(new SignalEvent(ApplicationEventSignal.STARTUP));
        var line = Assert.Single(_recorder.Lines, line => line.StartsWith("user_environment os="));
        Assert.Contains(" lang=en ", line);
        Assert.Contains(" resolution=1600 x 900 screen_size=19.12", line);
        Assert.EndsWith(" screen_dpi=96 shader_level=0", line);
    }

    [Theory]
    [MemberData(nameof(Milestones))]
    public void Milestones_reach_all_outside_services_in_order(Event told, string name)
    {
        Dispatcher.Dispatch(told);
        Assert.Equal([$"Adjust {name}", $"Facebook {name}", $"Firebase {name}"], _outside);
    }

    [Fact]
    public void A_payment_is_told_with_its_price_where_that_is_wanted()
    {
        var purchase = new Purchase(null!, new PurchaseStatistic())
        {
            Metadata = new PurchaseMetadata(new StoreProduct("coins_1", ProductType.Consumable) { Price = 4.125m, Currency = "EUR", TransactionID = "T1" }),
        };
        Dispatcher.Dispatch(new PurchaseEvent(PurchaseEvent.SUCCESS, purchase));
        Assert.Equal(["Facebook purchase 4.12 EUR coins_1 T1", "Adjust purchase"], _outside);
    }

    [Fact]
    public void Searches_tell_what_is_looked_for_and_from_where()
    {
        var tracker = Container.Get<ISearchTracker>();
        tracker.TrackSearch(Hat, SearchSource.ITEM_TOOLTIP);
        tracker.TrackSearch(SearchKind.Quest, "build_pier", "quest_widget");
        Assert.Equal(
            ["click_search type=item target=Hat source=item_tooltip", "click_search type=quest target=build_pier source=quest_widget"],
            _recorder.Lines.TakeLast(2));
    }

    [Fact]
    public void Storages_report_what_comes_and_goes()
    {
        _recorder.Lines.Clear();
        Dispatcher.Dispatch(new MergeItemRecordEvent(MergeItemRecordEvent.UPDATED, new MergeItemRecord(Hat, default), 3));
        Dispatcher.Dispatch(new MergeStorageEvent(MergeStorageEvent.CHANGE, Coin, -1));
        Dispatcher.Dispatch(new MergeStorageEvent(MergeStorageEvent.CHANGE, Coin, 0));
        Assert.Equal([$"storage_put item={Hat} item_name=Hat amount=3", $"storage_pop item={Coin} item_name=Coin amount=1"], _recorder.Lines);
    }

    [Fact]
    public void Closing_the_merge_screen_tells_how_long_it_was_open()
    {
        var tracker = Container.Get<MergeScreenTracker>();
        tracker.ShowScreen();
        Clock.Advance(75);
        tracker.HideScreen();
        Assert.Equal("merge_window_close window_time=75 window_name=MergeScreen", _recorder.Lines[^1]);
    }

    [Theory]
    [InlineData(10, 500, 1)]
    [InlineData(10, 499, 0)]
    [InlineData(20, 500, 0)]
    public void Only_a_slow_game_that_holds_much_memory_raises_the_alarm(int framesPerSecond, long megabytes, int alarms)
    {
        Container.Get<MemoryLeakageTracker>().UsedMemory = () => megabytes << 20;
        Frames(11 * framesPerSecond, 1.0 / framesPerSecond);
        Assert.Equal(alarms, _recorder.Lines.Count(line => line == "memory_leakage_detected"));
        Assert.Equal(alarms * 2, Errors.Count(text => text.Contains("f/10s, 500Mb")));
    }

    void IAdjustManager.Track(string @event, IReadOnlyDictionary<string, object>? parameters) => _outside.Add($"Adjust {@event}");

    void IFacebookManager.Track(string @event, IReadOnlyDictionary<string, object>? parameters) => _outside.Add($"Facebook {@event}");

    void IFacebookManager.TrackPurchase(float price, string currency, string productID, string transactionID) =>
        _outside.Add(FormattableString.Invariant($"Facebook purchase {price} {currency} {productID} {transactionID}"));

    void IFirebaseManager.Track(string @event) => _outside.Add($"Firebase {@event}");

    protected override void Install(Container container)
    {
        container.AddInstance(_recorder);
        container.AddInstance(this, As.Interfaces);
        container.AddInstance(AssetStore.Current.LoadNow<LocationConfigMap>("Map")!);
        container.Add<LoadingTracker>().Eager();
        container.Add<EnvironmentTracker>().Eager();
        container.Add<MarketingTracker>().Eager();
        container.Add<SearchTracker>().Eager();
        container.Add<MemoryLeakageTracker>().Eager();
        container.Add<MergeStorageTracker>().Eager();
        container.Add<MergeScreenTracker>();
    }
}
