/*
 * Plays the reef location and checks how the search treats a target that can't be reached yet. The
 * test clears the map as a first visit would, searches by tag for the gate, and takes the entity
 * with the open tooltip for the obstacle. Removing that entity alone has to make the gate
 * reachable.
 */
using Game.Expedition;
using Game.Expedition.Entities.Behaviours;
using Game.Expedition.Features.Interaction;
using Game.Expedition.MapTooltips;
using Game.Expedition.Navigation;
using Game.Expedition.Search.Model;
using Game.Expedition.Search.Strategy;
using Game.Search;
using Game.Tags;

/// <summary>The gate at the end of the reef opens when the player comes back with a lens.</summary>
public sealed class ReefGateTests : LocationFixture
{
    /// <summary>
    /// Obstacles that make room are cleared if their instance id is lower than this; clouds go
    /// whatever their id.
    /// </summary>
    private const int LastOfFirstVisit = 50;

    [Fact]
    public void Whoever_looks_for_the_gate_is_led_to_the_one_thing_that_stands_in_the_way()
    {
        using var game = Play();
        var map = Get<IExpeditionContext>().Model!.Map!;

        // What the first visit has cleared.
        foreach (var thing in map.Entities.Where(thing => thing.Behaviour is Cloud
            || (thing.InstanceId < LastOfFirstVisit && thing.Behaviour is Obstacle && thing.EntityConfig.MakesRoom())).ToList())
        {
            map.RemoveEntity(thing);
        }

        game.Seconds(2);
        var gate = map.Entities.Single(thing => thing.Tags.Contains("Gate"));
        Assert.False(Get<NavigationManager>().IsReachable(gate));
        Get<SearchService>().Search<SearchEntityByTagSelectorStrategy>(new TagSelectorSearchModel(new SimpleTagSelector("Gate")));
        game.Seconds(1);
        // Single fails if the search opened no tooltip or more than one.
        var first = map.Entities.Single(Get<MapTooltipController>().IsTooltipOpened);
        Assert.NotEqual(gate, first);
        map.RemoveEntity(first);
        game.Seconds(1);
        Assert.True(Get<NavigationManager>().IsReachable(gate));
    }
}
