using Core.Interface.Firebase;
using Core.Setup;

namespace Core.Firebase;

/// <summary>Computers have no such service: its setup fails, which nothing else needs, and events go nowhere.</summary>
[Setup(Grant = [SetupID.Firebase], Dependency = [SetupID.GDPR])]
public sealed class FirebaseManager : IFirebaseManager, ISetupable
{
    public Flow<bool> Setup() => Flow.FromResult(false);

    public void Track(string @event)
    {
    }
}

public sealed class FirebaseInstaller : Installer
{
    public override void Install() => Container.AddSetupable<FirebaseManager>(As.Interfaces);
}
