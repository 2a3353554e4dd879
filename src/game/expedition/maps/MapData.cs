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
}
