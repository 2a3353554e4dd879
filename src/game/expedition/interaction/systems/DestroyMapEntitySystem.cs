/*
 * Strikes a verified object from the saved record, stops it and announces its removal, though it
 * may stay visible until its destroy reaction has run. Without such a reaction it is removed from
 * here.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Counts a used object as gone. One that has no show to give goes at once.</summary>
public sealed class DestroyMapEntitySystem : RemovalSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<InteractionVerified>()
        .Exclude<MultipleEntity>().Exclude<InProcess>().Exclude<IsPermanent>().Exclude<Busy>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        Context.Model!.Record.RemoveEntity(mapEntity.InstanceId);
        mapEntity.StopAsync().SafeForget();
        Dispatcher.Dispatch(new EntityEvent(EntityEvent.REMOVED, mapEntity));
        if (!mapEntity.TryGetProperty<DestroyReaction>(out _))
        {
            entity.Add<NoAnimation>();
        }

        // NoAnimation shuts the object out of RunDestroyAnimationSystem, so its reward must be
        // released here.
        if (entity.Has<NoAnimation>())
        {
            ReleaseReward(entity);
            Remove(entity, mapEntity).SafeForget();
        }
    }
}
