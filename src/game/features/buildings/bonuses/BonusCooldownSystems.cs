/*
 * Runs the rest between two gifts of a building. When BonusGranted appears, a process is started
 * and the entity is marked with CurrentCooldown; when the process is removed, the mark comes off
 * and NeedBonusRecalculate asks for a new bonus. Processes are looked up by building type, so the
 * mark can be put back from them when the world starts or a building arrives.
 */
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.TamselECS;

namespace Game.Meta.Buildings.Bonuses.Systems;

/// <summary>Takes up a building that has just come: it rests, or has something to give.</summary>
public sealed class HandleConstructionBuildingSystem(BuildingProcessManager buildingProcessManager) : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<IsBuilding>();

    protected override void Execute(Entity entity)
    {
        // Asked for even if the building rests. The bonus can then be worked out meanwhile, as the
        // systems that show and grant it leave out entities with CurrentCooldown.
        entity.Add<NeedBonusRecalculate>();
        if (buildingProcessManager.TryGetProcessItem(entity.Get<IsBuilding>().Type, out var process))
        {
            // The process's own timestamp is used, so a rest that is under way goes on and does
            // not start anew.
            entity.Add(new CurrentCooldown(process.Timestamp));
        }
    }
}

/// <summary>Wakes a building that has rested enough.</summary>
public sealed class HandleBuildingBonusCooldownSystem(BuildingProcessManager buildingProcessManager) : InitializeSystem, IEventListener
{
    public bool IsListenerActive => !IsListenerKilled;

    public bool IsListenerKilled => CancellationToken.IsCancellationRequested;

    public override void Initialize(World world)
    {
        foreach (var entity in GetEntities())
        {
            if (buildingProcessManager.TryGetProcessItem(entity.Get<IsBuilding>().Type, out var process))
            {
                entity.Add(new CurrentCooldown(process.Timestamp));
            }
        }
    }

    protected override Filter GetFilter(World world) => world.CreateFilter<IsBuilding>();

    [EventHandler(BuildingProcessEvent.REMOVE)]
    private void OnProcessRemoved(Building building)
    {
        // The building may have no entity in this world, and then there is nothing to wake.
        if (World.Entities.GetValueOrDefault(building.InstanceId) is { } entity)
        {
            entity.Remove<CurrentCooldown>();
            // The bonus bubble also waits for this mark to go, so ending the rest does not show it
            // before the new packs are stored.
            entity.Add<NeedBonusRecalculate>();
        }
    }
}

/// <summary>Lets a building rest that has given something.</summary>
public sealed class StartCooldownBuildingBonusSystem(BuildingProcessManager buildingProcessManager) : MapEntitySystem
{
    /// <summary>
    /// A building without a configured Cooldown is not matched and gets no rest from here.
    /// </summary>
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<BonusGranted>().Include<IsBuilding>().Include<Cooldown>().Exclude<CurrentCooldown>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // A process that already runs for this type is left alone, so its rest is not started
        // over.
        if (buildingProcessManager.HasProcess(entity.Get<IsBuilding>().Type))
        {
            return;
        }

        var process = buildingProcessManager.StartProcess(
            entity.Get<IsBuilding>().Type, mapEntity.EntityConfig.Id, entity.Get<Cooldown>().Duration);
        entity.Add(new CurrentCooldown(process.Timestamp));
    }
}
