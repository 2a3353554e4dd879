/*
 * Registers KTSImpl and KTSCheatProvider by their interfaces, so that other services depend on
 * those alone.
 */
using Core.Setup;

namespace Core.Analytics;

public sealed class AnalyticsInstaller : Installer
{
    public override void Install()
    {
        Container.AddSetupable<SessionManager>();
        Container.Add<KTSCheatProvider>(As.Interfaces);
        Container.AddSetupable<KTSImpl>(As.Interfaces);
    }
}
