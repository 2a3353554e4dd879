/*
 * Registers the item services with the container; ItemInitializer is bound for ProfileLoader
 * alone.
 */
using Core.Common;
using Core.Items.Unverified;
using Core.PlayerProfile;
using Core.Setup;

namespace Core.Items;

/// <summary>Binds everything that counts and moves items, for the whole application.</summary>
public sealed class ItemsInstaller : Installer
{
    public override void Install()
    {
        Container.Add<ItemProvider>().Eager();
        Container.Add<ItemManager>().Eager();
        Container.Add<ItemCostManager>().Eager();
        Container.Add<ItemBonusManager>().Eager();
        Container.AddSetupable<ItemLoader>();
        Container.Add<RechargeManager>().Eager();
        Container.Add<ItemInitializer>().OnlyFor<ProfileLoader>();
        // Bound under its own type as well as its base, because ItemProvider asks for ItemConfig
        // itself.
        Container.AddConfig<ItemConfig>("Common/Configs/ItemConfig", As.Self | As.Base);
    }
}
