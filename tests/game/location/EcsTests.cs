/*
 * Tests the entity world: filters that collect changed entities, systems that react to them, and
 * the cleanup at the end of a frame. Listener connects a filter for one component to a callback,
 * and the feature runs its listeners in the order in which they were added. What they did is read
 * from the shared list of words.
 */
using Game.Expedition.Features.Base;
using Game.Expedition.Features.Tooltips;
using Game.TamselECS;

public sealed class EcsTests : GameFixture
{
    private readonly World _world = new();
    private readonly List<string> _heard = [];

    [Fact]
    public void A_filter_follows_every_change_of_what_it_wants_and_what_it_does_not()
    {
        var filter = _world.CreateFilter<Hungry>().Exclude<Asleep>();
        var cat = _world.CreateEntity(40);
        // An explicit number moves the counter on, so the next entity gets 41.
        Assert.Equal(41, _world.CreateEntity().Id);
        cat.Add<Hungry>();
        Assert.Equal([cat], Changed());

        cat.Add<Asleep>();
        Assert.Empty(Changed());
        Assert.Empty(filter.GetEntities());
        cat.Remove<Asleep>();
        Assert.Equal([cat], Changed());
        // Adding the very same component again counts as a change.
        cat.Add(cat.Get<Hungry>());
        Assert.Equal([cat], Changed());

        _world.DeleteEntity(cat);
        // A component added to a deleted entity must not bring it back into the filter.
        cat.Add<Hungry>();
        Assert.Empty(Changed());
        Assert.Empty(filter.GetEntities());

        List<Entity> Changed()
        {
            var changed = new List<Entity>();
            filter.GetDirtyEntities(changed);
            return changed;
        }
    }

    [Fact]
    public void What_a_system_adds_is_seen_by_later_ones_at_once_and_by_earlier_ones_in_the_next_frame()
    {
        using var feature = new Feature(_world)
            .AddSystem(new Listener<Fed>(_ => _heard.Add("early")))
            .AddSystem(new Listener<Hungry>(entity => entity.Add<Fed>()))
            .AddSystem(new Listener<Fed>(_ => _heard.Add("late")));
        _world.CreateEntity(1).Add<Hungry>();
        feature.Execute();
        Assert.Equal(["late"], _heard);
        // The first system now hears of the component added after its turn. The third run adds
        // nothing, so a change is heard once by each system.
        feature.Execute();
        feature.Execute();
        Assert.Equal(["late", "early"], _heard);
    }

    [Fact]
    public void One_entity_that_fails_takes_nobody_elses_turn()
    {
        // Entity 1 throws before anything is added to the list. Entity 2 is still fed, the next
        // system still gets both, and the failure is reported once.
        using var feature = new Feature(_world)
            .AddSystem(new Listener<Hungry>(entity => _heard.Add(entity.Id == 1 ? throw new InvalidOperationException("No fish") : "fed")))
            .AddSystem(new Listener<Hungry>(_ => _heard.Add("washed")));
        _world.CreateEntity(1).Add<Hungry>();
        _world.CreateEntity(2).Add<Hungry>();
        feature.Execute();
        Assert.Equal(["fed", "washed", "washed"], _heard);
        Assert.Contains("No fish", Assert.Single(Errors));
    }

    [Fact]
    public void The_end_of_a_frame_takes_away_what_lasts_for_one()
    {
        var tapped = _world.CreateEntity(1);
        tapped.Add<TapTarget>();
        tapped.Add<Hungry>();
        _world.CreateEntity(2).Add<ToDelete>();
        _world.Cleanup();
        // Cleanup takes the tap mark off an entity that otherwise stays, but removes the entity
        // marked ToDelete as a whole.
        Assert.Equal("Hungry", tapped.DumpEntities());
        Assert.Equal([1], _world.Entities.Keys);
    }

    private sealed class Hungry : IComponent;

    private sealed class Asleep : IComponent;

    private sealed class Fed : IComponent;

    private sealed class Listener<T>(Action<Entity> hear) : ReactiveSystem
        where T : class, IComponent
    {
        protected override Filter GetFilter(World world) => world.CreateFilter<T>();

        protected override void Execute(Entity entity) => hear(entity);
    }
}
