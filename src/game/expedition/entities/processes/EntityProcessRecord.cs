/*
 * Keeps the processes on map objects in the saved JSON, keyed by object id; Items hands out the
 * dictionary itself, not a copy.
 */
using Core.JsonCore.Converters;
using Game.Processes;
using Newtonsoft.Json;

namespace Game.Expedition.Entities;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class EntityProcessRecord : ProcessRecord<int, EntityProcessItem>
{
    [JsonProperty("Processes"), JsonConverter(typeof(JsonConverterIntDictionary<EntityProcessItem>))]
    private readonly Dictionary<int, EntityProcessItem> _processes = [];

    protected internal override Dictionary<int, EntityProcessItem> Items => _processes;
}
