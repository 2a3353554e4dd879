using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips;
using Game.Expedition.Navigation;
using Game.Requirements;
using Game.TamselECS;
using Game.UI;

namespace Game.Expedition.Features.Tooltips.Systems;

/// <summary>Lets a tooltip stay that has something new to say.</summary>
public sealed class RenewEntityTooltipSystem(MapTooltipController mapTooltipController) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<RenewTooltip>().Exclude<Busy>().Exclude<InProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity) => mapTooltipController.ResetTooltip(mapEntity);
}

/// <summary>Ends what nobody above has answered.</summary>
public sealed class ClearShowTooltipSystem : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>();

    protected override void Execute(Entity entity) => entity.Remove<ShowTooltip>();
}

/// <summary>Offers the player the next thing to clear, right beside the one that they have paid for.</summary>
public sealed class MoveTooltipOnNextEntitySystem(
    NavigationManager navigationManager, UITutorialLocker uiTutorialLocker, RequirementChecker requirementChecker)
    : MapEntitySystem
{
    private const int Reach = 3;

    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionReady>().Exclude<InteractionFailed>().Exclude<ComplexInteraction>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        if (uiTutorialLocker.Locked || navigationManager.FindNearestAvailableEntity<Obstacle>(mapEntity, Reach, IsItsTurn) is not { } next)
        {
            return;
        }

        // One that is just being replaced is on the map, but has left the systems.
        if (World.Entities.GetValueOrDefault(next.InstanceId) is { } nextEntity
            && !nextEntity.Has<Busy>() && !nextEntity.Has<ToDelete>() && !nextEntity.Has<InProcess>())
        {
            nextEntity.Add(new ShowTooltip { IgnoreOtherTooltips = true });
        }
    }

    // A tap on it would say why not; a bubble would take what the story needs elsewhere.
    private bool IsItsTurn(IEntity entity) => !entity.EntityConfig.TryGetComponent<InteractionRequirement>(out var requirement)
        || requirementChecker.Check(requirement.Requirements);
}
