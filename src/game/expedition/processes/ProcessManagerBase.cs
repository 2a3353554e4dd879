using System.Diagnostics.CodeAnalysis;
using Core.Common;
using Core.Common.Scopes;

namespace Game.Processes;

/// <summary>
/// Runs the processes of one kind. An end at second T shows no time left at T, and counts from T + 1 on. What an end
/// means is up to the subclass.
/// </summary>
public abstract class ProcessManagerBase<TKey, TItem, TRecord> : IProcessManager<TKey>, ITick, IEventListener
    where TKey : notnull
    where TItem : ProcessItemBase<TKey>, new()
    where TRecord : ProcessRecord<TKey, TItem>
{
    private readonly List<TItem> _removeCache = [];

    // The ends that have been told already.
    private readonly HashSet<TKey> _expired = [];
    private bool _initialized;
    private bool _disposed;

    public IReadOnlyDictionary<TKey, TItem> Processes => Record.Processes;

    public virtual bool IsListenerActive => _initialized && !_disposed;

    public virtual bool IsListenerKilled => _disposed;

    protected abstract TRecord Record { get; }

    public static bool IsProcessExpired(TItem item) =>
        item.Timestamp == 0 || TimeMachine.NowUnixSeconds() - item.Timestamp > 0;

    /// <summary>Whoever starts one has made sure that the key has none.</summary>
    public TItem StartProcess(TKey key, string name, long duration)
    {
        if (Processes.ContainsKey(key))
        {
            throw new InvalidOperationException($"A process of {key} is running already");
        }

        var item = new TItem();
        item.Initialize(this, key, name, TimeMachine.NowUnixSeconds() + duration);
        Record.AddProcess(item);
        OnProcessStart(item);
        return item;
    }

    /// <summary>Lets a process run once more from now on.</summary>
    public void Renew(TItem item, long duration)
    {
        _expired.Remove(item.Key);
        item.Renew(TimeMachine.NowUnixSeconds() + duration);
    }

    /// <summary>Lets nobody wait longer than the whole time, even if the clock was set back.</summary>
    public void Limit(TItem item, long duration)
    {
        if (item.Remaining > duration)
        {
            Renew(item, duration);
        }
    }

    public virtual void RemoveProcess(TKey key)
    {
        if (Processes.TryGetValue(key, out var item))
        {
            _expired.Remove(key);
            Record.RemoveProcess(key);
            item.NotifyProcessTimedOut();

            // Whoever asks before all begins learns of what has ended while nobody was there.
            OnProcessFinish(item, onStart: !_initialized);
        }
    }

    /// <summary>Finds a running process. One that has just ended is finished here, with all that follows from it.</summary>
    public bool TryGetProcessItem(TKey key, [NotNullWhen(true)] out TItem? item)
    {
        if (Processes.TryGetValue(key, out item) && IsProcessExpired(item) && CanFinishProcess(item))
        {
            RemoveProcess(key);
            item = null;
        }

        return item is not null;
    }

    public bool HasProcess(TKey key) => TryGetProcessItem(key, out _);

    public long GetProcessRemaining(TKey key) => TryGetProcessItem(key, out var item) ? item.Remaining : 0;

    public virtual void Initialize()
    {
        _initialized = true;
        UpdateProcesses(onStart: true);
    }

    public virtual void Tick()
    {
        if (_initialized && !_disposed)
        {
            UpdateProcesses(onStart: false);
        }
    }

    public virtual void Dispose()
    {
        _disposed = true;
        GC.SuppressFinalize(this);
    }

    /// <summary>Asked in every round until it agrees.</summary>
    protected virtual bool CanFinishProcess(TItem item) => true;

    protected virtual void OnExpired(TItem item)
    {
    }

    protected abstract void OnProcessStart(TItem item);

    /// <param name="item">What has ended.</param>
    /// <param name="onStart">Whether it ended while nobody was there.</param>
    protected virtual void OnProcessFinish(TItem item, bool onStart)
    {
    }

    private void UpdateProcesses(bool onStart)
    {
        if (Processes.Count == 0)
        {
            return;
        }

        using var scope = ListScope<TItem>.Create(out var newlyExpired);
        FindExpired(onStart, newlyExpired);
        foreach (var item in newlyExpired)
        {
            Contain(item, static (manager, item, _) =>
            {
                item.NotifyProcessTimedOut();
                manager.OnExpired(item);
            });
        }

        // Whoever was told may have finished some of them by looking them up.
        for (var i = 0; i < _removeCache.Count; i++)
        {
            var item = _removeCache[i];
            if (Processes.TryGetValue(item.Key, out var current) && ReferenceEquals(current, item) && IsProcessExpired(item))
            {
                _expired.Remove(item.Key);
                Record.RemoveProcess(item.Key);
                Contain(item, static (manager, item, onStart) => manager.OnProcessFinish(item, onStart), onStart);
            }
        }

        _removeCache.Clear();
    }

    private void FindExpired(bool onStart, List<TItem> newlyExpired)
    {
        using var scope = ListScope<TItem>.Create(out var expired);
        foreach (var (key, item) in Record.Items)
        {
            if (onStart)
            {
                // In a damaged file it may carry another one, and would then never end.
                item.Initialize(this, key, item.ObjectName, item.Timestamp);
            }

            if (IsProcessExpired(item))
            {
                expired.Add(item);
            }
        }

        foreach (var item in expired)
        {
            if (_expired.Add(item.Key))
            {
                newlyExpired.Add(item);
            }

            Contain(item, static (manager, item, _) =>
            {
                if (manager.CanFinishProcess(item))
                {
                    manager._removeCache.Add(item);
                }
            });
        }
    }

    // One end that fails must not keep the others from theirs.
    private void Contain(TItem item, Action<ProcessManagerBase<TKey, TItem, TRecord>, TItem, bool> step, bool onStart = false)
    {
        try
        {
            step(this, item, onStart);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
