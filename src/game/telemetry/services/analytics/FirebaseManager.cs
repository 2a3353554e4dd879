using Core.Common;
using Core.Interface.Firebase;
using Core.Setup;

namespace Core.Firebase;

/// <summary>
/// Tells the analytics service the names of events. Without an SDK for the platform its setup fails, which nothing else
/// needs, and events go nowhere.
/// </summary>
[Setup(Grant = [SetupID.Firebase], Dependency = [SetupID.GDPR])]
public sealed class FirebaseManager : IFirebaseManager, ISetupable
{
    public bool Available { get; private set; }

    [Inject(Optional = true)]
    private IFirebaseSdk? Sdk { get; set; }

    public async Flow<bool> Setup()
    {
        if (Sdk is null)
        {
            Log.Warning($"[Firebase] Not implemented for current platform: {Device.Platform}");
            return false;
        }

        var status = await Sdk.CheckAndFixDependencies();
        Available = status == FirebaseStatus.Available;
        if (!Available)
        {
            Log.Exception(new InvalidOperationException($"[Firebase] Could not resolve all Firebase dependencies: {status}"));
        }

        return Available;
    }

    public void Track(string @event)
    {
        if (Available)
        {
            Sdk!.LogEvent(@event);
        }
    }
}

public sealed class FirebaseInstaller : Installer
{
    public override void Install() => Container.AddSetupable<FirebaseManager>();
}
