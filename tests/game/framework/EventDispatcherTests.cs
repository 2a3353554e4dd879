/*
 * Checks how events reach methods marked with EventHandler. The container subscribes an object's
 * handlers when it creates or injects the object, and the dispatcher then calls them by priority
 * and age, filling their parameters from the event. The small listener classes at the end write
 * into one shared list, so its content shows who was called and in which order. Errors that
 * handlers cause are read from the log instead, because a dispatch doesn't throw them.
 */
using Core.Events;
using Core.Items;
using Engine.Injection;
using Engine.Scenes;

/// <summary>Who hears of an event, when, and with what.</summary>
public sealed class EventDispatcherTests : GameFixture
{
    private readonly Container _container = new();
    private readonly List<string> _heard = [];

    public EventDispatcherTests()
    {
        _container.Install<EventsInstaller>();
        // Registered as the list itself, so that each listener gets this very instance injected.
        _container.AddInstance(_heard, As.Self);
    }

    private EventDispatcher Dispatcher => _container.Get<EventDispatcher>();

    [Fact]
    public void Handlers_run_by_priority_then_age_with_base_classes_first()
    {
        _container.Create<Derived>();
        _container.Create<Simple>();

        Dispatcher.Dispatch(new SignalEvent("Test.ORDER"));

        // Lower priorities run first: the default, then 1000, then int.MaxValue. Within the
        // default one, Derived is older than Simple, and the private OnOrder of its base class
        // runs before its own of the same name.
        Assert.Equal(["base", "derived", "overridden", "simple", "late", "last"], _heard);
    }

    [Fact]
    public void A_handler_gets_payload_by_name_whatever_the_case_and_null_for_what_is_missing()
    {
        _container.Create<Reader>();

        Dispatcher.Dispatch(new ChangeEvent("apple", 3));

        Assert.Equal(["event Test.CHANGE", "Test.CHANGE apple 3 -", "renamed apple"], _heard);
        // One error comes from OnWrongType, which wants a list where a string is given, and one
        // from OnWrongCount, which names two values for one parameter. Neither is called.
        Assert.Equal(2, Errors.Count());
        Assert.All(Errors, error => Assert.Contains("\"Test.CHANGE\"", error));
    }

    [Fact]
    public void A_fault_in_one_handler_is_logged_and_the_next_still_runs()
    {
        _container.Create<Faulty>();
        _container.Create<Simple>();

        Dispatcher.Dispatch(new SignalEvent("Test.ORDER"));

        Assert.Contains("simple", _heard);
        Assert.Equal(["[EventDispatcher] Exception while dispatching event: \"Test.ORDER\""], Errors.Take(1));
        Assert.IsType<InvalidOperationException>(Log[0].Exception);
        // The asynchronous handler's exception comes through its flow and is logged too.
        Assert.Contains("late fault", Errors.Last());
    }

    [Fact]
    public void Inactive_listeners_are_skipped_and_killed_or_destroyed_ones_forgotten()
    {
        var listener = _container.Create<Listener>();
        var component = new SceneObject("object").Add<Sight>();
        _container.Inject(component);

        // Four rounds: first only the component hears, then only the listener, because the
        // component is destroyed. The killed listener is skipped in the third and stays forgotten
        // in the fourth, although its flag is taken back.
        listener.IsListenerActive = false;
        Dispatcher.Dispatch(new SignalEvent("Test.LISTEN"));
        listener.IsListenerActive = true;
        component.SceneObject.Destroy();
        Dispatcher.Dispatch(new SignalEvent("Test.LISTEN"));
        listener.IsListenerKilled = true;
        Dispatcher.Dispatch(new SignalEvent("Test.LISTEN"));
        listener.IsListenerKilled = false;
        Dispatcher.Dispatch(new SignalEvent("Test.LISTEN"));

        Assert.Equal(["sight", "listener"], _heard);
    }

    [Fact]
    public void A_dispatch_calls_exactly_those_who_were_there_when_it_began()
    {
        var scene = new Container(_container);
        // Created first, so it runs first, and in the middle of the dispatch it ends the scope of
        // Late and adds Simple. Late is still called this time and Simple isn't; the next event
        // finds it the other way round.
        _container.Create<Director>(() =>
        {
            scene.Dispose();
            _container.Create<Simple>();
        });
        scene.Create<Late>();

        Dispatcher.Dispatch(new SignalEvent("Test.ORDER"));
        Assert.Equal(["late"], _heard);

        _heard.Clear();
        Dispatcher.Dispatch(new SignalEvent("Test.ORDER"));
        Assert.Equal(["simple"], _heard);
    }

    [Fact]
    public void Subscriptions_end_with_the_scope_that_made_them_and_injecting_again_adds_none()
    {
        var scene = new Container(_container);
        var simple = scene.Create<Simple>();
        // The second injection must not subscribe again, or "simple" would be heard twice.
        scene.Inject(simple);
        _container.Create<Late>();

        Dispatcher.Dispatch(new SignalEvent("Test.ORDER"));
        Assert.Equal(["simple", "late"], _heard);

        // Ends the subscription of Simple only, since Late was created in the outer container.
        scene.Dispose();
        Dispatcher.Dispatch(new SignalEvent("Test.ORDER"));
        Assert.Equal(["simple", "late", "late"], _heard);
    }

    [Fact]
    public void A_stopped_event_reaches_only_the_first_handler_of_each_later_priority()
    {
        _container.Create<Stopper>();
        _container.Create<Derived>();

        Dispatcher.Dispatch(new SignalEvent("Test.ORDER"));

        // Stopper has the default priority and is the oldest there, so the three default handlers
        // of Derived are skipped. Stopping doesn't end the dispatch: priorities 1000 and
        // int.MaxValue still get their turn, with one handler each here.
        Assert.Equal(["late", "last"], _heard);
    }

    [Fact]
    public void Dispatching_nothing_is_an_error_and_dispatching_to_nobody_is_not()
    {
        // A null is logged and not thrown, so the next dispatch runs as usual.
        Dispatcher.Dispatch(null);
        Dispatcher.Dispatch(new SignalEvent("Test.NOBODY"));

        Assert.Equal(["[EventDispatcher] Trying to dispatch null event"], Errors);
    }

    [Fact]
    public void A_handler_that_asks_for_what_its_event_lacks_is_a_fault_of_the_content() =>
        Assert.Equal([(nameof(Misspelt.Listen), "reslut")], HandlersFindTheirPayload.FindMissing(typeof(Misspelt)));

    private sealed class Misspelt
    {
        /// <summary>
        /// The spelling of the second parameter is what the test looks for, so it must stay. The
        /// method is only inspected, and its body would throw if it were called.
        /// </summary>
        [EventHandler(ItemEvent.CHANGE)]
        public void Listen(IPack origin, IPack reslut) => throw new InvalidOperationException($"{origin} {reslut}");
    }

    /// <summary>
    /// The payload is a field and a property, and handlers ask for both in lower case.
    /// </summary>
    private sealed class ChangeEvent(string origin, int amount) : Event("Test.CHANGE")
    {
        public readonly int Amount = amount;

        public string Origin { get; } = origin;
    }

    private abstract class Listens
    {
        [Inject]
        protected List<string> Heard { get; private set; } = null!;
    }

    private class Base : Listens
    {
        [EventHandler("Test.ORDER")]
        private void OnOrder() => Heard.Add("base");

        [EventHandler("Test.ORDER", Priority = int.MaxValue)]
        private void OnLast() => Heard.Add("last");

        /// <summary>
        /// Never heard, because only Derived is created and its override runs instead.
        /// </summary>
        [EventHandler("Test.OTHER")]
        protected virtual void OnOverridden() => Heard.Add("never");
    }

    private sealed class Derived : Base
    {
        [EventHandler("Test.ORDER", Priority = 1000)]
        private void OnLate() => Heard.Add("late");

        [EventHandler("Test.ORDER")]
        private void OnOrder() => Heard.Add("derived");

        /// <summary>
        /// Subscribes the override to an event that the base method doesn't name, and it must run
        /// once, after the other default handlers of its class.
        /// </summary>
        [EventHandler("Test.ORDER")]
        [EventHandler("Test.OTHER")]
        protected override void OnOverridden() => Heard.Add("overridden");
    }

    private sealed class Simple : Listens
    {
        [EventHandler("Test.ORDER")]
        private void OnOrder() => Heard.Add("simple");
    }

    private sealed class Late : Listens
    {
        [EventHandler("Test.ORDER")]
        private void OnOrder() => Heard.Add("late");
    }

    private sealed class Director(Action direct)
    {
        private Action? _direct = direct;

        [EventHandler("Test.ORDER")]
        private void OnOrder()
        {
            // Cleared before the call, so the action happens in the first dispatch only and later
            // ones leave the containers alone.
            var direct = _direct;
            _direct = null;
            direct?.Invoke();
        }
    }

    private sealed class Stopper
    {
        [EventHandler("Test.ORDER")]
        private void OnOrder(SignalEvent signal) => signal.StopPropagation();
    }

    private sealed class Faulty
    {
        [EventHandler("Test.ORDER")]
        private void OnOrder() => throw new InvalidOperationException();

        [EventHandler("Test.ORDER")]
        private async Engine.Flows.Flow OnOrderLater()
        {
            // Makes the method fail through its returned flow and not directly in the call.
            await Engine.Flows.Flow.Completed;
            throw new InvalidOperationException("late fault");
        }
    }

    private sealed class Reader : Listens
    {
        [EventHandler("Test.CHANGE")]
        private void OnEvent(ChangeEvent change) => Heard.Add($"event {change.Type}");

        /// <summary>
        /// The type comes from the event itself, the others from its members by name; unknown has
        /// no member and arrives as null.
        /// </summary>
        [EventHandler("Test.CHANGE")]
        private void OnPayload(string type, object origin, int amount, string? unknown) =>
            Heard.Add($"{type} {origin} {amount} {unknown ?? "-"}");

        /// <summary>
        /// The list of names maps origin to a parameter called otherwise; the empty entry after the
        /// comma doesn't count as a second name.
        /// </summary>
        [EventHandler("Test.CHANGE", "origin, ")]
        private void OnRenamed(string fruit) => Heard.Add($"renamed {fruit}");

        [EventHandler("Test.CHANGE")]
        private void OnWrongType(List<string> origin) => Heard.Add("never");

        [EventHandler("Test.CHANGE", "origin, amount")]
        private void OnWrongCount(string origin) => Heard.Add("never");
    }

    private sealed class Listener : Listens, IEventListener
    {
        public bool IsListenerActive { get; set; } = true;

        public bool IsListenerKilled { get; set; }

        [EventHandler("Test.LISTEN")]
        private void OnEvent() => Heard.Add("listener");
    }

    private sealed class Sight : Component
    {
        /// <summary>
        /// A scene component can't derive from Listens as well, so it gets the list through a
        /// property of its own.
        /// </summary>
        [Inject]
        private List<string> Heard { get; set; } = null!;

        [EventHandler("Test.LISTEN")]
        private void OnEvent() => Heard.Add("sight");
    }
}
