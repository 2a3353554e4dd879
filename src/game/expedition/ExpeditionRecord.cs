using Core.Items;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Game.Expedition.Entities;
using Game.Location;
using Game.Quests;
using Newtonsoft.Json;

namespace Game.Expedition;

/// <summary>What the player has changed in a location with a map, and what belongs to the location itself.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public partial class ExpeditionRecord(string id) : LocationRecord(id)
{
    [JsonProperty("EntityProcessRecord")]
    private readonly EntityProcessRecord _entityProcessRecord = new();

    [JsonProperty("Items")]
    private readonly ItemProfile _items = new();

    [JsonProperty("Rechargeables")]
    private readonly RechargeableProfile _rechargeables = new();

    [JsonProperty("QuestProfile")]
    private readonly QuestProfile _questProfile = new();

    [JsonProperty("CustomRecords"), JsonConverter(typeof(JsonConverterPolymorphicList<ProfileRecord>))]
    private readonly List<ProfileRecord> _customRecords = [];

    /// <summary>The work that is going on.</summary>
    public EntityProcessRecord EntityProcessRecord => _entityProcessRecord;

    /// <summary>Amounts of the items that stay in the location.</summary>
    public ItemProfile Items => _items;

    public RechargeableProfile Rechargeables => _rechargeables;

    /// <summary>How far the player has come in the location's quests.</summary>
    public QuestProfile QuestProfile => _questProfile;

    /// <summary>The record of a feature that only some locations have, made when it is first asked for.</summary>
    public T GetCustom<T>()
        where T : ProfileRecord, new()
    {
        // Some ask in every frame.
        foreach (var custom in _customRecords)
        {
            if (custom is T found)
            {
                return found;
            }
        }

        _ = JsonPolymorphBuilder.GetNeeded(typeof(T));
        var record = new T();
        _customRecords.Add(record);
        SetDirty();
        return record;
    }
}
