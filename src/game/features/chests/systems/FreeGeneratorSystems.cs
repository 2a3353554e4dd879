/*
 * Joins entities that have a FreeGenerator to the FreeGeneratorManager, which both systems share.
 * One registers each entity that its filter yields; the other answers a tap, after GiverTapSystem
 * has found the entity reachable, by collecting or by showing the time left.
 */
using Core.Common;
using Core.Localization;
using Game.Expedition.Entities;
using Game.Expedition.Features.Tooltips;
using Game.Meta.Buildings;
using Game.TamselECS;
using Game.UI.Notifications;

namespace Game.Expedition.Features.Interaction.Systems;

public sealed class FreeGeneratorSystem(FreeGeneratorManager freeGeneratorManager) : ReactiveSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<FreeGenerator>();

    protected override void Execute(Entity entity) => freeGeneratorManager.RegisterEntity(entity);
}

/// <summary>Gives a tapped one's gift to the player, and tells those who come too early when there will be something.</summary>
public sealed class FreeGeneratorTooltipSystem(
    FreeGeneratorManager freeGeneratorManager, NotificationController notificationController) : GiverTapSystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<ShowTooltip>().Include<FreeGenerator>();

    protected override void Tap(Entity entity, IEntity mapEntity)
    {
        var text = entity.Get<FreeGenerator>().NotReadyNotificationKey;
        var left = freeGeneratorManager.GetTimeLeft(entity.Id);
        // Anything below 1 counts as ready: 0 collects, 1 still waits.
        if (left < 1)
        {
            freeGeneratorManager.Collect(entity.Id).SafeForget();
        }
        else if (text.Length > 0)
        {
            // Reached only when the component names a text; otherwise a tap that comes too early
            // gets no answer.
            notificationController.Show(new LocalizationText(text, Time.WidgetFormat(left))).SafeForget();
        }
    }
}
