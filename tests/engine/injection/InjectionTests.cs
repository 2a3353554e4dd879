/*
 * Each test fills a fresh container, asks it for one of the small private classes below, and reads
 * off what that object received. Some of these classes write to a List<string> that is itself
 * registered as a service, so the log shows the order in which the container reached them. The
 * circle tests rest on one difference: a member can be filled after its object exists, whereas a
 * constructor parameter must be there before.
 */
using Engine.Injection;

/// <summary>How one object is made and filled.</summary>
public sealed class InjectionTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so registrations never leak from
    /// one case into another.
    /// </summary>
    private readonly Container _container = new();

    [Fact]
    public void An_object_gets_its_constructor_members_methods_and_observer_in_this_order_with_base_classes_first()
    {
        var log = new List<string>();
        // The list is both the service that is injected and the record of the injection, so it
        // must be registered before Derived is created.
        _container.AddInstance(log, As.Self);
        _container.Observer = new Observer(log);

        _container.Create<Derived>();

        // The members of both classes come before any method. The override runs once, in the turn
        // of the base class that declared it first, hence before "base method".
        Assert.Equal(
            ["construct", "base member", "derived member", "overridden method", "base method", "derived method", "observed"],
            log);
    }

    [Fact]
    public void Services_can_hold_each_other_and_themselves_through_members()
    {
        _container.Add<Sun>();
        _container.Add<Moon>();

        var sun = _container.Get<Sun>();

        // Sun is still being filled when Moon asks for it, so Moon must get that same unfinished
        // instance and not a second one.
        Assert.Same(sun, sun.Moon.Sun);
        Assert.Same(sun, sun.Self);
    }

    [Fact]
    public void A_service_whose_factory_lets_the_container_make_it_can_be_part_of_a_circle_too()
    {
        // The factory calls back into the container, so the Sun must become known for Moon while
        // the factory has not yet returned.
        _container.AddFactory(container => container.Create<Sun>());
        _container.Add<Moon>();

        Assert.Same(_container.Get<Sun>(), _container.Get<Moon>().Sun);
    }

    /// <summary>
    /// Hen and Egg need each other in their constructors, so neither can exist first, and the
    /// message spells out the chain. Mirror uses a member, but PerRequest asks for a new Mirror
    /// inside each Mirror, without end.
    /// </summary>
    [Theory]
    [InlineData(typeof(Hen), "Hen needs Egg needs Hen")]
    [InlineData(typeof(Mirror), "never ends")]
    public void A_circle_that_cannot_be_closed_is_an_error(Type type, string message)
    {
        _container.Add<Hen>();
        _container.Add<Egg>();
        _container.Add<Mirror>().PerRequest();

        Assert.Contains(message, Assert.Throws<InjectionException>(() => _container.Create(type)).Message);
    }

    [Fact]
    public void A_service_that_failed_halfway_is_not_given_out()
    {
        _container.Add<Moon>();

        Assert.Throws<InjectionException>(() => _container.Get<Moon>());
        // The second call must fail like the first. If the half-filled Moon had been kept, it
        // would come back here with a null Sun.
        Assert.Throws<InjectionException>(() => _container.Get<Moon>());

        _container.Add<Sun>();
        Assert.NotNull(_container.Get<Moon>().Sun);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_exception_of_the_objects_own_code_arrives_as_it_is(bool inConstructor) =>
        Assert.Throws<FormatException>(() => _container.Create<Fragile>(inConstructor));

    [Fact]
    public void Extra_arguments_go_to_whoever_declares_their_type()
    {
        _container.Add<Sun>();
        _container.Add<Moon>();

        // The arguments are given in another order than the record declares them: 7 finds Amount
        // and "coins" finds Name by type, while Sun comes from the container.
        var order = _container.Create<Order>(7, "coins");

        Assert.Equal(("coins", 7, _container.Get<Sun>()), (order.Name, order.Amount, order.Sun));
    }

    [Fact]
    public void A_null_argument_goes_to_the_parameter_that_nothing_else_fills()
    {
        _container.Add<Sun>();
        _container.Add<Moon>();

        // A null has no type to match by. "data" takes Data and the container supplies Sun, which
        // leaves Parameters for the null.
        Assert.Null(_container.Create<Step>("data", null).Parameters);
        // The array counts as one argument and goes whole to the IEnumerable<object> parameter.
        Assert.Equal([1, 2], _container.Create<Step>("data", new object[] { 1, 2 }).Parameters!);
    }

    [Fact]
    public void An_argument_that_nobody_takes_is_an_error() =>
        Assert.Throws<InjectionException>(() => _container.Create<object>("lost"));

    [Fact]
    public void Missing_optional_services_leave_members_alone_and_parameters_at_their_default()
    {
        var guest = _container.Create<Guest>();

        // Nothing is registered, so the optional member keeps its initial value, and both
        // parameters fall back to the defaults in the constructor.
        Assert.Equal(("unchanged", null, "default"), (guest.Note, guest.Sun, guest.Greeting));
    }

    [Fact]
    public void Injecting_again_repeats_members_and_methods()
    {
        var log = new List<string>();
        _container.AddInstance(log, As.Self);
        var derived = _container.Create<Derived>();
        // Clearing drops the entries of the creation, so only those of the second injection are
        // compared.
        log.Clear();

        _container.Inject(derived);

        Assert.Equal(["base member", "derived member", "overridden method", "base method", "derived method"], log);
    }

    [Fact]
    public void A_tree_is_created_as_a_whole_before_its_components_are_injected_from_the_top_down()
    {
        var log = new List<string>();
        _container.AddInstance(log, As.Self);
        var root = new SceneObject("root");
        root.Add(new Leaf(log));
        var child = new SceneObject("child");
        child.Add(new Leaf(log));
        child.Transform.SetParent(root.Transform);

        _container.InjectTree(root);

        // Both "create" entries precede the first "inject", so an injected method can rely on the
        // whole tree having been created.
        Assert.Equal(["create root", "create child", "inject root", "inject child"], log);
    }

    private sealed class Observer(List<string> log) : IInjectionObserver
    {
        public void Injected(Container by, object target) => log.Add("observed");

        public void ScopeEnded(Container scope) => log.Add("ended");
    }

    private class Base
    {
        protected Base(List<string> log)
        {
            Log = log;
            log.Add("construct");
        }

        protected List<string> Log { get; }

        /// <summary>
        /// Private and of the same name as the property in Derived: both must be filled, so neither
        /// may hide the other.
        /// </summary>
        [Inject]
        private List<string> Member
        {
            set => value.Add("base member");
        }

        /// <summary>
        /// Logs a word that no test expects, which would show up if the base version were called
        /// instead of the override.
        /// </summary>
        [Inject]
        protected virtual void Overridden() => Log.Add("never");

        [Inject]
        private void Method() => Log.Add("base method");
    }

    private sealed class Derived(List<string> log) : Base(log)
    {
        [Inject]
        private List<string> Member
        {
            set => value.Add("derived member");
        }

        [Inject]
        protected override void Overridden() => Log.Add("overridden method");

        /// <summary>
        /// Takes its list as a parameter, so the container must also find services for the
        /// arguments of a method.
        /// </summary>
        [Inject]
        private void Method(List<string> log) => log.Add("derived method");
    }

    private sealed class Sun
    {
        [Inject]
        public Moon Moon { get; private set; } = null!;

        [Inject]
        public Sun Self { get; private set; } = null!;
    }

    private sealed class Moon
    {
        [Inject]
        public Sun Sun { get; private set; } = null!;
    }

    private sealed record Hen(Egg Egg);

    private sealed record Egg(Hen Hen);

    private sealed class Mirror
    {
        [Inject]
        public Mirror Inner { get; private set; } = null!;
    }

    private sealed class Fragile
    {
        public Fragile(bool breaksNow)
        {
            if (breaksNow)
            {
                throw new FormatException();
            }
        }

        [Inject]
        private void Inject() => throw new FormatException();
    }

    private sealed record Order(string Name, Sun Sun, int Amount);

    private sealed record Step(string Data, IEnumerable<object>? Parameters, Sun Sun);

    private sealed class Guest(Sun? sun = null, string greeting = "default")
    {
        public Sun? Sun => sun;

        public string Greeting => greeting;

        [Inject(Optional = true)]
        public string Note { get; private set; } = "unchanged";
    }

    private sealed class Leaf(List<string> log) : Component
    {
        protected override void OnCreate() => log.Add($"create {SceneObject.Name}");

        [Inject]
        private void Inject() => log.Add($"inject {SceneObject.Name}");
    }
}
