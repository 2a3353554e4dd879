using Core.Setup;

namespace Adjust;

/// <summary>Computers have no such service: its setup fails, which nothing else needs, and events go nowhere.</summary>
[Setup(Grant = [SetupID.Adjust], Dependency = [SetupID.Profile, SetupID.GDPR])]
public sealed class AdjustManager : IAdjustManager, ISetupable
{
    public Flow<bool> Setup() => Flow.FromResult(false);

    public void Track(string @event, IReadOnlyDictionary<string, object>? parameters = null)
    {
    }
}

public sealed class AdjustInstaller : Installer
{
    public override void Install() => Container.AddSetupable<AdjustManager>(As.Interfaces);
}
