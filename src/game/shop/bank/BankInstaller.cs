/*
 * Registers the shop's services and its config in the container. The services are added as eager
 * ones; the cheats aren't, and they are added only if Constants.Admin is true.
 */
using Core.Bank;
using Core.Common;

namespace Bank;

public sealed class BankInstaller : Installer
{
    public override void Install()
    {
        Container.Add<BankMediator>().Eager();
        Container.Add<BankConfigRepository>().Eager();
        Container.AddConfig<BankConfig>("Common/Configs/BankConfig");
        Container.Add<BankTracker>().Eager();
        Container.Add<BankManager>().Eager();
        Container.Add<BankPurchases>().Eager();
        Container.Add<BankShelves>().Eager();
        if (Constants.Admin)
        {
            Container.Add<BankCheats>();
        }
    }
}
