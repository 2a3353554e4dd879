namespace Core.Firebase;

/// <summary>
/// What the game needs of the program that talks to the analytics service. Whoever has one for a platform binds it.
/// </summary>
public interface IFirebaseSdk
{
    /// <summary>Looks for what the SDK needs on this device, and mends it. The task may end on any thread.</summary>
    Task<FirebaseStatus> CheckAndFixDependencies();

    void LogEvent(string name);
}

/// <summary>Whether the SDK can run, and why not.</summary>
public enum FirebaseStatus
{
    Available,
    Disabled,
    Missing,
    Outdated,
    Updating,
    NoPermission,
    Other,
}
