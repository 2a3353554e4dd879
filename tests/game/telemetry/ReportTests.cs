/*
 * Plays one long game, deed by deed from s_deeds, and compares what arrives at a LocalServer with
 * the reports listed there. The constructor points the server config at that server, and Begin
 * lets the game use the network. A "deed" event logged before each later deed marks where its
 * reports start, so ByDeed can sort the received lines afterwards. The server's thread fills
 * _lines while the test runs frames, hence the lock. Deeds build on one another, so their order
 * matters.
 */
using Core.Analytics;
using Core.Items;
using Engine.Net;
using Engine.Platform;
using Game.Analytics;
using Game.Merge;
using Game.Merge.Data;

/// <summary>What players do, and what the server then hears of it. The order of the keys is part of what it understands.</summary>
public sealed class ReportTests : MapFixture
{
    /// <summary>
    /// Names the reports that come before the first marker, as no marker can be logged until the
    /// game runs.
    /// </summary>
    private const string Start = "starts the game";

    /// <summary>
    /// Keys are compared as one text, so a key that is missing, added or moved fails the test.
    /// </summary>
    private const string SessionKeys = "session_from session_till duration status";
    private const string EntityKeys = "object_id object_name object_x object_y";
    private const string MapKeys = EntityKeys + " energy experience payload";
    private const string ItemKeys = "payload item item_name amount source";

    /// <summary>
    /// Each row holds the deed, what does it, and its reports in order. Names must be unique, as
    /// ByDeed uses them as keys. The row that merges needs the piece taken out in the row before,
    /// and the board stays open until the row that closes it.
    /// </summary>
    private static readonly (string Deed, Action<ReportTests> Do, string[] Reports)[] s_deeds =
    [
        (Start, test => test.Begin(),
        [
            "loading_initial frame timer",
            "loading_startup frame timer",
            "user_environment os model name lang cpu system_memory graphics_memory texture_size resolution screen_size screen_dpi shader_level",
            "consumable_coin_hoard " + ItemKeys,
            "consumable_energy_hoard " + ItemKeys,
            "consumable_meta_energy_hoard " + ItemKeys,
            "session_start " + SessionKeys,
            "loading_setuped frame timer",
            "loading_complete frame timer",
        ]),
        ("looks away", _ => Application.Current.SetPaused(true), ["session_close " + SessionKeys]),
        ("comes back", _ => Application.Current.SetPaused(false), ["session_start " + SessionKeys]),
        ("plays for a minute", test => test.Host.Seconds(60), ["session_alive " + SessionKeys]),
        ("looks at a thing that is watched", test => test.Touch(4), ["entity_selected " + EntityKeys]),
        ("clears it away", test => test.Touch(4),
        [
            "clearing_action " + MapKeys,
            "consumable_energy_spend " + ItemKeys,
            "consumable_experience_hoard " + ItemKeys,
            "clearing_reward " + MapKeys,
        ]),
        ("makes a thing better", test => test.Touch(6, times: 2),
        [
            "exploration_action " + MapKeys,
            "consumable_coin_spend " + ItemKeys,
            "consumable_meta_energy_hoard " + ItemKeys,
            "exploration_reward " + MapKeys,
        ]),
        ("lacks what a thing costs", test => test.Touch(8, times: 2), ["click_search type target source"]),
        ("takes a piece out of a storage", test => test.OnBoard(test.TakeOut), ["storage_pop item item_name amount"]),
        ("takes another one out and merges both", test => test.OnBoard(test.Merge),
            ["storage_pop item item_name amount", "consumable_item_spend " + ItemKeys, "consumable_item_hoard " + ItemKeys]),
        ("closes the board", test => test.Close(), ["merge_window_close window_time window_name"]),
        ("gets more pieces than the board holds", _ => Apply(ConsumablePack.Parse("60 Shells1")),
            ["storage_put item item_name amount", "consumable_item_hoard " + ItemKeys]),
        ("gets a passing item", _ => Apply(new TransientPack(Coin, 3)), ["transient_item_hoard " + ItemKeys]),
        ("loses a passing item", _ => Apply(new TransientPack(Coin, -3)), ["transient_item_spend " + ItemKeys]),
        ("gets something for good", _ => Apply(new PermanentPack(Coin, PermanentStatus.Acquired)), ["permanent payload item item_name status source"]),
        ("gets something for an hour", _ => Apply(new UnlimitedPack(Coin, 3600)), ["unlimited payload item item_name period source"]),
        ("has a slow game with a full memory", test => test.Crawl(), ["memory_leakage_detected"]),
    ];

    private readonly List<string> _lines = [];
    private readonly LocalServer _server;

    public ReportTests()
    {
        // Comes first because the config below needs the address, whose port is found at run time.
        _server = new LocalServer(Receive);
        Write("Common/Configs/ServerConfig", $$"""
            { "$type": "ServerConfig", "urls": [{ "server": "KTSServerURL", "production": "{{_server.Url}}" }] }
            """);
        // T has TrackSelection, so choosing it is reported. U pays for turning into d. H asks for
        // a Driftwood5 that the player lacks, which leads to click_search.
        Obstacle('T', "3 Energy", "2 Experience", """{ "$type": "TrackSelection" }""");
        Obstacle('U', "1 Coin", "1 MetaEnergy", """{ "$type": "Upgradable", "nextEntity": "Test/Views/d" }""");
        Obstacle('H', "1 Driftwood5", "1 Coin", """{ "$type": "MultipleEntity" }""");
    }

    /// <summary>
    /// Parsed for its reference alone; the amount of zero plays no part.
    /// </summary>
    private static ItemReference Coin => ConsumablePack.Parse("0 Coin").Reference;

    public override void Dispose()
    {
        // The game goes first, while its server still answers.
        base.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void Each_deed_is_reported_with_its_keys_in_order()
    {
        foreach (var (deed, act, _) in s_deeds)
        {
            if (deed != Start)
            {
                Get<KTS>().LogEvent("deed", new() { ["name"] = deed });
            }

            act(this);
            Host.Frames(1);
        }

        // Closes the last deed; once this marker has arrived, the wait is over.
        Get<KTS>().LogEvent("deed", new() { ["name"] = "the end" });
        Assert.True(SpinWait.SpinUntil(HasAllArrived, TimeSpan.FromSeconds(30)));

        var reports = ByDeed();
        // Reports whose names appear nowhere in the table are left out, but a listed one that
        // turns up under the wrong deed still counts. The "Who" lines show in a failure which deed
        // is meant.
        Assert.Equal(
            s_deeds.SelectMany(row => row.Reports.Prepend($"Who {row.Deed}")),
            s_deeds.SelectMany(row => reports[row.Deed].Where(IsTracked).Prepend($"Who {row.Deed}")));
        // What goes along with all reports stands between timestamp_client and eventType; Skip(1)
        // drops the former itself.
        Assert.Equal(
            "global_coins global_energy global_level global_location global_location_status session_id session_version",
            string.Join(' ', KeysOf(_lines[^1]).SkipWhile(key => key != "timestamp_client").Skip(1).TakeWhile(key => key != "eventType")));
    }

    /// <summary>
    /// "a=1#is#b=2" gives a and b.
    /// </summary>
    private static IEnumerable<string> KeysOf(string line) => line.Split("#is#").Select(pair => pair.Split('=')[0]);

    private static void Apply(IPack pack) => Get<ItemManager>().Apply(new Transaction(pack, "test"));

    /// <summary>
    /// Compares names without keys, so a known report with wrong keys is kept and fails the
    /// comparison.
    /// </summary>
    private static bool IsTracked(string report) => Array.Exists(s_deeds, row =>
        row.Reports.Any(known => known.Split(' ')[0] == report.Split(' ')[0]));

    private void Obstacle(char letter, string cost, string reward, string more) => Thing(
        letter,
        """ "behaviour": { "$type": "Obstacle", "obstacleType": "Tree" }, "picture": "map/objects/driftwood" """,
        $$"""
        { "$type": "InteractionCost", "packs": ["{{cost}}"] }, { "$type": "InteractionReward", "loot": ["{{reward}}"] }, {{more}}
        """);

    private void Begin()
    {
        // In the third row T, U and H stand at x 4, 6 and 8, the numbers that the deeds pass to
        // Touch.
        Enter(
            "wwwwwwwwwww",
            "wssssssssww",
            "wsZsTsUsHsw",
            "wssssssssww",
            "wwwwwwwwwww");
        Http.Current = new NetworkHttp();
    }

    /// <summary>
    /// One tap chooses a thing and the next one acts on it, so a deed on a thing not yet chosen
    /// takes two.
    /// </summary>
    private void Touch(int x, int times = 1)
    {
        for (var i = 0; i < times; i++)
        {
            Tap(x, 2);
            Host.Seconds(1);
        }
    }

    private void OnBoard(Action deed)
    {
        // Opened by the first deed that needs it and found open by the next.
        if (!Get<IMergeContext>().IsBoardOpen)
        {
            Host.Tap("Merge board");
            Host.Seconds(1);
        }

        deed();
        Host.Seconds(0.5);
    }

    private MergeItemRecord TapStorage()
    {
        var context = Get<IMergeContext>();
        // The storage is looked up before the tap and returned, so the caller can read what it
        // holds afterwards.
        var storage = context.Record.Board.Values.First(piece => piece.NotLocked() && piece.HasComponent<StorageItemComponent>());
        Host.Tap(Host.PointOf(context.MergeScreen!.Grid.GetCell(storage)!.SceneObject));
        Host.Seconds(0.5);
        return storage;
    }

    // The first tap chooses it.
    private void TakeOut()
    {
        TapStorage();
        TapStorage();
    }

    private void Merge()
    {
        // TakeOut has left the storage chosen, so a single tap brings out the second piece. With
        // two alike on the board there is a pair to drag together.
        var piece = TapStorage().GetComponent<StorageItemComponent>()!.ContentItem;
        var pair = Get<MergeBoardManager>().GetMergePairPositions(piece, withLocker: false)!;
        Host.Drag(Host.PointOf(pair[0].SceneObject), Host.PointOf(pair[1].SceneObject));
    }

    private void Close()
    {
        Host.Tap("Home");
        Host.Seconds(1);
    }

    private void Crawl()
    {
        Host.ExpectError("memory_leakage_detected");
        // Pretends that 1,073,741,824 is in use. The 250 steps of 0.08 s below add up to 20 s at
        // 12.5 frames a second, slow for long enough to be reported.
        Get<MemoryLeakageTracker>().UsedMemory = () => 1L << 30;
        for (var i = 0; i < 250; i++)
        {
            Host.Clock.Advance(0.08);
            Host.Frames(1);
        }
    }

    private bool HasAllArrived()
    {
        // Sleeps outside the lock, so the server's thread can add lines meanwhile, and runs a
        // frame so that the game goes on sending.
        Thread.Sleep(5);
        Host.Frames(1);
        lock (_lines)
        {
            return _lines.Exists(line => line.EndsWith("=the end"));
        }
    }

    /// <summary>The names of reports with those of their own properties, under the deed that came before them.</summary>
    private Dictionary<string, List<string>> ByDeed()
    {
        var deed = Start;
        var reports = new Dictionary<string, List<string>> { [Start] = [] };
        // Drops the pairs in front of "event". "event=deed#is#name=comes back" then opens the list
        // "comes back", while "event=storage_pop#is#item=1#is#amount=2" is added to the current
        // one as "storage_pop item amount". A line without an event is passed over.
        foreach (var pairs in _lines.Select(line => line.Split("#is#").Select(pair => pair.Split('=')).SkipWhile(pair => pair[0] != "event").ToList()))
        {
            if (pairs is [[_, "deed"], [_, var name]])
            {
                reports[deed = name] = [];
            }
            else if (pairs.Count > 0)
            {
                reports[deed].Add(string.Join(' ', pairs.Skip(1).Select(pair => pair[0]).Prepend(pairs[0][1])));
            }
        }

        return reports;
    }

    private (int Code, string Text) Receive(string method, string path, string body)
    {
        lock (_lines)
        {
            // Runs on the server's thread. The text after "batchParams=" is unescaped before it is
            // split, since the separators arrive escaped as well; "a=1#os#b=2" makes two lines.
            _lines.AddRange(Uri.UnescapeDataString(body.Split("batchParams=")[1]).Split("#os#"));
        }

        return (200, "");
    }
}
