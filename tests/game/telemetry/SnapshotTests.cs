using System.Text;
using Core.Common;
using Core.Items;
using Core.PlayerProfile;
using Engine.Files;
using Engine.Net;
using Engine.Platform;
using Newtonsoft.Json.Linq;

/// <summary>Saved games travel to a server and back, and none is lost on the way.</summary>
public sealed class SnapshotTests : DeveloperFixture
{
    private readonly List<JObject> _kept = [];
    private readonly LocalServer _server;
    private bool _isDecoding;

    public SnapshotTests()
    {
        _server = new LocalServer(Answer);
        SetServer("SnapshotsServerURL", _server.Url);
        Keep("old one_1", "0.0.1", "QA");
        Keep("a/b?c_2", "0.0.1", "Dev");
    }

    public override void Dispose()
    {
        SafeFile.BeforeStep = null;
        base.Dispose();
        _server.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_saved_game_comes_back_from_the_server_and_the_one_before_it_is_kept(bool isDecoding)
    {
        _isDecoding = isDecoding;
        Open();
        Game.Tap("Field/Text");
        Game.Type("_rich");
        Ask("Save");
        Assert.Matches("^level_1_rich_01_Jun_12_00$", (string)_kept[^1]["name"]!);
        Assert.Equal(["name", "version", "environment", "data", "tags", "id"], _kept[^1].Properties().Select(property => property.Name));

        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("-40 Coin"), "test"));
        Game.Tap("Load");
        PlayUntil(() => Application.Current.IsQuitAsked);
        Assert.False(Persistence.Exists(SavedStates.EARLIER));
        Begin();
        Assert.Equal(100, Amount("Coin"));
        var old = Assert.Single(Directory.GetFiles(DataFolder.Path, "Profile.json_*"));
        Assert.Contains("\"Amount\":60", File.ReadAllText(old));
    }

    [Fact]
    public void Names_and_ids_may_contain_anything()
    {
        Open();
        Ask("Refresh");
        Use("Snapshots", "Environment/Choice", "Environment/Options/Dev");
        Assert.True(Game.Shows("a/b?c_2"));

        Ask("Delete");
        Assert.Equal(["old one_1"], _kept.Select(snapshot => (string)snapshot["id"]!));
        Assert.True(Game.Shows("Snapshot Deleted"));
    }

    [Fact]
    public void Another_saved_game_takes_the_place_of_one_and_keeps_its_version()
    {
        Open();
        Ask("Refresh");
        Ask("Replace");
        Assert.Equal(("0.0.1", "old one_1"), ((string)_kept[0]["version"]!, (string)_kept[0]["id"]!));
        Assert.StartsWith("level_1_", (string)_kept[0]["name"]!);
    }

    [Fact]
    public void What_can_not_be_read_or_written_changes_nothing_and_the_game_saves_on()
    {
        Open();
        Game.ExpectError("[Snapshots] Failed to load old one_1");
        Ask("Refresh");
        Game.Tap("Load");
        PlayUntil(() => Game.Log.Any(line => line.Text.StartsWith("[Snapshots] Failed to load old one_1")));
        Assert.False(Application.Current.IsQuitAsked);

        Ask("Save");
        Game.ExpectError("The disk refuses");
        Game.Seconds(3);
        SafeFile.BeforeStep = () => throw new IOException("The disk refuses.");
        Game.Tap("Load");
        PlayUntil(() => Game.Log.Any(line => line.Text.StartsWith("[Snapshots] Failed to load 3")));
        SafeFile.BeforeStep = null;
        Assert.False(Application.Current.IsQuitAsked);

        Get<ItemManager>().Apply(new Transaction(ConsumablePack.Parse("7 Coin"), "test"));
        Game.Seconds(5);
        Begin();
        Assert.Equal(107, Amount("Coin"));
    }

    [Fact]
    public void Without_a_server_the_page_says_so()
    {
        SetServer("SnapshotsServerURL", "");
        Open();
        Assert.True(Game.Shows("No server is set"));
    }

    private void Keep(string id, string version, string environment) => _kept.Add(new JObject
    {
        ["id"] = id,
        ["name"] = "kept",
        ["version"] = version,
        ["environment"] = environment,
        ["data"] = "{ no saved game",
        ["tags"] = new JArray(),
    });

    private void Open()
    {
        Begin();
        Http.Current = new NetworkHttp();
        Use("Snapshots");
        Game.Frames(20);
    }

    /// <summary>Taps a button, and plays on until the game knows what the server has by then.</summary>
    private void Ask(string button)
    {
        var before = CountNews();
        Game.Tap(button);
        PlayUntil(() => CountNews() > before);
        Game.Frames(20);

        int CountNews() => Game.Log.Count(line =>
            line.Text.StartsWith("[Snapshots] Snapshot refreshed") || line.Text.StartsWith("[Snapshots] Snapshot deleted"));
    }

    // Servers and disks need real time.
    private void PlayUntil(Func<bool> condition) => Assert.True(SpinWait.SpinUntil(
        () =>
        {
            Thread.Sleep(5);
            Game.Frames(1);
            return condition();
        },
        TimeSpan.FromSeconds(20)));

    private (int Code, string Text) Answer(string method, string path, string body)
    {
        lock (_kept)
        {
            var index = _kept.FindIndex(snapshot => path.EndsWith("/" + Uri.EscapeDataString((string)snapshot["id"]!)));
            if (method == "POST")
            {
                var sent = JObject.Parse(body);
                if (_isDecoding)
                {
                    sent["data"] = Encoding.UTF8.GetString(Convert.FromBase64String((string)sent["data"]!));
                }

                sent["id"] = index < 0 ? $"{_kept.Count + 1}" : _kept[index]["id"];
                _kept.RemoveRange(Math.Max(0, index), index < 0 ? 0 : 1);
                _kept.Insert(index < 0 ? _kept.Count : index, sent);
            }
            else if (method == "DELETE")
            {
                _kept.RemoveAt(index);
            }

            // Some servers leave a hole where one was deleted.
            return (200, method == "GET" ? new JArray(_kept.Prepend(null)).ToString() : "");
        }
    }
}
