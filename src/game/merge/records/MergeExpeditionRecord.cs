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

    [JsonProperty("GeneratorRecord")]
    private readonly EntityGeneratorRecord _generatorRecord = new();

    [JsonProperty("HarvestableRecord")]
    private readonly HarvestableRecord _harvestableRecord = new();

    public MergeRecord MergeRecord => _mergeRecord;

    public EntityGeneratorRecord GeneratorRecord => _generatorRecord;

    public HarvestableRecord HarvestableRecord => _harvestableRecord;

    protected override IEnumerable<int> RememberedEntities =>
        base.RememberedEntities.Concat(_generatorRecord.GeneratorItems.Keys).Concat(_harvestableRecord.Items.Keys);

    public override void ForgetEntity(int id)
    {
        base.ForgetEntity(id);
        _generatorRecord.RemoveItem(id);
        _harvestableRecord.Remove(id);
    }
}
