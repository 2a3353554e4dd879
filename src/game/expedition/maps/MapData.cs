using Core.JsonCore;
using Game.Expedition.Entities;
using Newtonsoft.Json;

namespace Game.Expedition.Maps;

/// <summary>The objects that designers have put on a map.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class MapData
{
    [JsonProperty("_entities")]
    private readonly List<EntityRecord> _entities = [];

    public IReadOnlyList<EntityRecord> Entities => _entities;

    /// <summary>
    /// What a place has at first; null when its file says nothing. Throws a <see cref="FormatException"/> that says where it can't
    /// be read.
    /// </summary>
    public static MapData? Of(ExpeditionAssetsConfig place)
    {
        if (place.Content is not { } content)
        {
            return new MapData();
        }

        try
        {
            return Json.Deserialize<MapData>(content.Text);
        }
        catch (Newtonsoft.Json.JsonException error)
        {
            throw new FormatException($"{content.File}: {error.Message}", error);
        }
    }
}
