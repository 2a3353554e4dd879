/*
 * Checks when a container makes, initializes, ticks and disposes its services. The services
 * receive the shared list _log through their constructors and note each step in it, so the tests
 * compare whole sequences. The list must be bound before any service is made, which the test class
 * does in its constructor. Several tests clear it after the set-up to see only what comes later.
 */
using Engine.Injection;

/// <summary>When services begin, work and end.</summary>
public sealed class ContainerLifeTests : LoopFixture
{
    private readonly List<string> _log = [];
    private readonly Container _container = new();

    public ContainerLifeTests() => _container.AddInstance(_log, As.Self);

    [Fact]
    public void The_start_makes_eager_services_in_binding_order_and_then_initializes_them()
    {
        _container.Add<Lazy>();
        _container.Add<Second>().Eager();
        // First is not marked as eager and is still made at the start; unlike Second it has
        // methods that tick.
        _container.Add<First>();

        _container.Start();

        // All are made before the first is initialized, so Initialize can rely on the others being
        // there.
        Assert.Equal(["made Second", "made First", "initialized Second", "initialized First"], _log);
    }

    [Fact]
    public void Services_tick_from_the_start_to_the_end_and_one_fault_does_not_stop_the_others()
    {
        // Faulty is bound before First, so an exception that got through would keep First from
        // ticking.
        _container.Add<Faulty>();
        _container.Add<First>();
        Frames(1);
        _container.Start();
        _log.Clear();

        Frames(1);
        _container.Dispose();
        Frames(1);

        Assert.Equal(["tick", "late tick"], _log.Take(2));
        // One tick in all shows that the frame after the disposal reached nobody.
        Assert.Single(_log, "tick");
    }

    [Fact]
    public void A_service_made_after_the_start_begins_at_once()
    {
        _container.Start();
        _container.Add<First>();

        // The container runs already, so the request makes the service and initializes it as well.
        _container.Get<First>();

        Assert.Equal(["made First", "initialized First"], _log);
    }

    [Fact]
    public void The_last_made_is_disposed_first_then_come_late_disposals_then_the_observer_and_all_only_once()
    {
        _container.Observer = new Observer(_log);
        _container.Add<Second>().Eager();
        _container.Add<First>().Eager();
        _container.Start();
        _log.Clear();

        // Second was made before First, so First goes first. LateDispose begins only when every
        // Dispose is done, and the second call adds nothing.
        _container.Dispose();
        _container.Dispose();

        Assert.Equal(
            ["disposed First", "disposed Second", "late disposed First", "late disposed Second", "ended"],
            _log);
    }

    [Fact]
    public void A_scope_ends_with_its_parent()
    {
        var scene = new Container(_container);
        scene.Add<First>();
        scene.Get<First>();

        // Only the parent is disposed here; the scope ends with it and refuses to make anything
        // afterwards.
        _container.Dispose();

        Assert.Contains("disposed First", _log);
        Assert.Throws<ObjectDisposedException>(() => scene.Create<Lazy>());
    }

    [Fact]
    public void A_container_leaves_alone_what_others_look_after()
    {
        var own = new First(_log);
        _container.Add<Second>();
        var scene = new Container(_container);
        // The instance was made outside, and the factory below only passes on a service that the
        // parent made. Neither belongs to the scope, so its end must not dispose them.
        scene.AddInstance(own);
        scene.AddFactory<IAlias>(c => c.Get<Second>());
        scene.Start();
        scene.Get<IAlias>();
        _log.Clear();

        scene.Dispose();

        Assert.Empty(_log);
    }

    private interface IAlias;

    private sealed class Observer(List<string> log) : IInjectionObserver
    {
        public void Injected(Container by, object target)
        {
        }

        public void ScopeEnded(Container scope) => log.Add("ended");
    }

    private abstract class Service : IInitialize, IDisposable, ILateDispose
    {
        protected Service(List<string> log)
        {
            Log = log;
            // The type is that of the object being made, so this base constructor notes "made
            // First" or "made Second".
            log.Add($"made {GetType().Name}");
        }

        protected List<string> Log { get; }

        public void Initialize() => Log.Add($"initialized {GetType().Name}");

        public void Dispose() => Log.Add($"disposed {GetType().Name}");

        public void LateDispose() => Log.Add($"late disposed {GetType().Name}");
    }

    private sealed class First(List<string> log) : Service(log), ITick, ILateTick
    {
        public void Tick() => Log.Add("tick");

        public void LateTick() => Log.Add("late tick");
    }

    private sealed class Second(List<string> log) : Service(log), IAlias;

    private sealed class Lazy;

    /// <summary>
    /// It fails in Tick and again in Dispose, so both the loop and the end of the container have to
    /// cope with it.
    /// </summary>
    private sealed class Faulty : ITick, IDisposable
    {
        public void Tick() => throw new InvalidOperationException("tick");

        public void Dispose() => throw new InvalidOperationException("dispose");
    }
}
