/*
 * Connects exchanger entities with ResourceExchangerManager. One system registers them and puts
 * the product on their sign, and the other passes on taps. Entities marked InteractionVerified are
 * left out of the first.
 */
using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Features.Tooltips;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Lets exchangers say what they trade.</summary>
public sealed class ResourceExchangerSystem(ResourceExchangerManager resourceExchangerManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ResourceExchanger>().Exclude<InteractionVerified>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        resourceExchangerManager.RegisterEntity(entity);
        if (mapEntity.TryGetProperty<ProductionTableView>(out var sign))
        {
            // The sign has room for one product, so the first result stands for all. Result must
            // hold at least one pack here.
            sign.SetupProduct(entity.Get<ResourceExchanger>().Result[0].Reference);
        }
    }
}

public sealed class ResourceExchangerInteractionSystem(ResourceExchangerManager resourceExchangerManager) : GiverTapSystem
{
    /// <summary>
    /// A tap is recognised by the ShowTooltip component on an entity that is also an exchanger.
    /// </summary>
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>().Include<ResourceExchanger>();

    protected override void Tap(Entity entity, IEntity mapEntity) => resourceExchangerManager.EntityTap(entity, mapEntity);
}
