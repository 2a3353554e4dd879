using Game.Expedition;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Tags;
using Game.TamselECS;

namespace Game.Scenario.ScenarioSteps;

internal static class ScenarioTargets
{
    /// <summary>The object of the present map that a step means: the first that the selector picks.</summary>
    public static IEntity? FindTarget(this IExpeditionContext context, ITagSelector selector) =>
        context.Model!.Map!.GetEntities(selector, isReachable: false).FirstOrDefault();

    /// <summary>The first of them that can be used now. The one before may still be on its way out.</summary>
    public static Entity? FindUsable(this IEcsController controller, IExpeditionContext context, ITagSelector selector) =>
        context.Model!.Map!.GetEntities(selector, isReachable: false)
            .Select(entity => controller.FindEntity(entity.InstanceId))
            .FirstOrDefault(entity => entity is not null && !entity.Has<Busy>() && !entity.Has<InteractionVerified>());
}
