/*
 * Checks which service a container hands out, depending on contract, scope, id, consumer and what
 * else is bound. The tests bind the small classes at the end and ask for them with Get, Find,
 * GetAll or Create. Find gives null where Get throws an InjectionException. Classes receive what
 * they need through constructor parameters or through members marked with Inject, and a container
 * built on another one is a scope that also sees its parent's services.
 */
using Engine.Injection;

/// <summary>Who gets what from a container.</summary>
public sealed class ContainerTests
{
    private readonly Container _container = new();

    [Fact]
    public void A_bound_class_is_made_once_on_the_first_request_and_shared()
    {
        _container.Add<Engine1>();

        var engine = _container.Get<Engine1>();

        // Asking by the interface leads to the same object. The count of 1 shows that the second
        // request did not inject it again.
        Assert.Same(engine, _container.Get<IEngine>());
        Assert.Equal(1, engine.Injections);
    }

    [Theory]
    [InlineData(As.Self, true, false, false)]
    [InlineData(As.Interfaces, false, true, false)]
    [InlineData(As.SelfAndInterfaces, true, true, false)]
    [InlineData(As.Base, false, false, true)]
    public void A_service_can_be_had_only_under_its_contracts(As contracts, bool self, bool byInterface, bool byBase)
    {
        // Engine2 derives from Engine1, which implements IEngine, so each contract can be asked
        // for alone. Even SelfAndInterfaces does not offer the base class.
        _container.AddInstance(new Engine2(), contracts);

        Assert.Equal(self, _container.Find<Engine2>() is not null);
        Assert.Equal(byInterface, _container.Find<IEngine>() is not null);
        Assert.Equal(byBase, _container.Find<Engine1>() is not null);
    }

    [Fact]
    public void A_scope_sees_its_parents_services_but_not_the_other_way_round()
    {
        var scene = new Container(_container);
        // The parent gets this service after the scope was made, and the scope still finds it, as
        // it looks on request.
        _container.Add<Engine1>();
        scene.Add<Ship>();

        Assert.Same(_container.Get<Engine1>(), scene.Get<Ship>().Engine);
        Assert.Null(_container.Find<Ship>());
    }

    [Fact]
    public void A_list_holds_the_scopes_own_services_in_binding_order_and_then_the_parents()
    {
        var scene = new Container(_container);
        _container.Add<Engine1>();
        scene.Add<Engine2>();
        scene.Add<Engine3>();

        var fleet = scene.Create<Fleet>();

        // Engine1 was bound first but comes last, because the scope's own services go before the
        // parent's.
        Assert.Equal([typeof(Engine2), typeof(Engine3), typeof(Engine1)], fleet.Engines.Select(e => e.GetType()));
        // Without any Ship bound the list is empty rather than an error. The property starts as
        // null, so the container must have set it.
        Assert.Empty(fleet.Ships);
        Assert.Equal(fleet.Engines, scene.GetAll<IEngine>());
    }

    [Fact]
    public void An_id_separates_services_of_one_type()
    {
        _container.Add<Engine1>();
        _container.Add<Engine2>().WithId("spare");

        // A request without an id passes over the service that has one, so two bound engines are
        // no conflict here.
        Assert.IsType<Engine1>(_container.Get<IEngine>());
        Assert.IsType<Engine2>(_container.Get<IEngine>("spare"));
        Assert.IsType<Engine2>(_container.Create<Garage>().Spare);
    }

    [Fact]
    public void A_service_for_one_consumer_is_hidden_from_all_others()
    {
        _container.Add<Engine1>().OnlyFor<Ship>();
        _container.Add<Ship>();

        Assert.NotNull(_container.Get<Ship>().Engine);
        Assert.Null(_container.Find<Engine1>());
        // The member is optional, so the hidden service leaves it null instead of causing an
        // error.
        Assert.Null(_container.Create<Visitor>().Engine);
    }

    [Fact]
    public void An_unless_bound_service_gives_way_to_one_that_is_there_already()
    {
        var first = new Engine1();
        _container.AddInstance(first).UnlessBound();
        _container.AddInstance(new Engine1()).UnlessBound();
        var scene = new Container(_container);
        // The parent's service counts as bound too, so the scope adds none and the list below
        // holds a single engine.
        scene.Add<Engine1>().UnlessBound();

        Assert.Same(first, scene.Get<Engine1>());
        Assert.Same(first, Assert.Single(scene.GetAll<Engine1>()));
    }

    [Fact]
    public void A_per_request_service_is_new_for_everyone()
    {
        _container.Add<Engine1>().PerRequest();

        Assert.NotSame(_container.Get<Engine1>(), _container.Get<Engine1>());
    }

    [Fact]
    public void Binding_an_instance_again_changes_nothing_and_a_destroyed_one_is_missing()
    {
        var sail = new SceneObject("Ship").Add<Sail>();
        _container.AddInstance(sail, As.Self);
        // The first binding offers only the class itself; this one adds ISail. The instance is
        // still listed once.
        _container.AddInstance(sail);

        Assert.Same(sail, _container.Get<Sail>());
        Assert.Same(sail, Assert.Single(_container.GetAll<ISail>()));

        sail.Destroy();

        // The binding remains, but a destroyed component counts as missing.
        Assert.Null(_container.Find<ISail>());
    }

    [Fact]
    public void An_error_names_the_chain_of_who_needed_what()
    {
        _container.Add<Harbour>();
        _container.Add<Ship>();

        // Harbour needs Ship through a member, and Ship needs Engine1 through its constructor. The
        // message follows that path down to the link that nobody bound.
        var error = Assert.Throws<InjectionException>(() => _container.Get<Harbour>());

        Assert.Equal("Harbour needs Ship needs Engine1, but nobody provides it.", error.Message);
    }

    [Fact]
    public void Two_services_bound_for_one_request_are_an_error()
    {
        _container.Add<Engine1>();
        _container.Add<Engine2>();

        // Both implement IEngine. The container names the two instead of quietly choosing one.
        Assert.Contains("both Engine1 and Engine2", Assert.Throws<InjectionException>(() => _container.Get<IEngine>()).Message);
    }

    [Fact]
    public void An_installer_gets_its_own_members_before_it_binds()
    {
        _container.AddInstance(new Engine1());

        // Install hands its own Engine on to Ship, so that member must be filled before Install
        // runs; otherwise Ship would receive null.
        _container.Install<ShipInstaller>();

        Assert.NotNull(_container.Get<Ship>());
    }

    private interface IEngine;

    private interface ISail;

    private class Engine1 : IEngine
    {
        public int Injections { get; private set; }

        /// <summary>
        /// The container calls this private method when it injects the object, so the counter tells
        /// how often that happened.
        /// </summary>
        [Inject]
        private void Count() => Injections++;
    }

    private sealed class Engine2 : Engine1;

    private sealed class Engine3 : IEngine;

    private sealed class Sail : Component, ISail;

    private sealed class Ship(Engine1 engine)
    {
        public Engine1 Engine => engine;
    }

    private sealed class Harbour
    {
        [Inject]
        public Ship Ship { get; private set; } = null!;
    }

    private sealed class Visitor
    {
        /// <summary>
        /// Nothing is thrown when no engine is found; the property simply keeps its null.
        /// </summary>
        [Inject(Optional = true)]
        public Engine1? Engine { get; private set; }
    }

    /// <summary>
    /// The id on the parameter picks the engine bound as "spare", although another IEngine is bound
    /// without one.
    /// </summary>
    private sealed class Garage([Inject(Id = "spare")] IEngine spare)
    {
        public IEngine Spare => spare;
    }

    private sealed class Fleet
    {
        [Inject]
        public IReadOnlyList<IEngine> Engines { get; private set; } = [];

        [Inject]
        public List<Ship> Ships { get; private set; } = null!;
    }

    private sealed class ShipInstaller : Installer
    {
        [Inject]
        private Engine1 Engine { get; set; } = null!;

        /// <summary>
        /// With supplies the engine for Ship's constructor directly.
        /// </summary>
        public override void Install() => Container.Add<Ship>().With(Engine);
    }
}
