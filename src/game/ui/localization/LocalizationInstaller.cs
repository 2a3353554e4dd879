/*
 * Registers the localization services in one installer and the configs they read in the other.
 * LocalizationProvider goes in under its interfaces, which is how LocalizationManager gets it in
 * its list of providers.
 */
using Core.Common;
using Core.Localization.Font;
using Core.Setup;

namespace Core.Localization;

public sealed class LocalizationInstaller : Installer
{
    public override void Install()
    {
        Container.Add<FontManager>().OnlyFor<LocalizationManager>();
        Container.Add<LocalizationProvider>(As.Interfaces);
        Container.AddSetupable<LocalizationManager>();
    }
}

public sealed class LocalizationSettingsInstaller : Installer
{
    public override void Install()
    {
        Container.AddConfig<FontConfig>("Common/Configs/FontConfig");
        Container.AddConfig<LocalizationConfig>(LocalizationConfig.Address);
    }
}
