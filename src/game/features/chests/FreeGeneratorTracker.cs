/*
 * Turns two events into analytics records. A collected event brings the entity itself, while an
 * expired process brings only a key, by which the entity is looked up on the map; both end in
 * Track.
 */
using Core.Analytics;
using Game.Expedition.Entities;
using Game.Expedition.Features.Events;
using Game.Expedition.Features.Interaction.Events;
using Game.Meta.Buildings;

namespace Game.Expedition.Features;

/// <summary>Reports what is given for nothing.</summary>
public sealed class FreeGeneratorTracker(KTS kts, IMergeExpeditionContext context)
{
    [EventHandler(FreeGeneratorEvent.COLLECTED)]
    private void OnCollected(IEntity entity) => Track("meta_chest_collect", entity);

    [EventHandler(EntityExternalProcessEvent.EXPIRED)]
    private void OnExpired(EntityExternalProcessItem process)
    {
        // The key may name an entity that is gone from the map or has no FreeGenerator; neither is
        // reported.
        if (context.Model!.Map!.GetEntity(process.Key) is { } entity && entity.EntityConfig.HasComponent<FreeGenerator>())
        {
            Track("meta_chest_ripe", entity);
        }
    }

    private void Track(string eventName, IEntity entity) => kts.LogEvent(eventName, new OrderedDictionary<string, object?>
    {
        ["item"] = entity.InstanceId,
        ["item_name"] = entity.EntityConfig.Id,
    });
}
