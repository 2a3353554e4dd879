using Game.Expedition.Entities;
using Game.Expedition.Navigation;

namespace Game.Expedition.Features.Interaction.Systems;

/// <summary>Answers taps on things that give something, as long as somebody can get there.</summary>
public abstract class GiverTapSystem : MapEntitySystem
{
    [Inject]
    private NavigationManager NavigationManager { get; set; } = null!;

    protected sealed override void Execute(Entity entity, IEntity mapEntity)
    {
        if (NavigationManager.IsReachable(mapEntity))
        {
            Tap(entity, mapEntity);
        }
    }

    protected abstract void Tap(Entity entity, IEntity mapEntity);
}
