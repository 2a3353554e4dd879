using Engine.Assets;

namespace Game.FlyItems;

/// <summary>Binds what lets items fly, for one scene.</summary>
public sealed class FlyItemsInstaller : Installer
{
    public override void Install()
    {
        if (AssetStore.Current.LoadNow<SwarmsConfig>("Common/Configs/SwarmsConfig") is { } config)
        {
            Container.AddInstance(config);
        }

        Container.Add<FlySystem>().Eager();
        Container.Add<FlyItemsSystem>().Eager();
        Container.Add<AnimatorController>().Eager();
    }
}
