/*
 * Reads a building's level from the player's profile and gathers two kinds of rewards from its
 * blueprint: the loot of BuildingItemBonuses and the lasting bonuses of BuildingBonuses. A
 * blueprint without one of these simply adds nothing to the list.
 */
using Core.Items;
using Core.PlayerProfile;
using Game.Expedition.Entities;

namespace Game.Meta.Buildings;

/// <summary>Lists what a building gives, now and a level higher.</summary>
public sealed class BuildingRewardManager(IProfileManager profileManager)
{
    public List<IPack> GetCurrentLevelRewards(IEntity entity)
    {
        var level = GetLevel(entity);
        return [.. GetItems(entity, level), .. GetSummedBonuses(entity, level)];
    }

    /// <summary>At the end these are those of the present level.</summary>
    public List<IPack> GetNextLevelRewards(IEntity entity)
    {
        // Without grades there is no next level, so the list is empty.
        if (!entity.EntityConfig.TryGetComponent<BuildingGrades>(out var grades))
        {
            return [];
        }

        var level = GetLevel(entity);
        if (level >= grades.Items.Count || entity.EntityConfig.HasComponent<LastGrade>())
        {
            return GetCurrentLevelRewards(entity);
        }

        // Takes the step of the next level alone, not the sum. With 3 grades, level 2 still gets
        // here and reads index 3, so the lists need one entry more than there are grades.
        var bonuses = entity.EntityConfig.TryGetComponent<BuildingBonuses>(out var all) ? all.Bonuses[level + 1].Items : [];
        return [.. GetItems(entity, level + 1), .. bonuses];
    }

    /// <summary>
    /// OfType drops loot that has no pack.
    /// </summary>
    private static IEnumerable<IPack> GetItems(IEntity entity, int level) =>
        entity.EntityConfig.TryGetComponent<BuildingItemBonuses>(out var bonuses)
            ? bonuses.Items[level].Loot.Select(static loot => loot.Pack).OfType<IPack>()
            : [];

    private static IEnumerable<IPack> GetSummedBonuses(IEntity entity, int level) =>
        entity.EntityConfig.TryGetComponent<BuildingBonuses>(out var bonuses) ? bonuses.Sum(level) : [];

    private int GetLevel(IEntity entity) =>
        profileManager.Get<BuildingsProfile>().GetBuilding(entity.EntityConfig.GetComponent<IsBuilding>().Type).Level;
}
