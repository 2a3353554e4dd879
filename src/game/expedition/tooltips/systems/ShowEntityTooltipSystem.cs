/*
 * Turns a ShowTooltip request into a bubble whose kind follows from the packs in the object's
 * InteractionCost: none, one or several. Execute checks that the object is idle and reachable,
 * then opens what CreateModel returns; null means no bubble. The callbacks in the model only add
 * components to the entity, which leaves the interaction itself to other systems. The request
 * stays on the entity here, and ClearShowTooltipSystem removes it.
 */
using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.Navigation;
using Game.Location;
using Game.TamselECS;
using ItemConfig = Game.Items.ItemConfig;

namespace Game.Expedition.Features.Tooltips.Systems;

/// <summary>Shows what an object wants. Confirming it asks for the interaction.</summary>
public sealed class ShowEntityTooltipSystem(
    MapTooltipController mapTooltipController,
    NavigationManager navigationManager,
    EntityProcessManager entityProcessManager,
    ItemConfig itemConfig,
    Container container) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowTooltip>().Exclude<Busy>().Exclude<InProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        if (!entityProcessManager.HasProcess(entity.Id)
            && navigationManager.IsReachable(mapEntity)
            && CreateModel(entity, mapEntity) is { } model)
        {
            var request = entity.Get<ShowTooltip>();
            mapTooltipController.OpenTooltip(
                model, mapEntity.GetPivot(PivotType.Top), mapEntity, request.IsPermanent, request.IgnoreOtherTooltips);
        }
    }

    private MapTooltipModel? CreateModel(Entity entity, IEntity mapEntity)
    {
        if (!entity.TryGet<InteractionCost>(out var cost) || cost.Packs.Count == 0)
        {
            // An empty cost still gets the free bubble; without a cost component, only an object
            // with a reward does.
            return cost is not null || entity.Has<InteractionReward>() || entity.Has<InteractionComplexReward>()
                ? new MapFreeTooltipModel(Request)
                : null;
        }

        if (cost.Packs.Count > 1)
        {
            var model = new MapComplexInteractionTooltipModel(mapEntity, cost.Packs, Give, Request);
            // Has to come before StartInteraction, which reads the injected Context to see what
            // has been given.
            container.Inject(model);

            // The game may have ended right after the last of them was given.
            return model.StartInteraction() ? null : model;
        }

        // A pack of another kind is shown as an amount of 1.
        var pack = cost.Packs[0] as ConsumablePack ?? new ConsumablePack(cost.Packs[0].Reference, 1);
        return itemConfig.Items.Contains(pack.Reference)
            ? new MapEnergyTooltipModel(pack, Request)
            : new MapItemTooltipModel(pack, Request, mapEntity);

        void Give(IPack pack) => entity.Add(new InteractionItemReady(pack.Reference));

        Flow Request()
        {
            // Checked again because the tap comes after the filter ran, and the object may have
            // become busy since.
            if (!entity.Has<Busy>() && !entity.Has<InProcess>())
            {
                entity.Add<InteractionRequest>();
            }

            return Flow.Completed;
        }
    }
}
