using Core.Localization.Font;
using Core.Setup;
using Engine.Assets;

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
        Add<FontConfig>("Common/Configs/FontConfig");
        Add<LocalizationConfig>("Common/Configs/LocalizationConfig");
    }

    private void Add<T>(string address)
        where T : class
    {
        if (AssetStore.Current.LoadNow<T>(address) is { } config)
        {
            Container.AddInstance(config, As.Self).UnlessBound();
        }
    }
}
