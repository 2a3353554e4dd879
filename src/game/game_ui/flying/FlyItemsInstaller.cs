/*
 * Binds the settings, the landing places and the services that start and run flights.
 */
using Core.Common;
using Game.UI.UIFlyManager;

namespace Game.FlyItems;

/// <summary>Binds what lets items fly, for one scene.</summary>
public sealed class FlyItemsInstaller : Installer
{
    public override void Install()
    {
        Container.AddConfig<SwarmsConfig>("Common/Configs/SwarmsConfig");
        Container.Add<LandingPlaces>();
        Container.Add<FlySystem>().Eager();
        Container.Add<FlyItemsSystem>().Eager();
        // Must exist before the first flight, since it enters itself in FlySystem only on
        // creation.
        Container.Add<AnimatorController>().Eager();
    }
}
