/*
 * Turns the lasting bonuses of a building's blueprint into calls to ItemBonusManager. One system
 * reacts to the upgrade marker and grants the step of the level just reached; the other reacts to
 * buildings as such and grants level 0. Both go through Grant, and both take the record from the
 * profile by building type.
 */
using Core.Items.Unverified;
using Core.PlayerProfile;
using Game.TamselECS;

namespace Game.Meta.Buildings.Bonuses.Systems;

/// <summary>Adds to the player's items what a building of some level brings for good.</summary>
public abstract class GradeBonusSystem(IProfileManager profileManager, ItemBonusManager itemBonusManager) : ReactiveSystem
{
    private const long Forever = -1;

    protected BuildingRecord GetRecord(Entity entity) =>
        profileManager.Get<BuildingsProfile>().GetBuilding(entity.Get<IsBuilding>().Type);

    /// <summary>
    /// Adds the step of this level alone, so each level has to pass through here once. If level 0
    /// brings 5 and level 1 brings 3, the two calls add up to the 8 that BuildingBonuses.Sum(1)
    /// reports.
    /// </summary>
    protected void Grant(Entity entity, int level)
    {
        foreach (var item in entity.Get<BuildingBonuses>().Bonuses[level].Items)
        {
            if (item.Type == GradeBonusItemType.Interval)
            {
                itemBonusManager.AddBonusTime(item.Reference, item.Amount, Forever);
            }
            else
            {
                itemBonusManager.AddBonusCapacity(item.Reference, item.Amount, Forever);
            }
        }
    }
}

public sealed class GrantBuildingBonusSystem(IProfileManager profileManager, ItemBonusManager itemBonusManager)
    : GradeBonusSystem(profileManager, itemBonusManager)
{
    protected override Filter GetFilter(World world) => world.CreateFilter<BuildingWasUpgraded>().Include<BuildingBonuses>();

    /// <summary>
    /// The record must already hold the new level when the marker is handled, or the old step would
    /// be granted again.
    /// </summary>
    protected override void Execute(Entity entity) => Grant(entity, GetRecord(entity).Level);
}

/// <summary>Once for all buildings of a type, wherever the first of them stands.</summary>
public sealed class GrantBuildingInitialBonusSystem(IProfileManager profileManager, ItemBonusManager itemBonusManager)
    : GradeBonusSystem(profileManager, itemBonusManager)
{
    protected override Filter GetFilter(World world) => world.CreateFilter<IsBuilding>().Include<BuildingBonuses>();

    protected override void Execute(Entity entity)
    {
        // The marker is kept in the shared record, and its being newly added is what lets the
        // grant through.
        if (GetRecord(entity).AddComponent(new BuildingInitialBonusRecordComponent()))
        {
            Grant(entity, level: 0);
        }
    }
}
