/*
 * Checks that an AssetReference is compared by guid and asset type, and that its converter saves
 * it as the bare guid. NoteReference is a sample subclass, and Notes holds it both as a value and
 * as a dictionary key.
 */
using Core.Common.Components;
using Core.JsonCore;
using Engine.Assets;
using Newtonsoft.Json;

public sealed class AssetReferenceTests
{
    private const string Guid = "0f8fad5bd9cb469fa16570867728950e";

    [Fact]
    public void References_to_one_asset_are_equal()
    {
        Assert.True(new NoteReference(Guid) == new NoteReference(Guid));
        Assert.True((NoteReference?)null == null);
        Assert.True(new NoteReference(Guid) != null);
        // The lookup succeeds only if subclass and base class agree in both Equals and hash code.
        Assert.Contains(new NoteReference(Guid), new HashSet<AssetReference<TextAsset>> { new(Guid) });
        // The same guid with another asset type is a different reference.
        Assert.False(new NoteReference(Guid).Equals(new AssetReference<AssetStore>(Guid)));
    }

    [Fact]
    public void References_are_saved_as_guids_also_as_keys()
    {
        var text = Json.Serialize(new Notes { First = new NoteReference(Guid), Counts = { [new NoteReference(Guid)] = 2 } });
        var copy = Json.Deserialize<Notes>(text)!;

        Assert.Equal($$$"""{"First":"{{{Guid}}}","Counts":{"{{{Guid}}}":2}}""", text);
        // The copied First finds the copied key, so equality also holds between two separately
        // read references.
        Assert.Equal(2, copy.Counts[copy.First!]);
    }

    [JsonConverter(typeof(JsonConverterAssetReference<NoteReference, TextAsset>))]
    public sealed class NoteReference(string guid) : AssetReference<TextAsset>(guid);

    public sealed class Notes
    {
        public NoteReference? First { get; set; }

        [JsonConverter(typeof(Core.JsonCore.Converters.JsonConverterDictionary<NoteReference, int>))]
        public Dictionary<NoteReference, int> Counts { get; set; } = [];
    }
}
