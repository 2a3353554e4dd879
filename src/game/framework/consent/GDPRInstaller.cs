using Core.Setup;
using Engine.Assets;

namespace Core.GDPR;

public sealed class GDPRInstaller : Installer
{
    public override void Install()
    {
        if (AssetStore.Current.LoadNow<GDPRConfig>("Common/Configs/GDPRConfig") is { } config)
        {
            Container.AddInstance(config, As.Self).UnlessBound();
        }

        Container.AddSetupable<GDPRManager>();
    }
}
