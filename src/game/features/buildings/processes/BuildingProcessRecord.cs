using Core.JsonCore.Converters;
using Game.Processes;
using Newtonsoft.Json;

namespace Game.Meta.Buildings;

/// <summary>The rest of a building that has given something. Its key is the type of building.</summary>
public sealed class BuildingProcessItem : ProcessItemBase<string>;

[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class BuildingProcessRecord : ProcessRecord<string, BuildingProcessItem>
{
    [JsonProperty("Processes"), JsonConverter(typeof(JsonConverterDictionary<BuildingProcessItem>))]
    private readonly Dictionary<string, BuildingProcessItem> _processes = [];

    protected internal override Dictionary<string, BuildingProcessItem> Items => _processes;
}
