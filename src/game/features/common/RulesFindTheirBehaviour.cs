/*
 * Ties two rules of a blueprint to the behaviour class that a view with that rule must have, and
 * reports views that break the tie.
 */
using Engine.Assets;
using Game.Expedition.Entities;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Features.Interaction.Components;
using Game.Meta.Buildings;

namespace Game.Expedition.Features;

/// <summary>Finds views without the behaviour that the rules of their blueprint ask for.</summary>
public sealed class RulesFindTheirBehaviour : IContentRule
{
    public void Check(ContentCheck content)
    {
        // Views without a blueprint are left out, because Check reads EntityConfig without testing
        // it for null.
        foreach (var (thing, place) in content.Find<Entity>().Where(found => found.Value.EntityConfig is not null))
        {
            Check<HarvestableGenerator, HarvestableBehaviour>(content, thing, place);
            Check<IsBuilding, Building>(content, thing, place);
        }
    }

    private static void Check<TRule, TBehaviour>(ContentCheck content, Entity thing, string place)
        where TRule : class
        where TBehaviour : EntityBehaviour
    {
        // A subclass of the behaviour passes too, while a view with no behaviour fails, since null
        // matches no type.
        if (thing.EntityConfig.HasComponent<TRule>() && thing.Behaviour is not TBehaviour)
        {
            content.Fail(place, $"whatever is a {typeof(TRule).Name} needs the behaviour {typeof(TBehaviour).Name}");
        }
    }
}
