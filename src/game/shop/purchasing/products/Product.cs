using Core.Items;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

namespace Core.Purchasing.Runtime;

/// <summary>Something that is sold for money: what it costs, and what the player gets.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
[JsonObject(MemberSerialization.OptIn)]
public sealed class Product
{
    [JsonProperty("ID")]
    private readonly string _id = "";

    [JsonProperty("USD")]
    private readonly float _usd;

    [JsonProperty("Packs"), JsonConverter(typeof(JsonConverterPolymorphicList<IPack>))]
    private readonly List<IPack> _packs = [];

    [JsonProperty("Discount")]
    private readonly int _discount;

    public string ID => _id;

    public float USD => _usd;

    public IReadOnlyList<IPack> Packs => _packs;

    /// <summary>How much more the player gets than usual for the price, in percent.</summary>
    public int Discount => _discount;

    /// <summary>The name by which the store of the running application sells it.</summary>
    public string StoreSpecificID => PurchasingConfig.GetStoreSpecificID(this);

    /// <summary>How much of an item it gives: the first pack of it counts.</summary>
    public int Evaluate(ItemReference currency) =>
        _packs.OfType<ConsumablePack>().FirstOrDefault(pack => pack.Reference.Equals(currency))?.Amount ?? 0;
}
