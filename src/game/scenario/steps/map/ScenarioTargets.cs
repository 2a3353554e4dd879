using Game.Expedition;
using Game.Expedition.Entities;
using Game.Tags;

namespace Game.Scenario.ScenarioSteps;

internal static class ScenarioTargets
{
    /// <summary>The object of the present map that a step means: the first that the selector picks.</summary>
    public static IEntity? FindTarget(this IExpeditionContext context, ITagSelector selector) =>
        context.Model!.Map!.GetEntities(selector, isReachable: false).FirstOrDefault();
}
