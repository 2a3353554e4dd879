/*
 * Registers the level system's services and its balance table, which PlayerController gets
 * injected; PlayerProfileChecker in turn gets PlayerController.
 */
using Core.Common;
using Game.Profile.Analytics;

namespace Game.Profile;

public sealed class LevelOfProfileInstaller : Installer
{
    public override void Install()
    {
        Container.Add<PlayerController>().Eager();
        Container.Add<LevelUpTracker>().Eager();
        Container.Add<PlayerProfileChecker>().Eager();
        Container.AddConfig<LevelBalanceConfig>("Common/Configs/LevelBalanceConfig");
    }
}
