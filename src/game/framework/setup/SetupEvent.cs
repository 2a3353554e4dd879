namespace Core.Setup;

/// <summary>A start-up service is ready, or has failed.</summary>
public sealed class SetupEvent(string type, IReadOnlyList<SetupID> setupIDs) : Event(type)
{
    public const string SUCCESS = "SetupEvent.SUCCESS";
    public const string FAILURE = "SetupEvent.FAILURE";

    /// <summary>What the service grants.</summary>
    public IReadOnlyList<SetupID> SetupIDs { get; } = setupIDs;
}
