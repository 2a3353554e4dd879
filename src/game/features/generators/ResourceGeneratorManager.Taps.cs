/*
 * Handles taps on generators, hands over what they hold and keeps their tooltips and looks
 * current. EntityTap either collects or shows what is being produced; a tap on the ready tooltip
 * also leads to CollectResult. That gives the items first and only then changes the record, the
 * trigger times and the looks. The record, _triggerTimestamps and _configCache are shared with the
 * rest of the class and have to stay in step.
 */
using Core.Analytics;
using Core.Common;
using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Features.Events;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Features.Tooltips;
using Game.Expedition.MapTooltips.UI;
using Game.TamselECS;

namespace Game.Expedition.Features;

/// <summary>What the player sees of generators, and takes from them.</summary>
public sealed partial class ResourceGeneratorManager
{
    [Inject]
    private IEcsController EcsController { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private InteractionSoundManager InteractionSoundManager { get; set; } = null!;

    public void EntityTap(Entity entity, IEntity mapEntity)
    {
        if (!Record.GeneratorItems.TryGetValue(entity.Id, out var item))
        {
            return;
        }

        // Anything already produced goes first, so one tap collects it instead of showing the time
        // left.
        if (item.AmountGenerated > 0)
        {
            CollectResult(entity.Id);
        }
        else if (MapTooltipController.GetActiveTooltip(mapEntity) is MapProductionTooltipModel)
        {
            // The production tooltip is already open, so it is renewed rather than built a second
            // time.
            entity.Add<RenewTooltip>();
        }
        else if (_triggerTimestamps.TryGetValue(entity.Id, out var trigger))
        {
            // An entity with a trigger must have its config in the cache too, or this lookup
            // throws.
            var config = _configCache[entity.Id];
            CloseTooltip(mapEntity);
            OpenTooltip(
                mapEntity,
                new MapProductionTooltipModel(new ConsumablePack(config.Item!, config.IncrementAmount), trigger),
                isPermanent: false);
        }
    }

    /// <summary>Gives the player all that a generator holds. One that is worn out has done its work.</summary>
    public void CollectResult(int entityId)
    {
        // Nothing happens for an unknown id, an empty generator or one whose entity or config
        // can't be found.
        if (!Record.GeneratorItems.TryGetValue(entityId, out var item)
            || item.AmountGenerated < 1
            || !TryFind<ResourceGenerator>(entityId, out var thing, out var config))
        {
            return;
        }

        // The amount is kept aside, because the update below sets it to 0 and the report still
        // needs it.
        var amount = item.AmountGenerated;
        var transaction = CreateTransaction(thing, TransactionSource.GENERATOR, new ConsumablePack(config.Item!, amount));
        // When the items can't be given, the record is still untouched and the player can try
        // again later.
        if (!TryGive(transaction))
        {
            return;
        }

        CloseTooltip(thing);

        // Time that went by while nothing more fitted in doesn't count.
        item.Update(IsFilled(config, amount) ? TimeMachine.NowUnixSeconds() : item.Timestamp, item.ChargesUsed, amountGenerated: 0);
        // A worn-out generator is marked as verified and leaves both caches and the record. Any
        // other gets a new trigger, counted from the timestamp just stored.
        if (IsWornOut(config, item))
        {
            EcsController.GetEntity(entityId).Add<InteractionVerified>();
            _triggerTimestamps.Remove(entityId);
            _configCache.Remove(entityId);
            Record.RemoveItem(entityId);
        }
        else
        {
            CreateTriggerTimestamp(entityId, item.Timestamp);
        }

        // Both branches have changed the triggers, so the closest one is looked for only now.
        FindClosestTrigger();
        // The local item and config still serve here, even if their entries have just been
        // removed.
        Track("generator_collect", thing, item, config, amount, transaction.Payload);
        Dispatcher.Dispatch(new ResourceGeneratorEvent(entityId));
        SetFill(thing, filled: false);
        InteractionSoundManager.Play(thing);
    }

    private void UpdateTooltip(IEntity thing, EntityGeneratorItem item)
    {
        // The look is set before the early return, so an empty generator is shown as empty as
        // well.
        SetFill(thing, item.AmountGenerated > 0);
        if (item.AmountGenerated < 1)
        {
            return;
        }

        var id = thing.InstanceId;
        var pack = new ConsumablePack(_configCache[id].Item!, item.AmountGenerated);
        // A ready tooltip that is open only gets the new pack. One of another kind is closed and
        // replaced below.
        if (MapTooltipController.GetActiveTooltip(thing) is MapProductionTooltipReadyModel shown)
        {
            shown.Pack = pack;
            return;
        }

        CloseTooltip(thing);
        OpenTooltip(thing, new MapProductionTooltipReadyModel(pack, OnTap(() => CollectResult(id))), isPermanent: true);
    }

    private void Track(
        string eventName, IEntity thing, EntityGeneratorItem item, ResourceGenerator config, int amount = 0, string? payload = null)
    {
        // An amount of 0 means that none was passed, and the item's present stock is reported.
        // With 10 charges and 3 used, 7 remain; a config with fewer than 1 charge reports -1.
        var report = new OrderedDictionary<string, object?>
        {
            ["generator"] = thing.EntityConfig.Id,
            ["consumable_type"] = ItemManager.Transcribe(config.Item!),
            ["consumable_amount"] = amount == 0 ? item.AmountGenerated : amount,
            ["remaining_charges"] = config.Charges < 1 ? -1 : config.Charges - item.ChargesUsed,
        };
        // The payload is added only for events that have one, so the others lack the key instead
        // of carrying an empty value.
        if (payload is not null)
        {
            report.Add("payload", payload);
        }

        KTS.LogEvent(eventName, report);
    }
}
