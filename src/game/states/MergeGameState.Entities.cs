using Core.JsonCore;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Maps;

namespace Game.Common;

/// <summary>Puts onto the map what designers placed there and what the player has made of it.</summary>
public abstract partial class MergeGameState<TContext, THUD>
{
    private MapData LoadMapData() => Model.AssetsConfig is ExpeditionAssetsConfig { Content: { } content }
        ? Json.Deserialize<MapData>(content.Text) ?? throw new FormatException($"Cannot deserialize map {LocationID}")
        : new MapData();

    private async Flow CreateEntitiesAsync(MapData data, IMap map, ExpeditionRecord record)
    {
        var records = data.Entities.Where(entity => !record.RemovedEntities.Contains(entity.InstanceId))
            .Concat(record.AddedEntities.Values)
            .ToArray();
        map.MaxInstanceId = data.Entities.Concat(records).Select(entity => entity.InstanceId).Append(map.MaxInstanceId).Max();
        await Flow.WhenAll(records.Select(entity => TryInstantiateEntity(entity, record, map)));
        await map.StartAsync();
    }

    // One object that can't be made must not keep the player from all others. What is saved of it stays.
    private async Flow TryInstantiateEntity(EntityRecord entity, ExpeditionRecord record, IMap map)
    {
        try
        {
            await InstantiateEntityAsync(entity, record, map);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"{LocationID} goes without {entity.Asset} {entity.InstanceId}: {error.Message}");
        }
    }

    private static async Flow InstantiateEntityAsync(EntityRecord entityRecord, ExpeditionRecord record, IMap map)
    {
        var entity = await map.CreateEntityAsync(entityRecord);
        if (record.MovedEntities.TryGetValue(entity.InstanceId, out var cell))
        {
            map.SetPosition(entity, cell, updateWorldPosition: true);
        }
    }
}
