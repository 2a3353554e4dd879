/*
 * Registers the consent config and the manager whose setup asks the player.
 */
using Core.Common;
using Core.Setup;

namespace Core.GDPR;

public sealed class GDPRInstaller : Installer
{
    public override void Install()
    {
        Container.AddConfig<GDPRConfig>("Common/Configs/GDPRConfig");
        Container.AddSetupable<GDPRManager>();
    }
}
