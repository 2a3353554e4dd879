using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Tooltips;
using Game.Meta.Buildings;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Lets production buildings say what they make, and how far they have come.</summary>
public sealed class ProductionBuildingSystem(ProductionBuildingManager productionBuildingManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ProductionBuilding>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        productionBuildingManager.RegisterEntity(entity);
        if (mapEntity.TryGetProperty<ProductionTableView>(out var sign))
        {
            sign.SetupProduct(entity.Get<ProductionBuilding>().MainProduct.Reference);
        }
    }
}

/// <summary>Gives what is ready.</summary>
public sealed class ProductionBuildingTapSystem(ProductionBuildingManager productionBuildingManager) : GiverTapSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>().Include<ProductionBuilding>();

    protected override void Tap(Entity entity, IEntity mapEntity) => productionBuildingManager.CollectResult(entity.Id);
}
