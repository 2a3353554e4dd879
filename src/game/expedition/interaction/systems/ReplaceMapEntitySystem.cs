/*
 * Creates the successor of an object marked with ToDelete and reports the outcome through the
 * completion source of the request. RemovalSystem waits on that source before it takes the old
 * object away, so success, cancellation and error each have to settle it.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Base;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Puts what follows a used object into its place.</summary>
public sealed class ReplaceMapEntitySystem(EventDispatcher dispatcher) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ToDelete>().Include<InstantiateEntityRecord>().Exclude<InProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var request = entity.Get<InstantiateEntityRecord>();
        // Taken off before the creation starts, so the entity no longer matches the filter and
        // gets no second successor.
        entity.Remove<InstantiateEntityRecord>();
        Replace(request).SafeForget();
    }

    // Whoever takes the old object away hears how it went, and deals with it.
    private async Flow Replace(InstantiateEntityRecord request)
    {
        try
        {
            var next = await Map.CreateEntityAsync(request.EntityRecord, CancellationToken);
            await next.StartAsync(CancellationToken);
            dispatcher.Dispatch(new EntityEvent(EntityEvent.CREATED, next));
            if (next.TryGetProperty<PlaceReaction>(out var reaction))
            {
                await reaction.Execute(next.SceneObject, CancellationToken);
            }

            // Set after the place reaction, so the old object stays until the new one has finished
            // appearing.
            request.CompletionSource.TrySetResult();
        }
        catch (OperationCanceledException)
        {
            request.CompletionSource.TrySetCanceled();
        }
        catch (Exception error)
        {
            request.CompletionSource.TrySetException(error);
        }
    }
}
