/*
 * Saves the state of each generator under its entity id. ResourceGeneratorManager reads it through
 * GeneratorItems, adds to it on registration and takes a missing id to mean that the generator is
 * gone.
 */
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Game.Expedition.Entities;
using Newtonsoft.Json;

namespace Game.Expedition;

/// <summary>The generators of a location, by the numbers of their things.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class EntityGeneratorRecord : ProfileRecord, IEntityMemory
{
    [JsonProperty("GeneratorItems"), JsonConverter(typeof(JsonConverterIntDictionary<EntityGeneratorItem>))]
    private readonly Dictionary<int, EntityGeneratorItem> _generatorItems = [];

    public IReadOnlyDictionary<int, EntityGeneratorItem> GeneratorItems => _generatorItems;

    IEnumerable<int> IEntityMemory.Entities => _generatorItems.Keys;

    /// <summary>
    /// Throws if the id is already there, so callers check GeneratorItems first.
    /// </summary>
    public void AddItem(int entityId, long timestamp)
    {
        _generatorItems.Add(entityId, EntityGeneratorItem.Create(timestamp));
        SetDirty();
    }

    /// <summary>
    /// Throws on an unknown id; the item marks itself as changed.
    /// </summary>
    public void UpdateItem(int entityId, long timestamp, int chargesUsed, int amountGenerated) =>
        _generatorItems[entityId].Update(timestamp, chargesUsed, amountGenerated);

    void IEntityMemory.Forget(int id) => RemoveItem(id);

    public void RemoveItem(int entityId)
    {
        // An unknown id is ignored and doesn't mark the record as changed.
        if (_generatorItems.Remove(entityId))
        {
            SetDirty();
        }
    }
}
