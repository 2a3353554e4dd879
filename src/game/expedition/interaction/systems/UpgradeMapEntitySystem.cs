using Game.Expedition.Entities;
using Game.Expedition.Features.Base;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Says what takes the place of a used object. From now on it is saved, wherever the show has got to.</summary>
public sealed class UpgradeMapEntitySystem : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionVerified>().Include<Upgradable>().Exclude<InProcess>().Exclude<Busy>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var record = new EntityRecord(
            Map.GetInstanceIdForNewEntity(), entity.Get<Upgradable>().NextEntity!.Guid, entity.Get<Position>().Value);
        var saved = Context.Model!.Record;
        entity.Add(new InstantiateEntityRecord(record, new FlowSource(), saved.AddedEntities.GetValueOrDefault(mapEntity.InstanceId)));
        saved.AddAddedEntities(record);
    }
}
