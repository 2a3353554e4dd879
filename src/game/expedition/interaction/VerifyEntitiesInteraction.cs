using Engine.Assets;
using Game.Tags;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>
/// Lets the interaction of all objects with certain tags happen, as if the player had paid for each. They are seen to leave
/// after the one that has led to it.
/// </summary>
public sealed class VerifyEntitiesInteraction : IEntityAction
{
    [Needed]
    private readonly ITagSelector _tagSelector = null!;

    public Flow Execute(Entity entity, World world, IExpeditionContext context)
    {
        var first = entity.Has<MultipleEntity>() || entity.Has<IsPermanent>() ? null : context.Model!.Map!.GetEntity(entity.Id);
        foreach (var found in context.Model!.Map!.GetEntities(_tagSelector, isReachable: false).ToArray())
        {
            // One that is just being replaced is on the map, but has left the systems.
            if (world.Entities.GetValueOrDefault(found.InstanceId) is { } other && !other.Has<InteractionVerified>())
            {
                other.Add<InteractionVerified>();
                other.Add(new LeavesAfter(first));
            }
        }

        return Flow.Completed;
    }
}
