/*
 * Goes once through the entity views that have a blueprint and reports each broken rule at the
 * view's place. Some checks compare the blueprint with the behaviour of the view, others compare
 * components of the blueprint with each other. Checks do not stop one another, so one view can
 * collect several failures.
 */
using Engine.Assets;
using Game.Buildings.Components;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Meta.Buildings;

namespace Game.Expedition.Features;

/// <summary>Finds things whose rules lack what they work with: the behaviour of a view, or another rule.</summary>
public sealed class RulesFitTogether : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (thing, place) in content.Find<Entities.Entity>().Where(found => found.Value.EntityConfig is not null))
        {
            Check<HarvestableGenerator, HarvestableBehaviour>(content, thing, place);
            Check<IsBuilding, Building>(content, thing, place);

            var rules = thing.EntityConfig;
            // The behaviour must implement ITapHandler; a view without any behaviour fails here as
            // well.
            if (rules.HasComponent<InteractionCost>() && thing.Behaviour is not ITapHandler)
            {
                content.Fail(place, "it has a price, but nobody can tap it: give it a behaviour, such as an Obstacle");
            }

            if (rules.TryGetComponent<IsBuilding>(out var building))
            {
                CheckBuilding(content, rules, building.Type, place);
            }

            // Stands outside the test for IsBuilding, so grades and bonuses are checked on things
            // that are no buildings too.
            CheckGrades(content, rules, place);
        }
    }

    private static void CheckBuilding(ContentCheck content, EntityConfig rules, string type, string place)
    {
        // The comparison is exact, so a difference in case alone already fails.
        if (rules.Name != rules.Id)
        {
            content.Fail(place, $"the name of a building must be '{rules.Id}', under which its window looks for the text");
        }

        if (!rules.HasComponent<BuildingInfo>() && (rules.HasComponent<Upgradable>() || rules.HasComponent<CraftStation>()))
        {
            content.Fail(place, "without a BuildingInfo, the building's window never opens");
        }

        // Loads the view of the next level to read its type. Passes when there is no next level,
        // its key is not valid, or what it leads to is no building.
        if (rules.GetAny<Upgradable>()?.NextEntity is { IsKeyValid: true } next
            && AssetStore.Current.LoadNow<Entities.EntityView>(next)?.EntityConfig?.GetAny<IsBuilding>() is { Type: var later } && later != type)
        {
            content.Fail(place, $"it becomes a building of the type '{later}', which knows nothing of what '{type}' was given");
        }
    }

    /// <summary>A building that grows by what it is given knows the worth of that, and what each level brings.</summary>
    private static void CheckGrades(ContentCheck content, EntityConfig rules, string place)
    {
        var grades = rules.GetAny<BuildingGrades>();
        // True when exactly one of the two is missing; having both or neither is fine.
        if (grades is null != rules.GetAny<BuildingItemsValue>() is null)
        {
            content.Fail(place, "BuildingGrades and BuildingItemsValue need each other");
        }

        // The first level is there before any grade.
        var levels = (grades?.Items.Count ?? 0) + 1;
        // With 3 grades there are 4 levels, so a list of 3 bonuses fails and one of 4 or more
        // passes. A missing component gives null, and null < levels is false, so blueprints
        // without bonuses pass.
        if (rules.GetAny<BuildingBonuses>()?.Bonuses.Count < levels || rules.GetAny<BuildingItemBonuses>()?.Items.Count < levels)
        {
            content.Fail(place, $"it has {levels} levels, the one before the first grade among them, and needs bonuses for each");
        }
    }

    private static void Check<TRule, TBehaviour>(ContentCheck content, Entities.Entity thing, string place)
        where TRule : class
        where TBehaviour : EntityBehaviour
    {
        if (thing.EntityConfig.HasComponent<TRule>() && thing.Behaviour is not TBehaviour)
        {
            content.Fail(place, $"whatever is a {typeof(TRule).Name} needs the behaviour {typeof(TBehaviour).Name}");
        }
    }
}
