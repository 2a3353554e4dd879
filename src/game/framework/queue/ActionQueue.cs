/*
 * Keeps waiting actions in groups sorted by number and gives them to one ActionQueueExecutor at a
 * time. A visit goes through Install, Prepare, Execute and Terminate: Prepare lets the producers
 * enqueue, Execute opens the queue, and each completed run asks for the next. A terminated run
 * asks for none, so the rest waits until Execute is called again. Terminate blocks new work until
 * Install lifts the block.
 */
using Core.Common;
using Core.GameState;

namespace Core.ActionQueue;

/// <summary>Takes work in, orders it, and runs it one action at a time.</summary>
public sealed partial class ActionQueue : IActionQueue, IQueueActionExecutor, IDisposable
{
    /// <summary>
    /// The key is the group's priority, and the smallest is served first. A group is removed once
    /// its last action is taken.
    /// </summary>
    private readonly SortedDictionary<int, QueueActionGroup> _collection = [];
    private readonly List<IQueueActionProducer> _producers = [];
    private ActionQueueExecutor? _executor;
    /// <summary>
    /// Counts completed runs since Prepare whose first action isn't Transient; actions that joined
    /// a run are not counted.
    /// </summary>
    private int _executed;
    private int _executionLimit;
    private bool _executionBlock;
    /// <summary>
    /// True from the start and again after Terminate, until Execute() clears it. Meanwhile the
    /// other Execute only enqueues, so that all work of a visit can be sorted before the first
    /// action starts.
    /// </summary>
    private bool _executionQueue = true;

    [Inject]
    private IGameStateHolder StateHolder { get; set; } = null!;

    [Inject]
    private ActionQueueConfigRepository ConfigRepository { get; set; } = null!;

    public void Install(IQueueActionProducer producer)
    {
        if (!_producers.Contains(producer))
        {
            _producers.Add(producer);
        }
    }

    public void Uninstall(IQueueActionProducer producer) => _producers.Remove(producer);

    public void Enqueue(string priority, QueueAction action)
    {
        if (_executionBlock)
        {
            Log.Warning($"[ActionQueue] Enqueue is not available for {action} - ({action?.GetType()})!");
            return;
        }

        var state = StateHolder.CurrState?.Name ?? "";
        if (ConfigRepository.Priority.GetGroup(state, priority) is not { } group)
        {
            Log.Error("[ActionQueue] Group priority not defined for " + priority);
            return;
        }

        var key = ConfigRepository.Priority.GetGroupPriority(state, priority);
        if (!_collection.TryGetValue(key, out var waiting))
        {
            // The action that opens a group settles its name and its Limitless flag for those that
            // follow under the same key.
            _collection.Add(key, waiting = new QueueActionGroup(group.Name, group.Limitless));
        }

        waiting.Enqueue(group.GetActionPriority(priority), action);
    }

    public void Execute(string priority, QueueAction action, bool immediately)
    {
        if (_executionBlock)
        {
            Log.Warning($"[ActionQueue] Execute is not available for {action} - ({action?.GetType()})!");
            return;
        }

        if (_executionQueue)
        {
            Enqueue(priority, action);
            return;
        }

        // Only a running executor can be joined; without one, urgent work lines up like the rest.
        if (_executor is null || !immediately)
        {
            Enqueue(priority, action);
        }
        else if (Validate(action))
        {
            // This goes past the groups and thus past the limit. The action is validated
            // beforehand because the executor itself skips only disposed ones.
            _executor?.Enqueue(action);
        }

        Execute();
    }

    public Flow Prepare(Type? prev, Type curr)
    {
        _executed = 0;
        _executionLimit = IsLimitless ? int.MaxValue : ConfigRepository.Preferences.GetLimit(initial: prev is null);
        // The array is a copy, so a producer may install or uninstall others while it is being
        // asked.
        return Flow.WhenAll(_producers.ToArray().Select(producer => Ask(producer, prev, curr)));
    }

    public Flow Execute()
    {
        _executionQueue = false;
        if (_executor is null)
        {
            // Lets StartWaiting take one more action. If an action that ends at once leads here
            // from within that loop, the nested call returns and the outer loop finds the flag
            // set.
            _isDue = true;
            StartWaiting();
        }

        return Flow.Completed;
    }

    public Flow Terminate()
    {
        // The block must come first: an action that answers its termination with Complete would
        // otherwise start the next one through OnCompleted.
        _executionBlock = true;
        _executionQueue = true;
        if (_executor is { } running)
        {
            Log.Warning($"[ActionQueue] Terminate: {running} not terminated!");
            running.Terminate();
            _executor = null;
        }

        var count = _collection.Values.Sum(group => group.Count);
        if (count > 0)
        {
            Log.Warning($"[ActionQueue] Terminate: clear {count} action(s) from queue");
        }

        _collection.Clear();
        return Flow.Completed;
    }

    /// <summary>
    /// Only lets work in again; nothing runs before Execute().
    /// </summary>
    public void Install() => _executionBlock = false;

    /// <summary>Ends before all else does: what breaks off with the game must not make room for more work.</summary>
    [EventHandler(ApplicationEventSignal.QUIT, Priority = int.MinValue)]
    public void Dispose() => Terminate();

    public override string ToString() => _collection.Count == 0 ? "EMPTY!" : string.Join('\n', _collection.Values);

    // A feature that can't bring its work must not keep the state from starting.
    private static async Flow Ask(IQueueActionProducer producer, Type? prev, Type curr)
    {
        try
        {
            await producer.Produce(prev, curr);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error, $"[ActionQueue] Prepare: {producer.GetType()} failed: {error.Message}");
        }
    }
}
