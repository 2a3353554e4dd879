using Core.JsonCore.Converters;
using Game.Expedition;
using Game.Kovra;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>What is saved of a location with a merge board.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public class MergeExpeditionRecord(string id) : ExpeditionRecord(id)
{
    [JsonProperty("MergeRecord")]
    private readonly MergeRecord _mergeRecord = new();

    public MergeRecord MergeRecord => _mergeRecord;
}
