using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.MapTooltips.UI;
using Game.Expedition.Navigation;
using Game.Quests;
using Game.Requirements;
using Game.TamselECS;
using Game.UI;

namespace Game.Expedition.Features.Tooltips.Systems;

/// <summary>
/// Offers the player the next thing to clear: what a quest wants, if they can pay it, or else what stands right beside the one
/// that they have paid for.
/// </summary>
public sealed class MoveTooltipOnNextEntitySystem(
    NavigationManager navigationManager,
    UITutorialLocker uiTutorialLocker,
    RequirementChecker requirementChecker,
    QuestManager questManager,
    Deliveries deliveries) : MapEntitySystem
{
    private const int Reach = 3;
    private const int ReachForQuest = 5;

    protected override Filter GetFilter(World world) =>
        world.CreateFilter<InteractionReady>().Exclude<InteractionFailed>().Exclude<ComplexInteraction>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        if (uiTutorialLocker.Locked)
        {
            return;
        }

        var tasks = questManager.Quests.Select(quest => quest.Task).OfType<IQuestObjectiveEntity>().ToList();
        var wanted = tasks.ConvertAll(task => task.FindTargets(Map));
        var open = tasks.SelectMany(task => deliveries.FindNext(task, mapEntity)).ToHashSet();
        var next = Find(ReachForQuest, thing => open.Contains(thing) && IsFree(thing) && deliveries.CanPay(thing)) ?? Find(Reach, static _ => true);
        if (next is not null && IsFree(next))
        {
            World.Entities[next.InstanceId].Add(new ShowTooltip { IgnoreOtherTooltips = true });
        }

        IEntity? Find(int reach, Func<IEntity, bool> filter) => navigationManager.FindNearestAvailableEntity<Obstacle>(
            mapEntity, reach, thing => filter(thing) && IsItsTurn(thing) && !wanted.Exists(things => IsPriceOver(things, thing)));
    }

    // It would look like the price of what lies under it, and take its tap. Among what one quest wants, that is all the same.
    private static bool IsPriceOver(IReadOnlyList<IEntity> wanted, IEntity entity)
    {
        var price = Bubbles.ForeseePrice(entity);
        return !wanted.Contains(entity) && wanted.Any(thing => !thing.IsInFog() && price.Overlaps(thing.GetBounds()));
    }

    // A tap on it would say why not; a bubble would take what the story needs elsewhere.
    private bool IsItsTurn(IEntity entity) => !entity.EntityConfig.TryGetComponent<InteractionRequirement>(out var requirement)
        || requirementChecker.Check(requirement.Requirements);

    // One that is just being replaced is on the map, but has left the systems.
    private bool IsFree(IEntity entity) => World.Entities.GetValueOrDefault(entity.InstanceId) is { } found
        && !found.Has<Busy>() && !found.Has<ToDelete>() && !found.Has<InProcess>();
}
