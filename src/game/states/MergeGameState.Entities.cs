using Core.Common;
using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Maps;

namespace Game.Common;

/// <summary>Brings the objects onto the map: those that designers put there, as the player has changed them.</summary>
public abstract partial class MergeGameState<TContext, THUD>
{
    private const int EntitiesPerPicture = 20;

    private MapData LoadMapData() => Model.AssetsConfig is ExpeditionAssetsConfig place
        ? MapData.Of(place) ?? throw new InvalidOperationException($"Cannot deserialize map {LocationID}")
        : new MapData();

    private async Flow CreateEntitiesAsync(MapData data, Expedition.Maps.Map map)
    {
        var saved = Model.Record;
        var records = data.Entities
            .Where(record => !saved.RemovedEntities.Contains(record.InstanceId))
            .Concat(saved.AddedEntities.Values)
            .ToList();

        // The numbers of removed objects are not given again either.
        map.MaxInstanceId = data.Entities.Concat(records).Select(record => record.InstanceId).Prepend(map.MaxInstanceId).Max();
        saved.ForgetAllBut(records.Select(record => record.InstanceId).ToHashSet());
        saved.LastVisit = TimeMachine.NowUnixSeconds();

        foreach (var group in records.Chunk(EntitiesPerPicture))
        {
            await NextPicture();
            await Flow.WhenAll(group.Select(record => TryCreateEntity(
                map, saved.MovedEntities.TryGetValue(record.InstanceId, out var cell) ? record.At(cell) : record)));
        }

        await map.StartAsync();
    }

    /// <summary>The player can do without one object, but not without the place. What is saved of it waits for better days.</summary>
    private static async Flow TryCreateEntity(Expedition.Maps.Map map, EntityRecord record)
    {
        try
        {
            await map.CreateEntityAsync(record);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"The map goes without {record.Asset} {record.InstanceId}: {error.Message}");
        }
    }
}
