/*
 * Holds what the systems that remove used objects share: releasing the reward and taking the
 * object off the map. Remove marks the entity with ToDelete, which lets ReplaceMapEntitySystem
 * create the successor, and waits for the completion source that system settles. If the successor
 * fails, Restore undoes the saved changes and brings the old object back.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Base;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Takes used objects off the map, once what follows them is there.</summary>
public abstract class RemovalSystem : MapEntitySystem
{
    [Inject]
    protected EventDispatcher Dispatcher { get; private set; } = null!;

    /// <summary>Lets what the object gives fly.</summary>
    protected static void ReleaseReward(Entity entity)
    {
        if (entity.TryGet<Animation>(out var animation))
        {
            animation.CompletionSource?.TrySetResult();
        }
    }

    protected async Flow Remove(Entity entity, IEntity mapEntity)
    {
        // Read before ToDelete is added, because ReplaceMapEntitySystem takes this component off
        // the entity.
        var replacement = entity.TryGet<InstantiateEntityRecord>(out var next) ? next : null;
        entity.Add<ToDelete>();
        try
        {
            // Without a successor there is nothing to wait for. Cancellation passes the catch
            // below, so the object is then neither restored nor removed.
            await (replacement?.CompletionSource.Flow ?? Flow.Completed);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"Nothing can take the place of {mapEntity}, so it stays: {error.Message}");
            await Restore(mapEntity, replacement!);
            return;
        }

        Map.RemoveEntity(mapEntity);
    }

    private async Flow Restore(IEntity mapEntity, InstantiateEntityRecord replacement)
    {
        var record = Context.Model!.Record;
        record.RemoveAddedEntities(replacement.EntityRecord.InstanceId);
        if (replacement.Replaced is { } replaced)
        {
            record.AddAddedEntities(replaced);
        }
        else
        {
            record.RemoveRemoveEntities(mapEntity.InstanceId);
        }

        // The systems let go of the object at the end of this frame.
        await Flow.NextFrame(CancellationToken);
        // Undoes what the departure did: raycasts were switched off and the object was stopped.
        mapEntity.BlocksRaycasts = true;
        await mapEntity.StartAsync(CancellationToken);
        Dispatcher.Dispatch(new EntityEvent(EntityEvent.CREATED, mapEntity));
        if (mapEntity.TryGetProperty<PlaceReaction>(out var reaction))
        {
            await reaction.Execute(mapEntity.SceneObject, CancellationToken);
        }
    }
}
