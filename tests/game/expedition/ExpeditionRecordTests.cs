/*
 * Checks what an ExpeditionRecord keeps of a map and how it looks as JSON. The tests add, move,
 * lock and remove entities by number in _record, which is new for each test, and then read its
 * collections or send it through Json and back. A feature can keep a record of its own inside,
 * fetched with GetCustom: Nests is one that remembers entities, Keyless one that is refused.
 */
using Core.JsonCore;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Location;
using Newtonsoft.Json.Linq;

/// <summary>What is saved of a map.</summary>
public sealed class ExpeditionRecordTests : PlayFixture
{
    private readonly ExpeditionRecord _record = new("P");

    [Fact]
    public void A_new_one_has_every_key()
    {
        var json = JObject.Parse(Json.Serialize(_record));
        // Empty collections must be written too, and in their own shape: the first group as
        // arrays, the second as objects.
        Assert.All(["RemovedEntities", "UnlockedEntities", "LockedEntities", "CustomRecords"], key => Assert.Empty((JArray)json[key]!));
        Assert.All(["AddedEntities", "MovedEntities", "EntityInteractions"], key => Assert.Empty((JObject)json[key]!));
        Assert.All(["EntityProcessRecord", "Items", "Rechargeables"], key => Assert.IsType<JObject>(json[key]));
    }

    [Fact]
    public void It_comes_back_as_it_was_written()
    {
        _record.AddAddedEntities(new EntityRecord(500000, "Views/Hut", new AxialPosition(5, -7), ["home"]));
        _record.AddMovedEntities(3, new AxialPosition(1, 2));
        _record.GetEntityInteractionRecord(4).AddItem(Coin);
        var json = JObject.Parse(Json.Serialize(_record));
        // The cell is written as 5;-7 within an EntityRecord, but as an object with X and Y under
        // MovedEntities. The text is compared exactly, so a renamed or reordered property fails
        // here as well.
        Assert.Equal("""{"InstanceId":500000,"Asset":"Views/Hut","Position":"5;-7","Tags":["home"],"_locked":false}""", json["AddedEntities"]!["500000"]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal("""{"X":1,"Y":2}""", json["MovedEntities"]!["3"]!.ToString(Newtonsoft.Json.Formatting.None));

        var read = Json.Deserialize<ExpeditionRecord>(json.ToString())!;
        Assert.Equal(new AxialPosition(5, -7), read.AddedEntities[500000].Position);
        Assert.Equal([Coin], read.EntityInteractions[4].CollectedItems);
    }

    [Fact]
    public void What_is_gone_leaves_nothing_to_whoever_gets_its_number()
    {
        _record.AddAddedEntities(new EntityRecord(500000, "Views/Hut", default));
        // What was added in play is just dropped from the added ones, whereas 42 was not among
        // them and has to be listed as removed.
        _record.RemoveEntity(500000);
        _record.RemoveEntity(42);
        Assert.Equal([42], _record.RemovedEntities);
        Assert.Empty(_record.AddedEntities);

        foreach (var id in new[] { 1, 2 })
        {
            _record.AddMovedEntities(id, default);
            _record.AddLockedEntities(id);
            _record.AddUnlockedEntities(id);
            _record.GetEntityInteractionRecord(id).AddItem(Coin);
            _record.GetCustom<Nests>().Entities.Add(id);
        }

        // The set holds the numbers to keep, not those to drop. Number 2 must vanish from each
        // collection filled above, including the one in Nests, which is reached through
        // IEntityMemory.
        _record.ForgetAllBut(new HashSet<int> { 1 });
        Assert.Equal([1], _record.MovedEntities.Keys);
        Assert.Equal([1], _record.LockedEntities);
        Assert.Equal([1], _record.UnlockedEntities);
        Assert.Equal([1], _record.EntityInteractions.Keys);
        Assert.Equal([1], _record.GetCustom<Nests>().Entities);
    }

    [Fact]
    public void A_place_is_remembered_only_when_it_is_more_than_a_correction()
    {
        // Update changes a place that is already noted and otherwise does nothing. Add notes the
        // first one and throws for a number that has one.
        _record.UpdateMovedEntities(7, new AxialPosition(1, 1));
        Assert.Empty(_record.MovedEntities);
        _record.AddMovedEntities(7, default);
        _record.UpdateMovedEntities(7, new AxialPosition(1, 1));
        Assert.Equal(new AxialPosition(1, 1), _record.MovedEntities[7]);
        Assert.Throws<ArgumentException>(() => _record.AddMovedEntities(7, default));
    }

    [Fact]
    public void Only_records_of_the_game_are_read_whatever_a_file_names()
    {
        var json = JObject.Parse(Json.Serialize(_record));
        // Both entries name a type that is no record of the game, one under $Type and one under
        // $type, the key Json.NET itself uses. Reading has to pass over them without failing.
        json["CustomRecords"] = JArray.Parse("""[{ "$Type": "System.IO.FileInfo", "path": "x" }, { "$type": "System.IO.FileInfo, System.Private.CoreLib" }]""");
        var read = Json.Deserialize<ExpeditionRecord>(json.ToString())!;
        Assert.Empty((JArray)JObject.Parse(Json.Serialize(read))["CustomRecords"]!);
        // GetCustom begins a record where there is none and returns the same one from then on. It
        // is called after the array was found empty, because it adds to what is kept.
        Assert.Same(read.GetCustom<Nests>(), read.GetCustom<Nests>());
    }

    [Fact]
    public void A_record_that_could_not_be_read_again_is_never_begun() =>
        Assert.Throws<InvalidOperationException>(_record.GetCustom<Keyless>);

    /// <summary>
    /// Lacks the JsonPolymorph attribute that Nests carries, and GetCustom throws instead of
    /// beginning it.
    /// </summary>
    private sealed class Keyless : ProfileRecord;

    /// <summary>What a feature of its own might remember of things.</summary>
    [JsonPolymorph(JsonPolymorphAttribute.TYPE)]
    private sealed class Nests : ProfileRecord, IEntityMemory
    {
        public HashSet<int> Entities { get; } = [];

        /// <summary>
        /// Hands out the live set, so what Forget removes is gone from here at once.
        /// </summary>
        IEnumerable<int> IEntityMemory.Entities => Entities;

        public void Forget(int id) => Entities.Remove(id);
    }
}
