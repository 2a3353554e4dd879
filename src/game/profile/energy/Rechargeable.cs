using Core.Common;
using Core.Items.Unverified;

namespace Core.Items;

/// <summary>
/// Adds a piece of an item for each interval while there are fewer than the maximum, also for the time in which the
/// game was closed.
/// </summary>
public sealed class Rechargeable(RechargeableConfig config, RechargeableRecord record) : IEventListener, IDisposable
{
    private readonly RechargeableRecord _record = record;
    private bool _disposed;

    public RechargeableConfig Config { get; } = config;

    public ItemReference Item => Config.Item;

    public int Current => ItemManager.Get<ConsumablePack>(Item).Amount;

    public int Maximum => Config.Maximum + ItemBonusManager.GetBonusCapacity(Item);

    public int Interval => Math.Max(1, Config.Interval - ItemBonusManager.GetBonusTime(Item));

    public bool IsListenerActive => true;

    public bool IsListenerKilled => _disposed;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private ItemBonusManager ItemBonusManager { get; set; } = null!;

    /// <summary>Seconds to the next piece, or to the last one; -1 when nothing is missing.</summary>
    public long GetRechargeTime(bool full)
    {
        var missing = Maximum - Current;
        if (missing <= 0)
        {
            return -1;
        }

        var next = _record.Timestamp + Interval - TimeMachine.NowUnixSeconds();
        return full ? next + ((long)Interval * (missing - 1)) : next;
    }

    public void Tick()
    {
        var interval = Interval;
        var now = TimeMachine.NowUnixSeconds();
        SetRight(now);
        var intervals = (now - _record.Timestamp) / interval;
        if (intervals <= 0)
        {
            return;
        }

        var added = (int)Math.Min(intervals, Maximum - Current);
        if (added > 0)
        {
            _record.Timestamp += (long)interval * added;
            ItemManager.Apply(new Transaction(new ConsumablePack(Item, added), TransactionSource.RECHARGE));
        }
    }

    public void Dispose() => _disposed = true;

    // The device's clock was ahead and has been set right, or the file is damaged. Nobody should wait for such a time.
    [Inject]
    private void SetRight() => SetRight(TimeMachine.NowUnixSeconds());

    private void SetRight(long now)
    {
        if (_record.Timestamp < 0 || _record.Timestamp > now)
        {
            _record.Timestamp = now;
        }
    }

    // The clock stands while nothing is missing, so the first piece after that takes a whole interval.
    [EventHandler(ItemEvent.CHANGE)]
    private void OnItemChanged(IPack origin, IPack result)
    {
        if (origin is ConsumablePack before && result is ConsumablePack after && Item.Equals(after.Reference)
            && before.Amount >= Maximum && after.Amount < Maximum)
        {
            _record.Timestamp = TimeMachine.NowUnixSeconds();
        }
    }
}
