/*
 * Settles what a building gives and hands it over on a tap. The first system answers
 * NeedBonusRecalculate by resolving the loot for the building's level and storing the packs in the
 * profile record. The second answers TapTarget on a building that does not rest: it applies the
 * stored packs as one transaction and, if that works, clears the record and adds BonusGranted,
 * which starts the rest. Nothing is resolved at the tap, so the player gets what was stored
 * before.
 */
using Core.Analytics;
using Core.Items;
using Core.PlayerProfile;
using Game.Buildings.Components;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.Expedition.Features.Tooltips;
using Game.Items;
using Game.TamselECS;
using Game.UI.Notifications;

namespace Game.Meta.Buildings.Bonuses.Systems;

/// <summary>Finds out what a building gives until the player fetches it.</summary>
public sealed class CalculateBuildingBonusItemsSystem(IProfileManager profileManager, EventDispatcher dispatcher) : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<NeedBonusRecalculate>()
        .Include<IsBuilding>().Include<BuildingItemBonuses>().Exclude<IsBuildingPlaceholder>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var type = entity.Get<IsBuilding>().Type;
        var record = profileManager.Get<BuildingsProfile>().GetBuilding(type);
        // The level is used directly as an index, so Items needs an entry for it: level 2 takes
        // the third one.
        var packs = entity.Get<BuildingItemBonuses>().Items[record.Level].Loot.Resolve().Split();
        // The old packs go first, so that the new ones replace them and do not stand beside them.
        record.RemovedComponent<BuildingBonusItemsRecordComponent>();
        record.AddComponent(new BuildingBonusItemsRecordComponent(packs));
        entity.Remove<NeedBonusRecalculate>();
        // If the loot resolves to no packs, the event carries null as its first pack.
        dispatcher.Dispatch(new BuildingItemsBonusEvent(BuildingItemsBonusEvent.CHANGED, mapEntity, packs.FirstOrDefault(), type));
    }
}

/// <summary>Gives the player who taps a building what it holds.</summary>
public sealed class GrantBuildingItemsBonusSystem(
    IProfileManager profileManager, ItemManager itemManager, EventDispatcher dispatcher, KTS kts, NotificationController notificationController)
    : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<TapTarget>()
        .Include<IsBuilding>().Include<BuildingItemBonuses>().Exclude<CurrentCooldown>().Exclude<IsBuildingPlaceholder>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var type = entity.Get<IsBuilding>().Type;
        var record = profileManager.Get<BuildingsProfile>().GetBuilding(type);
        // With no stored bonus the method leaves before it touches the tap marks, so the tap
        // remains for other systems.
        if (record.GetComponent<BuildingBonusItemsRecordComponent>() is not { } bonus)
        {
            return;
        }

        // What can't be taken now stays there.
        var transaction = new Transaction(bonus.Packs, TransactionSource.BUILDING_REWARD);
        // A refusal adds no BonusGranted, so no rest starts and a later tap can try the same packs
        // again.
        if (!itemManager.Apply(transaction))
        {
            notificationController.Show("ui.merge.hint.no_free_space").SafeForget();
            return;
        }

        // Cleared only after the transaction has gone through; done earlier, a refusal would lose
        // the packs.
        record.RemovedComponent<BuildingBonusItemsRecordComponent>();
        kts.LogEvent("building_rewarding_done", new OrderedDictionary<string, object?>
        {
            ["building_id"] = mapEntity.InstanceId,
            ["building_type"] = type,
            ["building_name"] = mapEntity.EntityConfig.Id,
            ["building_tier"] = record.Level,
            ["payload"] = transaction.Payload,
        });
        // StartCooldownBuildingBonusSystem waits for this mark.
        entity.Add<BonusGranted>();
        dispatcher.Dispatch(new BuildingItemsBonusEvent(BuildingItemsBonusEvent.GRANTED, mapEntity, firstPack: null, type));
        // The cast throws for a behaviour of another type, so entities that get this far must have
        // a Building there.
        dispatcher.Dispatch(new BuildingEvent(BuildingEvent.USE_BUILDING, (Building)mapEntity.Behaviour!));

        // The tap was meant for that, and opens no window.
        entity.Remove<TapTarget>();
        entity.Remove<ShowBuildingPopup>();
    }
}
