namespace Game.Processes;

/// <summary>Something that is over at a certain second, also while the game is closed.</summary>
public interface IProcessItem
{
    /// <summary>Told when the end is found, and again when the process is removed.</summary>
    event Action<IProcessItem>? TimedOut;

    object ObjectID { get; }

    /// <summary>The kind of process, for reports.</summary>
    string ObjectType { get; }

    string ObjectName { get; }

    /// <summary>Seconds left.</summary>
    long Remaining { get; }

    /// <summary>Ends it now; its manager acts on that in its next round.</summary>
    void FinishProcess();
}

public interface IProcessManager : IDisposable
{
    /// <summary>Takes up what was saved, and finishes what has ended in the meantime.</summary>
    void Initialize();
}

public interface IProcessManager<TKey> : IProcessManager
{
    void RemoveProcess(TKey key);
}
