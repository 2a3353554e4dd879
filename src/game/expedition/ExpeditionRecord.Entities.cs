using System.Runtime.Serialization;
using Core.Items;
using Core.JsonCore.Converters;
using Game.Expedition.Entities;
using Game.Location;
using Newtonsoft.Json;

namespace Game.Expedition;

/// <summary>What became of the map's objects since designers put them there.</summary>
public partial class ExpeditionRecord
{
    [JsonProperty("RemovedEntities"), JsonConverter(typeof(JsonConverterHashSet<int>))]
    private readonly HashSet<int> _removedEntities = [];

    [JsonProperty("UnlockedEntities"), JsonConverter(typeof(JsonConverterHashSet<int>))]
    private readonly HashSet<int> _unlockedEntities = [];

    [JsonProperty("LockedEntities"), JsonConverter(typeof(JsonConverterHashSet<int>))]
    private readonly HashSet<int> _lockedEntities = [];

    [JsonProperty("AddedEntities"), JsonConverter(typeof(JsonConverterIntDictionary<EntityRecord>))]
    private readonly Dictionary<int, EntityRecord> _addedEntities = [];

    [JsonProperty("MovedEntities"), JsonConverter(typeof(JsonConverterIntDictionary<AxialPosition>))]
    private readonly Dictionary<int, AxialPosition> _movedEntities = [];

    [JsonProperty("EntityInteractions"), JsonConverter(typeof(JsonConverterIntDictionary<EntityInteractionRecord>))]
    private readonly Dictionary<int, EntityInteractionRecord> _entityInteractions = [];

    public IReadOnlyCollection<int> RemovedEntities => _removedEntities;

    public IReadOnlyCollection<int> UnlockedEntities => _unlockedEntities;

    public IReadOnlyCollection<int> LockedEntities => _lockedEntities;

    /// <summary>Objects that came into being in play, such as the next stage of a house.</summary>
    public IReadOnlyDictionary<int, EntityRecord> AddedEntities => _addedEntities;

    public IReadOnlyDictionary<int, AxialPosition> MovedEntities => _movedEntities;

    public IReadOnlyDictionary<int, EntityInteractionRecord> EntityInteractions => _entityInteractions;

    /// <summary>What else remembers objects.</summary>
    protected virtual IEnumerable<IEntityMemory> Memories => _customRecords.OfType<IEntityMemory>();

    private IEnumerable<int> RememberedEntities => Memories.SelectMany(memory => memory.Entities)
        .Concat(_movedEntities.Keys).Concat(_unlockedEntities).Concat(_lockedEntities).Concat(_entityInteractions.Keys);

    public void AddRemovedEntities(int id) => Change(_removedEntities.Add(id));

    public void RemoveRemoveEntities(int id) => Change(_removedEntities.Remove(id));

    public void AddUnlockedEntities(int id) => Change(_unlockedEntities.Add(id));

    public void RemoveUnlockedEntities(int id) => Change(_unlockedEntities.Remove(id));

    public void AddLockedEntities(int id) => Change(_lockedEntities.Add(id));

    public void RemoveLockedEntities(int id) => Change(_lockedEntities.Remove(id));

    public void AddAddedEntities(EntityRecord record)
    {
        _addedEntities.Add(record.InstanceId, record);
        SetDirty();
    }

    public void RemoveAddedEntities(int id) => Change(_addedEntities.Remove(id));

    public void AddMovedEntities(int id, AxialPosition cell)
    {
        _movedEntities.Add(id, cell);
        SetDirty();
    }

    public void RemoveMovedEntities(int id) => Change(_movedEntities.Remove(id));

    /// <summary>Corrects a place that is remembered already; another change will take it along to the disk.</summary>
    public void UpdateMovedEntities(int id, AxialPosition cell)
    {
        if (_movedEntities.ContainsKey(id))
        {
            _movedEntities[id] = cell;
        }
    }

    /// <summary>Whether an object is no more, though it may be seen until somebody has come and done the work.</summary>
    public bool IsGone(int id) => id < Maps.Map.FirstRuntimeId ? _removedEntities.Contains(id) : !_addedEntities.ContainsKey(id);

    /// <summary>What the player has given for an object so far.</summary>
    public IReadOnlyList<ItemReference> GetCollectedItems(int id) => _entityInteractions.GetValueOrDefault(id)?.CollectedItems ?? [];

    /// <summary>Made when it is missing. Whoever only wants to look asks for <see cref="GetCollectedItems"/>.</summary>
    public EntityInteractionRecord GetEntityInteractionRecord(int id)
    {
        if (!_entityInteractions.TryGetValue(id, out var record))
        {
            _entityInteractions.Add(id, record = new EntityInteractionRecord());
        }

        return record;
    }

    public void RemoveEntityInteractionRecord(int id) => Change(_entityInteractions.Remove(id));

    /// <summary>
    /// An object has gone for good: one that came into being in play is dropped, one of the designers crossed out. Its
    /// number may be given to another one, which must not inherit a place, a lock or what was paid.
    /// </summary>
    public void RemoveEntity(int id)
    {
        ForgetEntity(id);
        if (_addedEntities.Remove(id))
        {
            SetDirty();
        }
        else
        {
            AddRemovedEntities(id);
        }
    }

    /// <summary>Forgets what is known of the objects that aren't among these, however they went.</summary>
    public void ForgetAllBut(IReadOnlySet<int> ids)
    {
        foreach (var id in RememberedEntities.Where(id => !ids.Contains(id)).ToList())
        {
            ForgetEntity(id);
        }
    }

    // In a damaged file an object may carry another number, which the next one would not know to be taken.
    [OnDeserialized]
    private void NumberAddedEntities(StreamingContext context)
    {
        foreach (var (id, entity) in _addedEntities.Where(added => added.Value.InstanceId != added.Key).ToList())
        {
            _addedEntities[id] = new EntityRecord(id, entity.Asset, entity.Position, entity.Tags, entity.Locked);
        }
    }

    private void ForgetEntity(int id)
    {
        foreach (var memory in Memories)
        {
            memory.Forget(id);
        }

        RemoveMovedEntities(id);
        RemoveUnlockedEntities(id);
        RemoveLockedEntities(id);
        RemoveEntityInteractionRecord(id);
    }

    private void Change(bool hasChanged)
    {
        if (hasChanged)
        {
            SetDirty();
        }
    }
}
