using Game.Expedition.Entities;
using Game.Expedition.Features.Base;
using Game.Expedition.Maps;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>A system that works on the objects behind its entities.</summary>
public abstract class MapEntitySystem : ReactiveSystem
{
    [Inject]
    protected IExpeditionContext Context { get; private set; } = null!;

    protected IMap Map => Context.Model!.Map!;

    /// <summary>Nothing happens to an object that has left the map.</summary>
    protected sealed override void Execute(Entity entity)
    {
        if (Map.GetEntity(entity.Get<EntityLink>().InstanceId) is { } mapEntity)
        {
            Execute(entity, mapEntity);
        }
    }

    protected abstract void Execute(Entity entity, IEntity mapEntity);
}
