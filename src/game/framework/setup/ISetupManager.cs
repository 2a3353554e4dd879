namespace Core.Setup;

/// <summary>Starts every registered service as soon as all that it depends on is ready.</summary>
public interface ISetupManager
{
    /// <summary>Told each service when its preparation begins.</summary>
    event Action<ISetupable> OnSetupableBegin;

    /// <summary>Told each service when its preparation has ended without an error.</summary>
    event Action<ISetupable> OnSetupableEnd;

    bool IsReady(SetupID id);

    bool IsReady(IReadOnlyList<SetupID>? ids);

    /// <summary>Starts the waiting services that can start; the others follow by themselves.</summary>
    void Setup();

    /// <summary>Starts those that failed once more, and with them whatever waits for them.</summary>
    void Retry();

    /// <summary>The share of the ids that is ready, from 0 to 1.</summary>
    float Progress(IReadOnlyList<SetupID> ids);

    /// <summary>Adds a service; after <see cref="Setup"/> it starts at once if it can.</summary>
    void Register(ISetupable service);
}
