using Engine.Assets;
using Game.Profile.Analytics;

namespace Game.Profile;

public sealed class LevelOfProfileInstaller : Installer
{
    public override void Install()
    {
        Container.Add<PlayerController>().Eager();
        Container.Add<LevelUpTracker>().Eager();
        Container.Add<PlayerProfileChecker>().Eager();
        if (AssetStore.Current.LoadNow<LevelBalanceConfig>("Common/Configs/LevelBalanceConfig") is { } config)
        {
            Container.AddInstance(config, As.Self).UnlessBound();
        }
    }
}
