/*
 * Carries an item from the event that hands it over to its effect on the building.
 * ListenItemUseSystem turns the event into an ApplyItem component, which starts construction on a
 * placeholder and adds points to the type's record on a building with BuildingItemsValue. A
 * completed grade adds BuildingWasUpgraded, to which GiveBuildingUpgradeRewardSystem responds with
 * the reward. Once an entity has InteractionVerified, the listener takes no more items for it.
 */
using Core.Analytics;
using Core.Items;
using Core.PlayerProfile;
using Game.Expedition.Entities;
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Systems;
using Game.FlyItems;
using Game.Items;
using Game.Location;
using Game.Meta.Buildings;
using Game.TamselECS;
using Game.UI.Notifications;
using DeliveryEvent = Game.Meta.Buildings.BuildingEvent;
using PendingRewards = Core.RewardManager.RewardManager;
using RewardItem = RewardManager.RewardItem;
using TransactionSource = Game.Meta.Buildings.TransactionSource;

namespace Game.Buildings.Systems;

/// <summary>Marks buildings to which something is handed.</summary>
public sealed class ListenItemUseSystem : InitializeSystem, IEventListener
{
    public bool IsListenerActive => !IsListenerKilled;

    public bool IsListenerKilled => CancellationToken.IsCancellationRequested;

    public override void Initialize(World world)
    {
    }

    /// <summary>
    /// There is no filter because this system is driven by events and not by changes to entities.
    /// </summary>
    protected override Filter? GetFilter(World world) => null;

    [EventHandler(DeliveryEvent.COLLECT_ITEM)]
    private void OnCollectItem(Building building, ItemReference reference) => FindOpen(building)?.Add(new ApplyItem(reference));

    [EventHandler(DeliveryEvent.USE_ITEM)]
    private void OnUseItem(Building building, ItemReference reference, AxialPosition position)
    {
        if (FindOpen(building) is { } entity)
        {
            entity.Add(new ApplyItem(reference));
            entity.Add(new ApplyItemPosition(position));
        }
    }

    /// <summary>
    /// Gives null for an id that the world doesn't know and for an entity that is verified or about
    /// to be deleted, so an item that comes too late is ignored.
    /// </summary>
    private Entity? FindOpen(Building building) =>
        World.Entities.GetValueOrDefault(building.InstanceId) is { } entity && !entity.Has<InteractionVerified>() && !entity.Has<ToDelete>()
            ? entity
            : null;
}

/// <summary>Begins to build on a site that has got what it waits for.</summary>
public sealed class ApplyItemForConstructingSystem(EntityProcessManager entityProcessManager) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ApplyItem>().Include<IsBuildingPlaceholder>().Exclude<ToDelete>().Exclude<InProcess>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        // Without a duration there is nothing to wait for, so the site is verified at once and no
        // process starts.
        if (!entity.TryGet<InteractionTime>(out var time))
        {
            entity.Add<InteractionVerified>();
            return;
        }

        // This takes the entity out of the filter above, so another item can't start a second
        // process on the same site.
        entity.Add<InProcess>();
        entityProcessManager.StartProcess(entity.Id, mapEntity.EntityConfig.Id, time.Duration);
    }
}

/// <summary>Counts what was handed to a building.</summary>
public sealed class ApplyItemForUpgradingSystem(IProfileManager profileManager, EventDispatcher dispatcher, KTS kts) : MapEntitySystem
{
    protected override Filter GetFilter(World world) =>
        world.CreateFilter<ApplyItem>().Include<BuildingItemsValue>().Exclude<InteractionTime>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var item = entity.Get<ApplyItem>().Reference;
        var type = entity.Get<IsBuilding>().Type;
        var grades = entity.Get<BuildingGrades>().Items;
        var record = profileManager.Get<BuildingsProfile>().GetBuilding(type);
        // Kept because the assignment below overwrites the level. With grades that need 10 and 20
        // points, a record at level 0 with 7 points that gets 8 uses 3 to complete the first grade
        // and ends at level 1 with 5 points.
        var oldLevel = record.Level;
        (record.Level, record.Points) = BuildingUtility.AddPoints(
            entity.Get<BuildingItemsValue>().GetValue(item), oldLevel, record.Points, grades);
        // Level counts complete grades, so a level equal to the number of grades means that none
        // is left to work on.
        if (record.Level >= grades.Count)
        {
            entity.Add<InteractionVerified>();
        }

        if (record.Level != oldLevel)
        {
            // Added only when the level has changed: this one makes ShowUpgradeEffectSystem play
            // its effect, and BuildingWasUpgraded brings the reward.
            entity.Add<ShowBuildingUpgradeEffect>();
            entity.Add<NeedBonusRecalculate>();
            entity.Add<BuildingWasUpgraded>();
            kts.LogEvent("building_upgrading_done", new OrderedDictionary<string, object?>
            {
                ["building_id"] = mapEntity.InstanceId,
                ["building_type"] = type,
                ["building_name"] = mapEntity.EntityConfig.Id,
                ["building_tier"] = record.Level,
            });
        }

        // Sent for each item, whether or not it completed a grade, and only after the record is
        // written, so that listeners find the new points there.
        dispatcher.Dispatch(new DeliveryEvent(DeliveryEvent.APPLY_ITEM, (Building)mapEntity.Behaviour!, item));
    }
}

/// <summary>Gives what the grade brings that was just completed. What finds no room now is owed.</summary>
public sealed class GiveBuildingUpgradeRewardSystem(
    IProfileManager profileManager, ItemManager itemManager, PendingRewards rewardManager, NotificationController notificationController)
    : MapEntitySystem
{
    protected override Filter GetFilter(World world) => world.CreateFilter<BuildingWasUpgraded>().Include<BuildingGrades>();

    protected override void Execute(Entity entity, IEntity mapEntity)
    {
        var level = profileManager.Get<BuildingsProfile>().GetBuilding(entity.Get<IsBuilding>().Type).Level;
        // The grade just completed is one below the level, since the list starts at 0: level 2
        // pays Items[1]. The index can't fall below 0 here, because BuildingWasUpgraded is added
        // after the level has risen to at least 1.
        var transaction = new Transaction(
            entity.Get<BuildingGrades>().Items[level - 1].Reward.Resolve(),
            TransactionSource.BUILDING_UPGRADE,
            new LocationTransactionContext(mapEntity.GetPivot(PivotType.Middle).WorldPosition));
        if (!itemManager.Apply(transaction))
        {
            rewardManager.Add(new RewardItem(transaction));
            notificationController.Show("ui.merge.hint.no_free_space").SafeForget();
        }
    }
}
