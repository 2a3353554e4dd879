/*
 * Registers the attribution manager for setup, along with the token config it has injected.
 */
using Core.Common;
using Core.Setup;

namespace Adjust;

public sealed class AdjustInstaller : Installer
{
    public override void Install()
    {
        Container.AddSetupable<AdjustManager>();
        Container.AddConfig<AdjustTokensConfig>("Common/Configs/AdjustTokensConfig");
    }
}
