using Game.Expedition.Entities;
using Game.Expedition.Entities.EntityComponents;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips;
using Game.Location;
using Game.TamselECS;

namespace Game.Expedition.Features.Tooltips.Systems;

/// <summary>Finished work waits under a tooltip until the player wants to see it.</summary>
public sealed class ShowConfirmProcessTooltipSystem(MapTooltipController mapTooltipController, EntityProcessManager entityProcessManager)
    : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ShowTooltip>().Include<ProcessFinishConfirmation>().Include<InProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        entity.Remove<ShowTooltip>();
        mapTooltipController.OpenTooltip(
            new ProcessFinishedTooltipModel(() => Confirm(entity, mapEntity)),
            mapEntity.GetPivot(PivotType.Top),
            mapEntity,
            isPermanent: true);
        if (mapEntity.TryGetProperty<ProcessConfirmationShownReaction>(out var reaction))
        {
            reaction.Execute(mapEntity.SceneObject, CancellationToken).SafeForget();
        }
    }

    private Flow Confirm(Entity entity, IEntity mapEntity)
    {
        if (!entity.Has<Busy>() && !entity.Has<ProcessFinishConfirmed>())
        {
            entity.Add<ProcessFinishConfirmed>();
            mapTooltipController.RemovePermanentTooltip(mapEntity).SafeForget();

            // Asking for work that may end ends it. Later would be too late after a tap on the object: that comes during the
            // systems' turn, and is forgotten with it.
            entityProcessManager.HasProcess(entity.Id);
        }

        return Flow.Completed;
    }
}
