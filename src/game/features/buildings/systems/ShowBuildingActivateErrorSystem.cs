/*
 * Answers a tap on a building that has a BuildingActivateErrorMessage with the notification named
 * there, and then removes TapTarget to use up the tap.
 */
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Tooltips;
using Game.Meta.Buildings;
using Game.TamselECS;
using Game.UI.Notifications;

namespace Game.Buildings.Systems;

/// <summary>Tells a player who taps a building that it has nothing to give.</summary>
public sealed class ShowBuildingActivateErrorSystem(NotificationController notificationController) : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<TapTarget>().Include<BuildingActivateErrorMessage>();

    protected override void Execute(Entity entity)
    {
        // Quiet only when the building has a cooldown that isn't running; the tap then stays in
        // place.
        if (!entity.Has<Cooldown>() || entity.Has<CurrentCooldown>())
        {
            notificationController.Show(entity.Get<BuildingActivateErrorMessage>().NotificationKey).SafeForget();
            entity.Remove<TapTarget>();
        }
    }
}
