/*
 * Runs the reporting service against a scripted server and checks what arrives there and what
 * waits in the queue files. Answer plays the server: it refuses while _isDown is set, and
 * otherwise splits the upload into records and adds them to _sent. Quit and Start imitate a
 * restart over the same disk. Install writes _address into the server config, so a test has to
 * change it before Start, while _isDown works at any time.
 */
using Core.Analytics;
using Core.Common;
using Core.Common.Server;
using Core.Events;
using Core.Setup;
using Engine.Files;
using Engine.Flows;
using Engine.Injection;
using Engine.Net;

/// <summary>What is reported reaches the server once, in order, or waits on the disk.</summary>
public sealed class KTSTests : PlayFixture
{
    private readonly List<string> _sent = [];
    private bool _isDown;
    private string _address = "https://example.com/events";

    public KTSTests() => Http.Current = new ScriptedHttp(Answer);

    private KTS KTS => Container.Get<KTS>();

    /// <summary>
    /// Goes from file 4 down to file 0, which holds the newest lines, so the result runs from
    /// oldest to newest. The disk is read again at each enumeration.
    /// </summary>
    private static IEnumerable<string> Queue => Enumerable.Range(0, 5).Reverse().SelectMany(File);

    public override void Dispose()
    {
        // The hook is static, so one left behind would fail the writes of whatever runs next.
        SafeFile.BeforeStep = null;
        base.Dispose();
    }

    [Fact]
    public void An_event_carries_the_sessions_numbers_the_global_parameters_and_its_own_properties()
    {
        Start();
        KTS.SetParameter("global_level", 3);
        KTS.SetParameter("global_coins", null);
        KTS.LogEvent("merge", new() { ["item"] = Coin, ["share"] = 0.5f, ["first"] = true, ["none"] = null, ["day"] = DayOfWeek.Friday });
        Seconds(3);

        var seeds = Pairs(_sent[0]).Take(6).Select(pair => pair.Split('=')[0]);
        Assert.Equal(["session_platform", "profile_seed", "kts_g_seed", "kts_s_seed", "kts_s_id", "kts_a_id"], seeds);
        Assert.Contains("eventType=updateUserInfo", _sent[0]);
        Assert.Contains("inactive=$$unset", _sent[0]);
        Assert.DoesNotContain("admin", _sent[0]);
        // A property that is null is left out, as "none" shows, while a global parameter that is
        // null is written with an empty value.
        Assert.Equal(
            [
                "kts_s_id=1", "kts_a_id=2", $"timestamp_client={Clock.Start.ToUnixTimeSeconds()}", "global_coins=", "global_level=3",
                "eventType=logEvent", "event=merge", $"item={Coin.Guid}", "share=0.5", "first=True", "day=Friday",
            ],
            Pairs(_sent[1]).Skip(4));
    }

    [Fact]
    public void Another_player_gets_records_of_their_own()
    {
        Start();

        Container.Get<KTSImpl>().Reinit("other", "seed");
        Seconds(3);

        Assert.Contains("profile_seed=seed", _sent[^1]);
        Assert.Contains("kts_s_id=2", _sent[^1]);
        Assert.Contains("eventType=updateUserInfo", _sent[^1]);
    }

    /// <summary>
    /// Pairs are joined by "#is#" and records by "#os#". In the second row, taking both out once
    /// leaves "#is#x#os#", so the removal has to go on until only "x" remains. In the third, a
    /// final "#os" would form a separator with the "#" that follows the value.
    /// </summary>
    [Theory]
    [InlineData("my\nphone\r\n#is#event=win", "myphoneevent=win")]
    [InlineData("#i#os#s#x#o#is#s#", "x")]
    [InlineData("half#os", "half")]
    [InlineData("#1 #i", "#1 #i")]
    public void Values_can_not_forge_pairs_or_records(string value, string written)
    {
        Start();
        KTS.LogEvent("name", new() { ["device"] = value, ["last"] = 1 });
        Quit();

        Assert.Equal([$"device={written}", "last=1"], Pairs(Queue.Last()).TakeLast(2));
    }

    [Fact]
    public void What_is_reported_before_the_setup_is_sent_after_it()
    {
        Start(setup: false);
        KTS.LogEvent("early");
        Container.Get<ISetupManager>().Setup();
        Seconds(3);

        // The first record is the user info, so the early event comes second.
        Assert.Contains("event=early", _sent[1]);
    }

    [Fact]
    public void After_a_failed_upload_everything_waits_for_the_players_return_and_for_the_next_start()
    {
        _isDown = true;
        Start();
        Log(1);
        Seconds(3);
        Log(2);
        _isDown = false;
        Seconds(10);
        // The server has been up for ten seconds, yet nothing is tried again: after a failure
        // uploads rest until a resume or a new start.
        Assert.Empty(_sent);

        Quit();
        Start();
        Seconds(3);
        Assert.Equal(["1", "2"], Sent());

        _isDown = true;
        Log(3);
        Seconds(3);
        _isDown = false;
        Dispatcher.Dispatch(new SignalEvent(ApplicationEventSignal.RESUME));
        Seconds(3);
        Assert.Equal(["1", "2", "3"], Sent());
        Quit();
        Assert.Empty(Queue);
    }

    [Fact]
    public void Without_an_address_only_the_last_few_hundred_lines_are_kept()
    {
        _address = "";
        Start();
        // Needs the prefix base, since this class hides Log with a helper that reports events.
        Assert.Single(base.Log, line => line.Text == "[KTS] Service NOT available: server URL is not setuped!");
        Log(1, 3000);
        Quit();

        Assert.InRange(Queue.Count(), 250, 500);
        Assert.EndsWith("n=3000", Queue.Last());
    }

    [Fact]
    public void Without_a_connection_five_files_of_two_thousand_lines_keep_the_newest()
    {
        _isDown = true;
        Start();
        // With the user info written at the start, 9999 events make 10000 lines, exactly five full
        // files.
        Log(1, 9999);
        Quit();
        Assert.Equal([2000, 2000, 2000, 2000, 2000], Enumerable.Range(0, 5).Select(i => File(i).Length));

        Log(10000);
        Quit();
        // One more line makes the files move on, and the oldest is dropped with the user info and
        // the numbers 1 to 1999. Number 2000 is then the first left.
        Assert.Equal([1, 2000, 2000, 2000, 2000], Enumerable.Range(0, 5).Select(i => File(i).Length));
        Assert.EndsWith("n=2000", Queue.First());
        Assert.EndsWith("n=10000", Queue.Last());
    }

    [Fact]
    public void Files_that_could_move_on_only_in_part_lose_nothing()
    {
        ExpectError("The disk refuses");
        _isDown = true;
        Start();
        Log(1, 9999);
        Quit();
        var steps = 0;
        SafeFile.BeforeStep = () =>
        {
            // The eighth step on the disk fails, which falls in the middle of moving the files on.
            if (++steps == 8)
            {
                throw new IOException("The disk refuses.");
            }
        };
        Log(10000);
        Dispatcher.Dispatch(new SignalEvent(ApplicationEventSignal.PAUSE));
        // The gap shows how far it came: file 2 has moved on, and file 1 has not yet taken its
        // place.
        Assert.Empty(File(2));

        SafeFile.BeforeStep = null;
        Quit();
        // The next write completes the move, with the same lengths as after an undisturbed one.
        Assert.Equal([1, 2000, 2000, 2000, 2000], Enumerable.Range(0, 5).Select(i => File(i).Length));
    }

    [Fact]
    public void A_file_that_can_not_be_read_and_half_a_line_cost_only_themselves()
    {
        _isDown = true;
        Start();
        Log(1, 4500);
        Quit();
        System.IO.File.Delete(Place(1));
        // A folder in the file's place makes every attempt to read it fail.
        Directory.CreateDirectory(Place(1));
        System.IO.File.AppendAllText(Place(0), "session_platform=Li");

        _isDown = false;
        Start();
        Log(4501);
        Quit();
        Assert.EndsWith("n=4501", Queue.Last());
        Seconds(3);

        // File 2 gives the numbers 1 to 1999 beside the user info, file 0 gives 4000 to 4500, and
        // 4501 is new: 1999 + 501 + 1. The 2000 lines of file 1 are lost.
        Assert.Equal(2501, Sent().Count());
        Assert.DoesNotContain(_sent, line => line.EndsWith("=Li"));
        Directory.Delete(Place(1));
    }

    [Fact]
    public void Whatever_the_disk_refuses_is_written_later_and_the_trouble_told_once()
    {
        _address = "";
        Start();
        Quit();
        // Moves the failure one step further each round, so that different stages of a save are
        // hit.
        for (var failing = 1; failing < 12; failing++)
        {
            var steps = 0;
            SafeFile.BeforeStep = () =>
            {
                if (++steps == failing)
                {
                    throw new IOException("The disk refuses.");
                }
            };
            Log(failing);
            Dispatcher.Dispatch(new SignalEvent(ApplicationEventSignal.PAUSE));
        }

        SafeFile.BeforeStep = null;
        Quit();

        // Each number is there once and in order, so a refused line was neither lost nor written
        // twice.
        Assert.Equal(Enumerable.Range(1, 11).Select(i => $"{i}"), Numbers(Queue));
        Assert.Single(Errors);
    }

    protected override void Install(Container container)
    {
        Write("Common/Configs/ServerConfig", $$"""
            { "$type": "ServerConfig", "urls": [{ "server": "KTSServerURL", "production": "{{_address}}" }] }
            """);
        container.AddFactory(_ => LoadAnew<ServerConfig>("Common/Configs/ServerConfig")).Eager();
        container.AddSetupable<Ready>();
        container.AddSetupable<KTSImpl>();
    }

    private static string Place(int file) => Path.Combine(Persistence.PATH, $"Queue.{file}.txt");

    /// <summary>
    /// A missing file counts as empty, and so does a folder of that name, since Exists is false for
    /// it.
    /// </summary>
    private static string[] File(int index) => System.IO.File.Exists(Place(index)) ? System.IO.File.ReadAllLines(Place(index)) : [];

    private static string[] Pairs(string line) => line.Split("#is#");

    /// <summary>
    /// Looks at the last pair of a line and skips lines where it isn't "n=", such as the user info.
    /// </summary>
    private static IEnumerable<string> Numbers(IEnumerable<string> lines) =>
        lines.Select(line => Pairs(line)[^1]).Where(pair => pair.StartsWith("n=")).Select(pair => pair[2..]);

    private IEnumerable<string> Sent() => Numbers(_sent);

    private new void Log(int from, int count = 1)
    {
        for (var i = 0; i < count; i++)
        {
            KTS.LogEvent("count", new() { ["n"] = from + i });
        }
    }

    /// <summary>
    /// Plays ten frames of 0.1 seconds for each second.
    /// </summary>
    private void Seconds(int seconds) => Frames(seconds * 10, 0.1);

    private HttpResponse Answer(HttpRequest request)
    {
        // Without one, a server that never answers would end all uploads.
        Assert.NotEqual(0, request.TimeoutSeconds);
        if (_isDown)
        {
            return new HttpResponse(request.Url, HttpResult.ConnectionError, Error: "No network");
        }

        // Split before unescaping, so that an escaped "&" within a value doesn't cut the field in
        // two.
        var fields = System.Text.Encoding.UTF8.GetString(request.Body!).Split('&').Select(Uri.UnescapeDataString).ToArray();
        Assert.Equal(["appName", "user_id", "platform", "version", "batchParams"], fields.Select(field => field.Split('=')[0]));
        // Cut off by length and not split at "=", since the records are full of such signs.
        _sent.AddRange(fields[^1]["batchParams=".Length..].Split("#os#"));
        return new HttpResponse(request.Url, HttpResult.Success, 200);
    }

    /// <summary>The sessions and the consent, which other tests look at.</summary>
    [Setup(Grant = [SetupID.Session, SetupID.GDPR], Dependency = [SetupID.Profile])]
    private sealed class Ready : ISetupable
    {
        public Flow<bool> Setup() => Flow.FromResult(true);
    }
}
