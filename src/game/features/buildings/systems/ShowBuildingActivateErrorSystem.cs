using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Tooltips;
using Game.Meta.Buildings;
using Game.TamselECS;
using Game.UI.Alert;

namespace Game.Buildings.Systems;

/// <summary>Tells a player who taps a building that it has nothing to give.</summary>
public sealed class ShowBuildingActivateErrorSystem(AlertManager alertManager) : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<TapTarget>().Include<BuildingActivateErrorMessage>();

    protected override void Execute(Entity entity)
    {
        if (!entity.Has<Cooldown>() || entity.Has<CurrentCooldown>())
        {
            alertManager.ShowAlert(new AlertModel(entity.Get<BuildingActivateErrorMessage>().NotificationKey)).SafeForget();
            entity.Remove<TapTarget>();
        }
    }
}
