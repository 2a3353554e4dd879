/*
 * Holds the saved key, name and end of one process, and raises its event when the manager says so.
 * Nothing here watches the clock: ProcessManagerBase compares the end with the time and calls
 * NotifyProcessTimedOut.
 */
using Core.Common;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Processes;

public abstract class ProcessItemBase<TKey> : ProfileRecord, IProcessItem
    where TKey : notnull
{
    [JsonProperty("Key")]
    private TKey _key = default!;

    [JsonProperty("Name")]
    private string _name = "";

    [JsonProperty("Timestamp")]
    private long _timestamp;

    public event Action<IProcessItem>? TimedOut;

    public virtual object ObjectID => _key;

    public virtual string ObjectType => GetType().Name.Replace("ProcessItem", "");

    public virtual string ObjectName => _name;

    public TKey Key => _key;

    /// <summary>The last second of the process, in Unix time; 0 when it was ended early.</summary>
    public long Timestamp => _timestamp;

    /// <summary>
    /// With an end at 100 this gives 2 at 98, and 0 from 100 on.
    /// </summary>
    public virtual long Remaining => _timestamp < 1 ? 0 : Math.Max(0, _timestamp - TimeMachine.NowUnixSeconds());

    protected IProcessManager<TKey>? ProcessManager { get; private set; }

    /// <summary>
    /// Called for a new process and again when saved ones are taken up, because the manager itself
    /// isn't saved.
    /// </summary>
    public ProcessItemBase<TKey> Initialize(IProcessManager<TKey> manager, TKey key, string name, long timestamp)
    {
        (ProcessManager, _key, _name, _timestamp) = (manager, key, name, timestamp);
        return this;
    }

    public virtual void FinishProcess() => Set(ref _timestamp, 0);

    public void Renew(long timestamp) => Set(ref _timestamp, timestamp);

    public void NotifyProcessTimedOut() => TimedOut?.Invoke(this);
}
