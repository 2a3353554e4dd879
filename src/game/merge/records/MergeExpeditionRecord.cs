/*
 * Extends the saved expedition record with what a merge location needs: the board, crafting,
 * generators, harvestables, orders and external processes. Each part is created together with the
 * record and offered without a setter, so callers change a part through its own members and don't
 * replace it.
 */
using Core.JsonCore.Converters;
using Game.Crafting;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features;
using Game.Kovra;
using Game.OrderBoard.Records;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>What is saved of a location with a merge board.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public class MergeExpeditionRecord(string id) : ExpeditionRecord(id)
{
    /// <summary>
    /// This name is the key in the saved JSON, whatever the field is called; with another name, the
    /// data of existing saves would no longer be found.
    /// </summary>
    [JsonProperty("MergeRecord")]
    private readonly MergeRecord _mergeRecord = new();

    [JsonProperty("EntityCraftRecord")]
    private readonly EntityCraftRecord _entityCraftRecord = new();

    [JsonProperty("GeneratorRecord")]
    private readonly EntityGeneratorRecord _generatorRecord = new();

    [JsonProperty("HarvestableRecord")]
    private readonly HarvestableRecord _harvestableRecord = new();

    [JsonProperty("OrderBoardRecord")]
    private readonly OrderBoardRecord _orderBoardRecord = new();

    [JsonProperty("ExternalProcesses")]
    private readonly EntityExternalProcessesRecord _entityExternalProcessesRecord = new();

    public MergeRecord MergeRecord => _mergeRecord;

    public EntityCraftRecord EntityCraftRecord => _entityCraftRecord;

    public EntityGeneratorRecord GeneratorRecord => _generatorRecord;

    public HarvestableRecord HarvestableRecord => _harvestableRecord;

    public OrderBoardRecord OrderBoardRecord => _orderBoardRecord;

    public EntityExternalProcessesRecord EntityExternalProcessesRecord => _entityExternalProcessesRecord;

    /// <summary>
    /// Keeps the base record's memories and adds four parts of this one. The board and the orders
    /// are not among them, and a new part joins only if it is listed here.
    /// </summary>
    protected override IEnumerable<IEntityMemory> Memories =>
        [.. base.Memories, _entityCraftRecord, _generatorRecord, _harvestableRecord, _entityExternalProcessesRecord];
}
