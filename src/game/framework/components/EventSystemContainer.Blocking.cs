using Engine.Ui;

namespace Core.Common.Components;

public sealed partial class EventSystemContainer
{
    private int _counter;
    private int _resets;

    /// <summary>Writes every change of the count into the log.</summary>
    public bool Logging { get; set; }

    /// <summary>How many blocks are open.</summary>
    public int Counter => _counter;

    /// <summary>Blocks input until the result is disposed. Prefer it to counting by hand: no way out can forget it.</summary>
    public static IDisposable Block(object? context) => new Blocker(Instance, context);

    public static void IncreaseBlockerCount(object? context) => Instance?.AdjustBlockerCount(1, context);

    public static void IncreaseBlockerCount(int count, object? context) => Instance?.AdjustBlockerCount(count, context);

    public static void DecreaseBlockerCount(object? context) => Instance?.AdjustBlockerCount(-1, context);

    public static void DecreaseBlockerCount(int count, object? context) => Instance?.AdjustBlockerCount(-count, context);

    /// <summary>Ends all blocks and forgets who listened to the back button in the place that the player has left.</summary>
    public static void ResetBlockers(object? context)
    {
        if (Instance is not { } instance)
        {
            return;
        }

        if (instance._counter > 0)
        {
            instance.AdjustBlockerCount(-instance._counter, context);
        }

        instance._resets++;
        instance._listeners.RemoveAll(static listener => listener is not { Layer: > 0 });
    }

    public static void SetInputEnabled(bool value)
    {
        if (Instance is { } instance)
        {
            PointerEvents.Current.IsEnabled = value;
            instance.OnCounter?.Invoke(value);
        }
    }

    private static string Describe(object? context) => context switch
    {
        null => "null",
        string text => text,
        Type type => type.ToString(),
        _ => context.GetType().FullName!,
    };

    private void AdjustBlockerCount(int count, object? context)
    {
        if (Logging)
        {
            Log.Info($"[EventSystem] Blocker count changed {_counter} -> {_counter + count} | {Describe(context)}");
        }

        _counter += count;
        if (_counter < 0)
        {
            Log.Warning($"[EventSystem] Blocker count < 0! ({_counter})");
            _counter = 0;
        }

        SetInputEnabled(_counter < 1);
    }

    private sealed class Blocker : IDisposable
    {
        private readonly object? _context;
        private readonly int _resets;
        private EventSystemContainer? _container;

        public Blocker(EventSystemContainer? container, object? context)
        {
            _container = container;
            _context = context;
            _resets = container?._resets ?? 0;
            container?.AdjustBlockerCount(1, context);
        }

        public void Dispose()
        {
            // After a reset this block is gone, and the count belongs to others.
            if (_container is { IsDestroyed: false } container && container._resets == _resets)
            {
                container.AdjustBlockerCount(-1, _context);
            }

            _container = null;
        }
    }
}
