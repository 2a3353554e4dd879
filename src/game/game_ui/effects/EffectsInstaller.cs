using Engine.Assets;

namespace Game.Effects;

/// <summary>Binds the effects, for the whole application.</summary>
public sealed class EffectsInstaller : Installer
{
    public override void Install()
    {
        Container.Add<EffectsManager>();
        if (AssetStore.Current.LoadNow<EffectSettings>("Common/Configs/EffectSettings") is { } settings)
        {
            Container.AddInstance(settings);
        }
    }
}
