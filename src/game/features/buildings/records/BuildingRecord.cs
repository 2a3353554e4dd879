using Core.Items;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Meta.Buildings;

/// <summary>What the player has made of all buildings of one type, on all islands.</summary>
public sealed class BuildingRecord : ProfileRecord
{
    [JsonProperty("Components"), JsonConverter(typeof(JsonConverterPolymorphicList<IBuildingRecordComponent>))]
    private readonly List<IBuildingRecordComponent> _components = [];

    [JsonProperty("Points")]
    private int _points;

    [JsonProperty("Level")]
    private int _level;

    /// <summary>Collected for the grade that is being worked on.</summary>
    public int Points
    {
        get => _points;
        set => Set(ref _points, value);
    }

    /// <summary>How many grades are complete.</summary>
    public int Level
    {
        get => _level;
        set => Set(ref _level, value);
    }

    public IReadOnlyList<IBuildingRecordComponent> Components => _components;

    /// <summary>False when there is one of its class already.</summary>
    public bool AddComponent<T>(T component)
        where T : class, IBuildingRecordComponent
    {
        if (GetComponent<T>() is not null)
        {
            return false;
        }

        _components.Add(component);
        SetDirty();
        return true;
    }

    public T? GetComponent<T>()
        where T : class, IBuildingRecordComponent => _components.OfType<T>().FirstOrDefault();

    public void RemovedComponent<T>()
        where T : class, IBuildingRecordComponent
    {
        if (GetComponent<T>() is { } component)
        {
            _components.Remove(component);
        }

        SetDirty();
    }
}

/// <summary>Something that only some buildings have to remember.</summary>
public interface IBuildingRecordComponent;

/// <summary>What the building gives as soon as the player fetches it.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
[JsonObject(MemberSerialization.OptIn)]
public sealed class BuildingBonusItemsRecordComponent(IEnumerable<IPack> packs) : IBuildingRecordComponent
{
    [JsonProperty("Packs"), JsonConverter(typeof(JsonConverterPolymorphicList<IPack>))]
    private readonly List<IPack> _packs = [.. packs];

    [JsonConstructor]
    private BuildingBonusItemsRecordComponent()
        : this([])
    {
    }

    public IReadOnlyList<IPack> Packs => _packs;
}

/// <summary>The building has given what it gives from the beginning.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
[JsonObject(MemberSerialization.OptIn)]
public sealed class BuildingInitialBonusRecordComponent : IBuildingRecordComponent;
