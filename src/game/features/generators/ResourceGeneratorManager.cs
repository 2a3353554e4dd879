/*
 * Credits generators with stock worked out from saved timestamps and the clock, so time spent with
 * the game closed is caught up too. RegisterEntity enters new generators and Initialize resumes
 * saved ones; both cache the config first and then note when to look again. Tick compares the
 * clock with the earliest of those moments, and TriggerGeneration passes what is due to
 * ProcessGeneration, where CountPeriods decides how many fillings count. The force methods shift
 * the saved time back and leave the filling itself to the next Tick.
 */
using Core.Common;
using Game.Expedition.Features.Interaction.Components;
using Game.Processes;

namespace Game.Expedition.Features;

/// <summary>Lets generators fill by the clock, also while the game is closed, until they are full or worn out.</summary>
public sealed partial class ResourceGeneratorManager : GiverManager, IProcessManager, ITick
{
    // When to look at each generator again. One that has become full leaves, one that was full at the start stays until it is emptied.
    private readonly Dictionary<int, long> _triggerTimestamps = [];
    /// <summary>
    /// Filled before a trigger is made, because CreateTriggerTimestamp, ProcessGeneration and
    /// ForceComplete index it directly and throw on an unknown id.
    /// </summary>
    private readonly Dictionary<int, ResourceGenerator> _configCache = [];
    /// <summary>
    /// Ids that are due, gathered first so that _triggerTimestamps isn't changed while it is being
    /// walked.
    /// </summary>
    private readonly List<int> _triggerCache = [];
    /// <summary>
    /// The earliest value in _triggerTimestamps, or 0 when nothing waits; it spares Tick a walk
    /// through them all.
    /// </summary>
    private long _closestTriggerTimestamp;
    private bool _initialized;
    private bool _disposed;

    private EntityGeneratorRecord Record => LocationRecord.GeneratorRecord;

    public void RegisterEntity(int entityId)
    {
        // AddItem throws on a known id, so saved generators stop here and are left to Initialize.
        if (!Record.GeneratorItems.ContainsKey(entityId) && TryFind<ResourceGenerator>(entityId, out _, out var config))
        {
            _configCache[entityId] = config;
            Record.AddItem(entityId, TimeMachine.NowUnixSeconds());
            CreateTriggerTimestamp(entityId, start: 0);
        }
    }

    public void Initialize()
    {
        _initialized = true;
        var now = TimeMachine.NowUnixSeconds();
        Resume<ResourceGenerator>(Record.GeneratorItems.Keys, (thing, config) =>
        {
            var (id, item) = (thing.InstanceId, Record.GeneratorItems[thing.InstanceId]);
            if (item.Timestamp > now)
            {
                // The clock was set back: nobody waits longer than one whole filling.
                item.Update(now, item.ChargesUsed, item.AmountGenerated);
            }

            _configCache[id] = config;
            CreateTriggerTimestamp(id, item.Timestamp);
            UpdateTooltip(thing, item);
        });
        // Catches up on what fell due while the game was closed. The search for the closest
        // trigger comes after it, since filling moves and removes triggers.
        TriggerGeneration(now);
        FindClosestTrigger();
    }

    public void Tick()
    {
        if (!_initialized || _disposed || _closestTriggerTimestamp == 0)
        {
            return;
        }

        var now = TimeMachine.NowUnixSeconds();
        if (now >= _closestTriggerTimestamp)
        {
            TriggerGeneration(now);
            FindClosestTrigger();
        }
    }

    /// <summary>Whether it fills no more, because it is full or worn out, or isn't there at all.</summary>
    public bool IsFull(int entityId) => !_triggerTimestamps.ContainsKey(entityId);

    /// <summary>Nothing, where there is no generator.</summary>
    public int GetAmountGenerated(int entityId) => Record.GeneratorItems.GetValueOrDefault(entityId)?.AmountGenerated ?? 0;

    /// <summary>Lets one filling end now.</summary>
    public void ForceCompleteTimer(int entityId) => ForceComplete(entityId, periods: 1);

    /// <summary>Lets as many fillings end now as an empty generator needs.</summary>
    public void ForceCompleteTimerToFullCapacity(int entityId)
    {
        // A capacity of 10 with an increment of 3 needs 4 fillings, the last of them a partial
        // one.
        var config = _configCache[entityId];
        ForceComplete(entityId, (int)MathF.Ceiling((float)config.Capacity / config.IncrementAmount));
    }

    public void Dispose()
    {
        _disposed = true;
        _triggerTimestamps.Clear();
        _configCache.Clear();
        _triggerCache.Clear();
        _closestTriggerTimestamp = 0;
    }

    /// <summary>How many fillings are due, and still fit in.</summary>
    private static long CountPeriods(ResourceGenerator config, EntityGeneratorItem item, long now)
    {
        // Whole fillings since the saved timestamp: 250 seconds at 100 each give 2. A time of 0
        // gives none instead of a division by zero.
        var periods = config.GenerationTime == 0 ? 0 : (now - item.Timestamp) / config.GenerationTime;
        if (config.Charges >= 1)
        {
            // With 5 charges and 4 used, 1 filling is left however long the wait was.
            periods = Math.Min(periods, config.Charges - item.ChargesUsed);
        }

        var room = Math.Max(0L, config.Capacity - item.AmountGenerated);
        if (config.Capacity >= 1 && periods > 0 && config.IncrementAmount * periods > room)
        {
            // Rounded up, because a filling that fits in partly still counts: room for 5 at 2 each
            // gives (5 + 2 - 1) / 2 = 3. No room gives 0.
            periods = (room + config.IncrementAmount - 1) / config.IncrementAmount;
        }

        // The count is negative when the timestamp lies a whole filling or more ahead of the
        // clock, or when more charges are used than allowed.
        return Math.Max(0, periods);
    }

    private static bool IsWornOut(ResourceGenerator config, EntityGeneratorItem item) =>
        config.Charges >= 1 && item.ChargesUsed >= config.Charges;

    private static bool IsFilled(ResourceGenerator config, int amount) => config.Capacity >= 1 && amount >= config.Capacity;

    private static int ToInt(long amount) => (int)Math.Min(int.MaxValue, amount);

    /// <summary>
    /// A start of 0 stands for now. A saved start may give a trigger in the past, which Initialize
    /// then works off at once.
    /// </summary>
    private void CreateTriggerTimestamp(int entityId, long start)
    {
        var trigger = (start == 0 ? TimeMachine.NowUnixSeconds() : start) + _configCache[entityId].GenerationTime;
        _triggerTimestamps[entityId] = trigger;
        if (_closestTriggerTimestamp == 0 || _closestTriggerTimestamp > trigger)
        {
            _closestTriggerTimestamp = trigger;
        }
    }

    /// <summary>
    /// Searched anew after each round, because CreateTriggerTimestamp can only move the closest
    /// trigger forward to an earlier time, not back to a later one.
    /// </summary>
    private void FindClosestTrigger()
    {
        _closestTriggerTimestamp = 0;
        foreach (var trigger in _triggerTimestamps.Values)
        {
            if (_closestTriggerTimestamp == 0 || _closestTriggerTimestamp > trigger)
            {
                _closestTriggerTimestamp = trigger;
            }
        }
    }

    private void TriggerGeneration(long now)
    {
        _triggerCache.Clear();
        foreach (var (id, trigger) in _triggerTimestamps)
        {
            if (trigger <= now)
            {
                _triggerCache.Add(id);
            }
        }

        foreach (var id in _triggerCache)
        {
            ProcessGeneration(id, now);
        }
    }

    private void ProcessGeneration(int entityId, long now)
    {
        if (!Record.GeneratorItems.TryGetValue(entityId, out var item))
        {
            // It has left the map.
            _triggerTimestamps.Remove(entityId);
            return;
        }

        var config = _configCache[entityId];
        var periods = CountPeriods(config, item, now);
        // The old trigger stays, so the next Tick counts again. That is how a generator without
        // room goes on once there is some.
        if (periods == 0)
        {
            return;
        }

        var amount = ToInt(item.AmountGenerated + (periods * config.IncrementAmount));
        // The timestamp moves by whole fillings and not to now, so a begun one keeps its seconds:
        // from 1000 at 100 each, a look at 1250 saves 1200.
        item.Update(
            item.Timestamp + (periods * config.GenerationTime),
            ToInt(item.ChargesUsed + periods),
            config.Capacity >= 1 ? Math.Min(amount, config.Capacity) : amount);
        // Leaving the dictionary is also what makes IsFull true.
        if (IsWornOut(config, item) || IsFilled(config, item.AmountGenerated))
        {
            _triggerTimestamps.Remove(entityId);
        }
        else
        {
            _triggerTimestamps[entityId] = now + config.GenerationTime;
        }

        // The record is already up to date here; a thing that isn't on the map just gets no
        // tooltip and no tracking.
        if (Map.GetEntity(entityId) is { } thing)
        {
            UpdateTooltip(thing, item);
            Track("generator_ripe", thing, item, config);
        }
    }

    /// <summary>
    /// Backdates the filling so that CountPeriods finds it done: at 1000, with 60 seconds and 2
    /// periods, due is 999 and the timestamp 879, and 121 / 60 gives 2. An unknown id throws.
    /// </summary>
    private void ForceComplete(int entityId, int periods)
    {
        var item = Record.GeneratorItems[entityId];
        var due = TimeMachine.NowUnixSeconds() - 1;
        item.Update(due - (_configCache[entityId].GenerationTime * periods), item.ChargesUsed, item.AmountGenerated);
        _triggerTimestamps[entityId] = due;
        _closestTriggerTimestamp = due;
    }
}
