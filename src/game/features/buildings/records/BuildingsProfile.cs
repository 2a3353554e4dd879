/*
 * Keeps one BuildingRecord per building type in the player's profile, so that buildings of the
 * same type share their grade and points. GetBuilding adds an empty record on first use and so can
 * change the profile, while TryGetBuildingRecord only looks.
 */
using System.Diagnostics.CodeAnalysis;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Meta.Buildings;

/// <summary>The records of all buildings, by their type.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class BuildingsProfile : ProfileRecord
{
    [JsonProperty("_buildings"), JsonConverter(typeof(JsonConverterDictionary<BuildingRecord>))]
    private readonly Dictionary<string, BuildingRecord> _buildings = [];

    /// <summary>Made when it is missing.</summary>
    public BuildingRecord GetBuilding(string type)
    {
        if (!TryGetBuildingRecord(type, out var record))
        {
            AddBuilding(type);
            record = _buildings[type];
        }

        return record;
    }

    /// <summary>The type must be new.</summary>
    public void AddBuilding(string type)
    {
        // Add throws on a type that is present, so an empty record can't take the place of one
        // with progress.
        _buildings.Add(type, new BuildingRecord());
        SetDirty();
    }

    public bool TryGetBuildingRecord(string type, [NotNullWhen(true)] out BuildingRecord? record) =>
        _buildings.TryGetValue(type, out record);
}
