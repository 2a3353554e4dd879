using Core.Common;

namespace Game.Audio;

/// <summary>Binds the sounds that recur.</summary>
public sealed class SoundSettingsInstaller : Installer
{
    public override void Install() => Container.AddConfig<SoundConfig>("Common/Configs/SoundConfig");
}
