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
        Container.Add<BankTracker>();
        Container.Add<BankManager>().Eager();
        Container.Add<BankShelves>();
        Container.Add<BankPurchases>();
        if (Constants.Admin)
        {
            Container.Add<BankCheats>();
        }
    }
}
