/*
 * Connects the entities that have a ProductionBuilding with ProductionBuildingManager. The first
 * system registers each building and puts the product on its sign, if it has one. The second
 * answers taps: it collects a finished product, or announces what is being made and how long it
 * will take.
 */
using Core.Common;
using Core.Items;
using Core.Localization;
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Tooltips;
using Game.Meta.Buildings;
using Game.TamselECS;
using Game.UI.Notifications;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Lets production buildings say what they make, and how far they have come.</summary>
public sealed class ProductionBuildingSystem(ProductionBuildingManager productionBuildingManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ProductionBuilding>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Running again for the same entity does no harm, as the manager ignores ids that it
        // knows.
        productionBuildingManager.RegisterEntity(entity);
        if (mapEntity.TryGetProperty<ProductionTableView>(out var sign))
        {
            sign.SetupProduct(entity.Get<ProductionBuilding>().MainProduct.Reference);
        }
    }
}

/// <summary>Gives what is ready, and tells those who come too early what there will be, and when.</summary>
public sealed class ProductionBuildingTapSystem(
    ProductionBuildingManager productionBuildingManager, NotificationController notificationController) : GiverTapSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>().Include<ProductionBuilding>();

    protected override void Tap(Entity entity, IEntity mapEntity)
    {
        var left = productionBuildingManager.GetTimeLeft(entity.Id);
        // Less than a second counts as finished. CollectResult looks at the process again and
        // gives nothing if there is none.
        if (left < 1)
        {
            productionBuildingManager.CollectResult(entity.Id);
        }
        else
        {
            // Tap can't wait, but the item has to be loaded for its name, so the message follows
            // by itself.
            Announce(entity.Get<ProductionBuilding>().MainProduct, left).SafeForget();
        }
    }

    private async Flow Announce(ConsumablePack product, long left)
    {
        var item = await product.Reference.Load(CancellationToken);
        // The time is the one measured at the tap. If no item was loaded, the text is built with a
        // null name.
        await notificationController.Show(
            new LocalizationText("map.production.wait", product.Amount, new LocalizationText(item?.Name), Time.WidgetFormat(left)));
    }
}
