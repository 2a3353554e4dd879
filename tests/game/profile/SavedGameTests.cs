/*
 * Reads saved games with the profile reader and its migrations, writes them out again and compares
 * the two JSON trees value by value. Some tests take the saves as they are; others damage the text
 * first and limit how much may be missing afterwards. Read does the round trip, FindLost names the
 * paths that differ, and Count measures a loss in single values. The constructor sets the
 * AssetStore that the items are looked up in, and Dispose clears it.
 */
using System.Text.RegularExpressions;
using Core.JsonCore;
using Core.PlayerProfile;
using Engine.Assets;
using Engine.Injection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

/// <summary>
/// Games that somebody has played: until their first house stands, to the midst of the story, and to its end, where they are
/// owed one of each item. They stay as they were saved: if a test fails here, players would lose their progress, and the
/// change needs a migration or the old name.
/// </summary>
public sealed partial class SavedGameTests : GameFixture
{
    private const string Nameless = "";

    private static readonly string s_text = Load("EndOfStory");

    public SavedGameTests() => AssetStore.Current = AssetStore.OfProgram(typeof(Json).Assembly);

    public override void Dispose()
    {
        // The store is static and would otherwise outlive this test.
        AssetStore.Current = null;
        base.Dispose();
    }

    [Theory]
    [InlineData("FirstHouse")]
    [InlineData("MidstOfStory")]
    [InlineData("EndOfStory")]
    public void Nothing_of_a_saved_game_is_lost(string game)
    {
        var text = Load(game);
        Assert.Empty(FindLost(JObject.Parse(text), Read(text, out var leftOut)));
        Assert.Empty(leftOut);
        // Each asset id in the text must still be in the catalogue, even where the reader itself
        // would not complain.
        Assert.DoesNotContain(Guid().Matches(text), guid => AssetStore.Current.Catalogue.Find(guid.Value) is null);
    }

    [Theory]
    [InlineData("\"?\"")]
    [InlineData("-7.5")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("{}")]
    [InlineData("\"\0\"")]
    [InlineData(Nameless)]
    public void Where_it_is_damaged_it_loses_what_stood_there_and_nothing_else(string damage)
    {
        var whole = JObject.Parse(s_text);
        var places = whole.Descendants().Where(token => token is not JProperty).Select(token => token.Path).ToList();
        // Tries one place in 61. The start depends on the length of the damage, so "?" with its
        // quotation marks hits places 3, 64 and 125, and -7.5 hits 4, 65 and 126.
        for (var i = damage.Length; i < places.Count; i += 61)
        {
            var damaged = (JObject)whole.DeepClone();
            var value = damaged.SelectToken(places[i])!;
            if (damage != Nameless)
            {
                // JRaw writes the damage unchecked, including text that is not valid JSON, such as
                // a bare zero character in a string.
                value.Replace(new JRaw(damage));
            }
            else if (value.Parent is JProperty member)
            {
                // The value stays and its member loses the name. An entry of an array has no name,
                // so the game is read undamaged there.
                member.Replace(new JProperty("", value));
            }

            var after = Read(damaged.ToString(Formatting.None), out _);

            // An item that nobody knows, for example, takes its amount along.
            var around = whole.SelectToken(places[i])!.Ancestors().OfType<JObject>().First();
            // The loss may be as large as the nearest object around the damaged place, and no
            // larger.
            Assert.True(Count(whole) - Count(after) <= Count(around), $"{places[i]} costs {Count(whole) - Count(after)} values");
        }
    }

    [Theory]
    [InlineData("0123456789abcdef0123456789abcdef")]
    [InlineData("")]
    public void An_item_that_the_game_does_not_have_leaves_it_and_nothing_else_does(string unknown)
    {
        var mug = AssetStore.Current.Catalogue.Find("Common/Items/Pots4")!.Guid;
        var after = Read(s_text.Replace(mug, unknown), out var leftOut);
        Assert.NotEmpty(leftOut);
        // ToString indents, which puts the space after the colon that this text relies on.
        Assert.DoesNotContain($"\"Reference\": \"{unknown}\"", after.ToString());
        // Something must go, but no more than four values for each piece between the ids: with two
        // occurrences there are three pieces, hence at most 12.
        Assert.InRange(Count(JObject.Parse(s_text)) - Count(after), 1, 4 * s_text.Split(mug).Length);
    }

    [Theory]
    [InlineData("\"InstanceId\":500000", "\"InstanceId\":\"\"")]
    [InlineData("\"537aa4e118e168267eed4fc0c177f7bd\":{", "\"537aa4e118e168267eed4fc0c177f7be\":{")]
    public void A_house_without_its_number_and_a_quest_without_its_name_have_those_that_are_saved_twice(string whole, string damage)
    {
        var damaged = s_text.Replace(whole, damage);
        // Replace returns the text unchanged if it finds nothing, and the test would then pass
        // without any damage.
        Assert.NotEqual(s_text, damaged);
        Assert.Empty(FindLost(JObject.Parse(s_text), Read(damaged, out _)));
    }

    private static string Load(string game) => File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "profile", game + ".json"));

    private static int Count(JToken json) => ((JContainer)json).Descendants().OfType<JValue>().Count();

    /// <summary>
    /// Matches 32 hexadecimal digits between quotation marks but leaves the marks out, so the match
    /// can be looked up directly.
    /// </summary>
    [GeneratedRegex("(?<=\")[0-9a-f]{32}(?=\")")]
    private static partial Regex Guid();

    /// <summary>
    /// Returns what the game would save after reading the text; leftOut receives what the reader
    /// had to drop.
    /// </summary>
    private static JObject Read(string text, out HashSet<string> leftOut)
    {
        var container = new Container();
        container.Add<ProfileJsonMigration>();
        container.Add<ProfileDataMigration>();
        return JObject.Parse(Json.Serialize(container.Create<ProfileReader>().Read(text, out leftOut)));
    }

    /// <summary>The paths of all values that are gone or have changed.</summary>
    private static IEnumerable<string> FindLost(JObject before, JObject after) => before.Descendants()
        .OfType<JValue>()
        .Where(value => !JToken.DeepEquals(value, after.SelectToken(value.Path)))
        .Select(value => value.Path)
        .Where(path => path != "CurrentVersion");
}
