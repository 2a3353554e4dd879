using Core.JsonCore.Converters;
using Game.Expedition.Entities;
using Game.Processes;
using Newtonsoft.Json;

namespace Game.Crafting;

/// <summary>
/// What the workshops of a location hold, by their numbers: at most one craft each, and while they work on it its time.
/// </summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class EntityCraftRecord : ProcessRecord<int, EntityCraftProcessItem>, IEntityMemory
{
    [JsonProperty("Processes"), JsonConverter(typeof(JsonConverterIntDictionary<EntityCraftProcessItem>))]
    private readonly Dictionary<int, EntityCraftProcessItem> _processes = [];

    [JsonProperty("Crafts"), JsonConverter(typeof(JsonConverterIntDictionary<EntityCraftItem>))]
    private readonly Dictionary<int, EntityCraftItem> _crafts = [];

    public IReadOnlyDictionary<int, EntityCraftItem> Crafts => _crafts;

    public IEnumerable<int> Entities => _crafts.Keys.Concat(_processes.Keys);

    protected internal override Dictionary<int, EntityCraftProcessItem> Items => _processes;

    public void Forget(int id)
    {
        RemoveProcess(id);
        RemoveCraft(id);
    }

    public void AddCraft(int id, EntityCraftItem craft)
    {
        _crafts.Add(id, craft);
        SetDirty();
    }

    public EntityCraftItem? GetCraft(int id) => _crafts.GetValueOrDefault(id);

    public void RemoveCraft(int id)
    {
        if (_crafts.Remove(id))
        {
            SetDirty();
        }
    }
}

/// <summary>How long a workshop still works. Its name is the recipe's.</summary>
public sealed class EntityCraftProcessItem : ProcessItemBase<int>;
