/*
 * Binds AudioManager as a setupable that is reached through its interfaces.
 */
using Core.Setup;

namespace Core.Audio;

public sealed class AudioInstaller : Installer
{
    public override void Install() => Container.AddSetupable<AudioManager>(As.Interfaces);
}
