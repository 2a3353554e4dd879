using Game.Tags;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>Lets the interaction of all objects with certain tags happen, as if the player had paid for each.</summary>
public sealed class VerifyEntitiesInteraction : IEntityAction
{
    private readonly ITagSelector _tagSelector = null!;

    public Flow Execute(Entity entity, World world, IExpeditionContext context)
    {
        foreach (var found in context.Model!.Map!.GetEntities(_tagSelector, isReachable: false).ToArray())
        {
            // One that is just being replaced is on the map, but has left the systems.
            if (world.Entities.GetValueOrDefault(found.InstanceId) is { } other && !other.Has<InteractionVerified>())
            {
                other.Add<InteractionVerified>();
            }
        }

        return Flow.Completed;
    }
}
