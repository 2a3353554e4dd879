/*
 * Plays an effect at the middle of a building when a marker component appears on it.
 * InteractionVerified on an upgradable building brings the construction effect, and
 * ShowBuildingUpgradeEffect the one for a grade. Neither system removes its marker.
 */
using Game.Effects;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Location;
using Game.Meta.Buildings;
using Game.TamselECS;

namespace Game.Buildings.Systems;

/// <summary>Celebrates a building that becomes another one.</summary>
public sealed class ShowConstructionEffectSystem(EffectsManager effectsManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionVerified>().Include<IsBuilding>().Include<Upgradable>();

    protected override void Execute(Entity entity, IEntity mapEntity) =>
        effectsManager.Play(EffectKey.BuildingConstruction, mapEntity.GetPivot(PivotType.Middle).WorldPosition);
}

/// <summary>Celebrates a grade.</summary>
public sealed class ShowUpgradeEffectSystem(EffectsManager effectsManager) : MapEntitySystem
{
    /// <summary>
    /// The item that completes the last grade adds this marker together with InteractionVerified,
    /// so an Upgradable building then gets both effects.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowBuildingUpgradeEffect>();

    protected override void Execute(Entity entity, IEntity mapEntity) =>
        effectsManager.Play(EffectKey.BuildingUpgrade, mapEntity.GetPivot(PivotType.Middle).WorldPosition);
}
