using Core.Items;
using Core.JsonCore.Converters;
using Game.Location;
using Newtonsoft.Json;

namespace Game.Expedition;

/// <summary>What the player has changed in a location with a map, and what belongs to the location itself.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public class ExpeditionRecord(string id) : LocationRecord(id)
{
    [JsonProperty("Items")]
    private readonly ItemProfile _items = new();

    [JsonProperty("Rechargeables")]
    private readonly RechargeableProfile _rechargeables = new();

    /// <summary>Amounts of the items that stay in the location.</summary>
    public ItemProfile Items => _items;

    public RechargeableProfile Rechargeables => _rechargeables;
}
