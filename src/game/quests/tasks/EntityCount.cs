using Game.Expedition;
using Game.Tags;

namespace Game.Quests.Tasks;

internal static class EntityCount
{
    /// <summary>How many objects of the present map have these tags.</summary>
    public static int CountEntities(this IExpeditionContext context, ITagSelector selector) =>
        context.Model!.Map!.GetEntities(selector, isReachable: false).Count();
}
