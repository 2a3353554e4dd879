using Core.Common.Collections;
using Core.Items;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

namespace Game.Items;

/// <summary>A pack that comes with some probability.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Loot(IPack? pack, float probability = 1)
{
    [JsonProperty("Pack"), JsonConverter(typeof(JsonConverterPolymorphic<IPack>))]
    private readonly IPack? _pack = pack;

    [RangeLimit(0, 1), JsonProperty("Probability")]
    private readonly float _probability = probability;

    [JsonConstructor]
    private Loot()
        : this(null)
    {
    }

    public IPack? Pack => _pack;

    public float Probability => _probability;

    public ItemReference? Reference => Pack?.Reference;

    /// <summary>Reads a pack that comes for sure, "3 Energy".</summary>
    public static Loot Parse(string text) => new(IPack.Parse(text));

    /// <summary>Whether it gives nothing this time. Each look is a roll of its own.</summary>
    public bool Empty => Pack is null or { Empty: true } || !Randomize();

    public bool Randomize() => LootExtensions.Roll(Probability);
}
