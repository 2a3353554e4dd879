using Engine.Assets;

namespace Game.Audio;

/// <summary>Binds the sounds that recur.</summary>
public sealed class SoundSettingsInstaller : Installer
{
    public override void Install()
    {
        if (AssetStore.Current.LoadNow<SoundConfig>("Common/Configs/SoundConfig") is { } config)
        {
            Container.AddInstance(config);
        }
    }
}
