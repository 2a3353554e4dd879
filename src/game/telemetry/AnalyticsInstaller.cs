using Core.Setup;

namespace Core.Analytics;

public sealed class AnalyticsInstaller : Installer
{
    public override void Install()
    {
        Container.AddSetupable<SessionManager>();
        Container.AddSetupable<KTSImpl>(As.Interfaces);
    }
}
