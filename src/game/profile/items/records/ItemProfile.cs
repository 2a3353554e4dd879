using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>What the player has of every item.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class ItemProfile : ProfileRecord
{
    [JsonProperty("Consumables"), JsonConverter(typeof(JsonConverterMappedList<ConsumableRecord>))]
    private readonly Dictionary<string, ConsumableRecord> _consumables = [];

    [JsonProperty("Transient"), JsonConverter(typeof(JsonConverterMappedList<TransientRecord>))]
    private readonly Dictionary<string, TransientRecord> _transient = [];

    [JsonProperty("Unlimited"), JsonConverter(typeof(JsonConverterMappedList<UnlimitedRecord>))]
    private readonly Dictionary<string, UnlimitedRecord> _unlimited = [];

    [JsonProperty("Permanent"), JsonConverter(typeof(JsonConverterMappedList<PermanentRecord>))]
    private readonly Dictionary<string, PermanentRecord> _permanent = [];

    /// <summary>The record of this item for a kind of pack, if there is one.</summary>
    public ItemRecord? Get(Type kind, ItemReference reference) =>
        kind == typeof(ConsumablePack) ? _consumables.GetValueOrDefault(reference.Guid)
        : kind == typeof(TransientPack) ? _transient.GetValueOrDefault(reference.Guid)
        : kind == typeof(UnlimitedPack) ? _unlimited.GetValueOrDefault(reference.Guid)
        : kind == typeof(PermanentPack) ? _permanent.GetValueOrDefault(reference.Guid)
        : null;

    /// <summary>Makes a new record of this item for a kind of pack, in the place of any old one.</summary>
    public ItemRecord? Create(Type kind, ItemReference reference) =>
        kind == typeof(ConsumablePack) ? _consumables[reference.Guid] = new ConsumableRecord(reference)
        : kind == typeof(TransientPack) ? _transient[reference.Guid] = new TransientRecord(reference)
        : kind == typeof(UnlimitedPack) ? _unlimited[reference.Guid] = new UnlimitedRecord(reference)
        : kind == typeof(PermanentPack) ? _permanent[reference.Guid] = new PermanentRecord(reference)
        : null;

    /// <summary>What the player has of this item; makes no record.</summary>
    public T Get<T>(ItemReference reference)
        where T : IPack => (T)(Get(typeof(T), reference)?.ToPack() ?? Pack.Nothing(typeof(T), reference));
}
