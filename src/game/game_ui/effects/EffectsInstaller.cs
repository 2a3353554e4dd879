using Core.Common;

namespace Game.Effects;

/// <summary>Binds the effects, for the whole application.</summary>
public sealed class EffectsInstaller : Installer
{
    public override void Install()
    {
        Container.Add<EffectsManager>();
        Container.AddConfig<EffectSettings>("Common/Configs/EffectSettings");
    }
}
