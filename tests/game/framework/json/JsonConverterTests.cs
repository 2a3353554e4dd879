/*
 * Checks the JSON converters one by one through Crate, which has one nullable member per
 * converter. The main test sets a single member by reflection, saves the crate, reads it back and
 * compares text and type with an entry of Forms. Other tests feed hand-written JSON to Crate to
 * fix what is ignored, what is reported through Json.LeftOut and what throws. Apple and Pear are
 * the sample classes, told apart by a class key in the text.
 */
using System.Numerics;
using Core.JsonCore;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public class Apple : JsonConverterTests.IFruit, IMappedListEntry
{
    public int Seeds { get; set; }

    /// <summary>
    /// Looks like a date on purpose: a reader that turned such texts into dates could write it back
    /// in another form.
    /// </summary>
    public string Note { get; set; } = "2026-06-01T12:00:00Z";

    /// <summary>
    /// Computed from Seeds and left out of the JSON. A mapped list saves only its values and
    /// rebuilds the dictionary keys from this property, so Seeds 3 returns under the key "3".
    /// </summary>
    [JsonIgnore]
    public string Key => Seeds.ToString();
}

public sealed class GreenApple : Apple;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class Pear : JsonConverterTests.IFruit;

public sealed class JsonConverterTests
{
    private const string Apple3 = """{"__type":"Apple","Seeds":3,"Note":"2026-06-01T12:00:00Z"}""";

    public interface IFruit;

    [Flags]
    public enum Taste
    {
        None = 0,
        Sweet = 1,
        Sour = 2,
    }

    /// <summary>
    /// Each entry holds a member of Crate, a value for it and the exact JSON expected. Sweet and
    /// Sour combine to 3 and are saved by name, while the number form saves Sour as 2.
    /// </summary>
    public static TheoryData<string, object, string> Forms => new()
    {
        { nameof(Crate.One), new Apple { Seeds = 3 }, Apple3 },
        { nameof(Crate.List), new List<IFruit> { new Pear(), new Apple { Seeds = 3 } }, $$"""[{"__type":"Pear"},{{Apple3}}]""" },
        { nameof(Crate.ByName), new Dictionary<string, IFruit> { ["a"] = new Apple { Seeds = 3 } }, $$"""{"a":{{Apple3}}}""" },
        { nameof(Crate.Counts), new Dictionary<string, int> { ["x"] = 1 }, """{"x":1}""" },
        { nameof(Crate.ByVersion), new Dictionary<Version, int> { [new Version(1, 2)] = 1 }, """{"1.2":1}""" },
        { nameof(Crate.ById), new Dictionary<int, string> { [3] = "c", [-1] = "a" }, """{"3":"c","-1":"a"}""" },
        { nameof(Crate.Mapped), new SortedDictionary<string, Apple> { ["3"] = new() { Seeds = 3, Note = "" } }, """[{"Seeds":3,"Note":""}]""" },
        { nameof(Crate.Set), new HashSet<int> { 5, 6 }, "[5,6]" },
        { nameof(Crate.Taste), Taste.Sweet | Taste.Sour, "\"Sweet, Sour\"" },
        { nameof(Crate.TasteNumber), Taste.Sour, "2" },
        { nameof(Crate.Time), TimeSpan.FromSeconds(90), "\"00:01:30\"" },
        { nameof(Crate.Flat), new Vector2(1.235f, -0.5f), "\"1.235;-0.5\"" },
        { nameof(Crate.Deep), new Vector3(1, 2, 3), "\"1;2;3\"" },
        { nameof(Crate.Version), new Version(1, 2, 3), "\"1.2.3\"" },
    };

    [Theory]
    [MemberData(nameof(Forms))]
    public void Each_converter_has_its_form_and_reads_it_back(string member, object value, string form)
    {
        var property = typeof(Crate).GetProperty(member)!;
        var crate = new Crate();
        // The other members stay null and are not written, so the text holds just the one under
        // test.
        property.SetValue(crate, value);

        var text = Json.Serialize(crate);
        var copy = Json.Deserialize<Crate>(text)!;

        Assert.Equal($$"""{"{{member}}":{{form}}}""", text);
        // Saves the copy again and compares texts, because lists and dictionaries have no equality
        // by content. The type check catches a collection read back as another class.
        Assert.Equal(text, Json.Serialize(copy));
        Assert.Equal(value.GetType(), property.GetValue(copy)!.GetType());
    }

    /// <summary>
    /// An enum name that is unknown, a null and a member that does not exist all leave the crate as
    /// constructed. The unknown name is forgiven only by the converter that works with names; the
    /// number form throws for it, as shown further below.
    /// </summary>
    [Theory]
    [InlineData("""{"Taste":"Salty"}""")]
    [InlineData("""{"Taste":null,"List":null,"Time":null}""")]
    [InlineData("""{"Strange":{"a":1}}""")]
    public void What_says_nothing_changes_nothing(string text)
    {
        Assert.Equal("{}", Json.Serialize(Json.Deserialize<Crate>(text)));
    }

    [Fact]
    public void Objects_of_unknown_classes_are_left_out_and_told_of()
    {
        var leftOut = new List<string>();
        // LeftOut is static, so the handler is taken off again after the reading; otherwise it
        // would go on collecting reports from other tests.
        Json.LeftOut += leftOut.Add;

        var crate = Json.Deserialize<Crate>(
            """{"List":[{"__type":"Plum"},{},{"__type":"Pear"}],"ByName":{"a":{"__type":"Plum"},"b":{"__type":"Pear"}}}""")!;

        Json.LeftOut -= leftOut.Add;
        Assert.IsType<Pear>(Assert.Single(crate.List!));
        Assert.IsType<Pear>(Assert.Single(crate.ByName!).Value);
        // Reports give the position in the source text: the object without a class key is List[1],
        // even though List[0] was dropped before it. The key after the colon is empty when none
        // was given.
        Assert.Equal(["List[0]: Plum", "List[1]: ", "ByName.a: Plum"], leftOut);
    }

    /// <summary>
    /// The class key comes after Seeds in the first object, so the converter cannot choose the
    /// class from the first member alone. One has no key and becomes an Apple, the class named in
    /// its converter, although the property is declared as IFruit.
    /// </summary>
    [Fact]
    public void The_key_of_a_class_may_stand_anywhere_and_one_object_without_it_is_of_the_declared_class()
    {
        var crate = Json.Deserialize<Crate>(
            """{"List":[{"Seeds":1,"__type":"Apple","Note":"2026-06-01"},{"__type":"Pear"}],"One":{"Seeds":2}}""")!;

        Assert.Equal((1, "2026-06-01"), (((Apple)crate.List![0]).Seeds, ((Apple)crate.List[0]).Note));
        Assert.IsType<Pear>(crate.List[1]);
        Assert.Equal(2, Assert.IsType<Apple>(crate.One).Seeds);
    }

    /// <summary>
    /// Pairs a text with a part of the message that it must cause. Positions count the characters
    /// up to the end of the offending token: in the Flat example the name and colon end at 8, and
    /// the three characters of the value lead to 11.
    /// </summary>
    [Theory]
    [InlineData("""{"ById":{"x":"a"}}""", "x")]
    [InlineData("""{"Mapped":[{"Seeds":1},{"Seeds":1}]}""", "same key")]
    [InlineData("""{"Flat":"1"}""", "Error parsing System.Numerics.Vector2 string: 1. Path 'Flat', line 1, position 11.")]
    [InlineData("""{"Flat":{"X":1}}""", "Error parsing System.Numerics.Vector2 object:")]
    [InlineData("""{"TasteNumber":true}""", "Unexpected token Boolean when parsing enum. Path 'TasteNumber', line 1, position 19.")]
    [InlineData("""{"TasteNumber":"Salty"}""", "Error converting value Salty to type")]
    [InlineData("""{"ById":7}""", "Unexpected token Integer in place of StartObject. Path 'ById', line 1, position 9.")]
    [InlineData("""{"Set":7}""", "Unexpected token Integer in place of StartArray.")]
    [InlineData("""{"List":[{"__type":"Pear"}""", "")]
    public void What_can_not_be_read_ends_the_reading_with_a_reason(string text, string reason)
    {
        // ThrowsAny also accepts subclasses, so the converters are free to throw different
        // exceptions as long as the reason is in the message.
        Assert.Contains(reason, Assert.ThrowsAny<Exception>(() => Json.Deserialize<Crate>(text)).Message);
    }

    [Fact]
    public void Numbers_for_the_shell_of_a_database_are_written_without_quotes()
    {
        var converter = new JsonConverterMongo(write: true);

        // The wrapper follows the type of the value, int or long, and an enum is written as its
        // int number.
        Assert.Equal("[NumberInt(7),NumberLong(7),NumberInt(2)]", Json.Serialize(new object[] { 7, 7L, Taste.Sour }, Formatting.None, [converter]));
    }

    /// <summary>
    /// Every member is nullable, value types included, so that an unset one can be told from zero
    /// and left out of the text.
    /// </summary>
    public sealed class Crate
    {
        /// <summary>
        /// The type argument is the class used when the JSON has no class key, which is why it is
        /// Apple and not the interface.
        /// </summary>
        [JsonProperty, JsonConverter(typeof(JsonConverterPolymorphic<Apple>))]
        public IFruit? One { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterPolymorphicList<IFruit>))]
        public List<IFruit>? List { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterPolymorphicDictionary<IFruit>))]
        public Dictionary<string, IFruit>? ByName { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterDictionary<int>))]
        public Dictionary<string, int>? Counts { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterDictionary<Version, int>))]
        public Dictionary<Version, int>? ByVersion { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterIntDictionary<string>))]
        public Dictionary<int, string>? ById { get; set; }

        /// <summary>
        /// Saved as an array without keys, so two entries that compute the same key cannot be read.
        /// </summary>
        [JsonProperty, JsonConverter(typeof(JsonConverterMappedList<Apple>))]
        public SortedDictionary<string, Apple>? Mapped { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterHashSet<int>))]
        public HashSet<int>? Set { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterStringEnum))]
        public Taste? Taste { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterIntEnum))]
        public Taste? TasteNumber { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterTimeSpan))]
        public TimeSpan? Time { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterVector2))]
        public Vector2? Flat { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterVector3))]
        public Vector3? Deep { get; set; }

        [JsonProperty, JsonConverter(typeof(JsonConverterVersion))]
        public Version? Version { get; set; }
    }
}
