/*
 * Registers the purchasing services and their configurations with the container, and adds the
 * purchase cheats only where Constants.Admin is set.
 */
using Core.Common;
using Core.Purchasing.Inventory;
using Core.Purchasing.Store;
using Core.Setup;

namespace Core.Purchasing.Runtime;

public sealed class PurchaseInstaller : Installer
{
    public override void Install()
    {
        Container.Add<ProductConfigRepository>();
        Container.AddSetupable<PurchaseManager>();
        Container.AddSetupable<InventoryManager>();
        // It handles the SETUPED event, so it has to exist by then even if nobody has asked for
        // it.
        Container.Add<PurchaseTracker>().Eager();
        Container.AddConfig<ProductConfig>("Common/Configs/ProductConfig");

        // The place for the store of a platform that has one.
        Container.Add<SimulatedStore>();
        Container.AddConfig<StoreCatalogue>("Common/Configs/StoreCatalogue");
        if (Constants.Admin)
        {
            Container.Add<PurchaseManagerCheats>();
        }
    }
}
