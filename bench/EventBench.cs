/*
 * Creates 50 handlers of one class and times a single dispatch of an event to them. `Handler`
 * chooses the shape of the handler method: without parameters, with the event itself, or with the
 * event's values. Setup installs the event services first and then creates the handlers through
 * the same container; it doesn't pass them to the dispatcher itself.
 */
using BenchmarkDotNet.Attributes;
using Core.Events;
using Engine.Injection;

/// <summary>What it costs to tell 50 handlers of an event.</summary>
public class EventBench
{
    private readonly Container _container = new();
    /// <summary>
    /// One event object serves all dispatches, so creating it isn't part of the figure.
    /// </summary>
    private readonly ChangeEvent _change = new("apple", 3);
    private EventDispatcher _dispatcher = null!;

    [Params(typeof(Plain), typeof(WithEvent), typeof(WithPayload))]
    public Type Handler { get; set; } = typeof(Plain);

    [GlobalSetup]
    public void Setup()
    {
        _container.Install<EventsInstaller>();
        _dispatcher = _container.Get<EventDispatcher>();
        for (var i = 0; i < 50; i++)
        {
            _container.Create(Handler);
        }
    }

    [Benchmark]
    public void Dispatch_to_50() => _dispatcher.Dispatch(_change);

    public class ChangeEvent(string origin, int amount) : Event("Bench.CHANGE")
    {
        public string Origin { get; } = origin;

        public int Amount { get; } = amount;
    }

    public class Plain
    {
        public int Calls { get; private set; }

        [EventHandler("Bench.CHANGE")]
        private void OnChange() => Calls++;
    }

    public class WithEvent
    {
        public int Sum { get; private set; }

        [EventHandler("Bench.CHANGE")]
        private void OnChange(ChangeEvent change) => Sum += change.Amount;
    }

    public class WithPayload
    {
        public int Sum { get; private set; }

        /// <summary>
        /// The parameters match `Origin` and `Amount` of ChangeEvent in name and type. For
        /// ("apple", 3) each call adds 3 + 5 = 8.
        /// </summary>
        [EventHandler("Bench.CHANGE")]
        private void OnChange(string origin, int amount) => Sum += amount + origin.Length;
    }
}
