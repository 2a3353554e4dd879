/*
 * Reacts to entities with BuildingGrades and shows an inlay at the middle pivot of the matching
 * map entity. BuildingItemsValue is read without a check, so a blueprint with grades should have
 * it too; LastGrade is optional and becomes a flag.
 */
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction.Systems;
using Game.Location;
using Game.Meta.Buildings;
using Game.TamselECS;

namespace Game.Buildings.Systems;

/// <summary>Gives every building that grows its inlay.</summary>
public sealed class ShowBuildingInlaySystem(BuildingsInlayController buildingsInlayController) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<BuildingGrades>();

    protected override void Execute(Entity entity, IEntity mapEntity) =>
        buildingsInlayController.Show(new BuildingInlayModel(mapEntity, mapEntity.GetPivot(PivotType.Middle))
        {
            Grades = entity.Get<BuildingGrades>().Items,
            ItemValues = entity.Get<BuildingItemsValue>().Values,
            LastGrade = entity.Has<LastGrade>(),
        });
}
