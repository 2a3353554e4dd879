/*
 * Checks the profile's data in memory: when it counts as changed, how its records are made and
 * found, and whether copies and JSON carry everything that is saved. The mark for a change,
 * ProfileRecord.Dirty, is static and shared by profiles and records, so tests reset it after their
 * setup and before the step they judge. SampleRecord supplies the awkward cases: collections
 * without setters, nested records and a property typed as the base class.
 */
using Core.Common;
using Core.JsonCore;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Game.Profile;
using Newtonsoft.Json;

public sealed class ProfileTests : GameFixture
{
    [Fact]
    public void Only_a_real_change_marks_the_profile()
    {
        var profile = new Profile("id");
        ProfileRecord.Reset();

        // Values equal to the present ones must not mark the profile, or it would be saved for
        // nothing.
        profile.Timelapse = 0;
        profile.UserID = "i" + "d";
        Assert.False(ProfileRecord.Dirty);

        profile.Timelapse = 1;
        Assert.True(ProfileRecord.Dirty);
    }

    [Fact]
    public void There_is_one_record_of_each_class_and_making_it_marks_the_profile()
    {
        var profile = new Profile("id");
        ProfileRecord.Reset();

        var record = profile.Get<SampleRecord>();

        Assert.True(ProfileRecord.Dirty);
        Assert.Same(record, profile.Get<SampleRecord>());
        Assert.Same(record, profile.Find<IProfileParameterProvider>().Single());
        // The profile has parameters of its own; those of its records follow them.
        Assert.Equal("sample", profile.Parameters.Last().Key);
    }

    [Fact]
    public void A_profile_without_an_id_gets_that_of_the_device()
    {
        // An id of blanks counts as missing. It is replaced, but also logged as an error.
        Assert.Equal(Device.UserID, new Profile(" ").UserID);
        Assert.Equal(["[Profile] User ID is EMPTY"], Errors);
    }

    [Fact]
    public void A_copy_has_everything_saved_shares_nothing_and_marks_nothing()
    {
        var profile = new Profile("id") { Timelapse = 5 };
        var record = profile.Get<SampleRecord>();
        record.Names.Add("a");
        record.Inner.Add(3, [new SampleRecord { Count = 7 }]);
        // The text is taken before the copy and compared after the original was changed in its
        // set, its dictionary and a nested record. A copy that shared any of these would give
        // another text.
        var text = Json.Serialize(profile);
        ProfileRecord.Reset();

        var copy = SavedCopy.Of(profile);
        Assert.False(ProfileRecord.Dirty);
        record.Names.Add("b");
        record.Inner[3][0].Count = 8;
        record.Inner.Add(4, []);

        Assert.Equal(text, Json.Serialize(copy));
    }

    [Fact]
    public void Everything_saved_can_be_read_also_what_has_no_setter()
    {
        var profile = new Profile("id");
        var record = profile.Get<SampleRecord>();
        record.Names.Add("a");
        record.Inner.Add(3, [new SampleRecord { Count = 7 }]);

        var text = Json.Serialize(profile);

        // Comparing texts covers what has no setter too: had the reader skipped these collections,
        // they would be empty in the second text.
        Assert.Equal(text, Json.Serialize(Json.Deserialize<Profile>(text)));
    }

    [Fact]
    public void Every_record_of_the_game_can_be_copied()
    {
        // Found by reflection, so a new record class in the game's assembly is covered without a
        // change here.
        var records = typeof(ProfileRecord).Assembly.GetTypes()
            .Where(type => type is { IsAbstract: false } && type.IsAssignableTo(typeof(ProfileRecord)));
        foreach (var type in records)
        {
            // Some are made for one thing, which they name by its id.
            var isNamed = type.GetConstructor([typeof(string)]) is not null;
            // A record needs a constructor with one string or one without parameters, which may be
            // private. With neither, this throws and the test fails.
            var record = (ProfileRecord)(isNamed ? Activator.CreateInstance(type, "id") : Activator.CreateInstance(type, nonPublic: true))!;
            Assert.Equal(Json.Serialize<object>(record), Json.Serialize<object>(SavedCopy.Of(record)));
        }
    }

    [JsonPolymorph(JsonPolymorphAttribute.TYPE)]
    public sealed class SampleRecord : ProfileRecord, IProfileParameterProvider
    {
        [JsonProperty("Names")]
        public HashSet<string> Names { get; } = [];

        [JsonProperty("Inner")]
        public Dictionary<int, SampleRecord[]> Inner { get; } = [];

        [JsonProperty("Count")]
        public int Count { get; set; }

        /// <summary>
        /// Declared as the base class but holding a derived record, so the converter must write and
        /// find the real type.
        /// </summary>
        [JsonProperty("Other"), JsonConverter(typeof(JsonConverterPolymorphic<ProfileRecord>))]
        public ProfileRecord Other { get; } = new PlayerRecord { Level = 3 };

        public IEnumerable<KeyValuePair<string, string>> Parameters => [new("sample", $"{Count}")];
    }
}
