/*
 * Adds a cheat button that asks BankMediator for the shop's coin tab, with ADMIN as the source of
 * the visit.
 */
using Core.Admin.Cheat;

namespace Bank;

public sealed class BankCheats : ICheatProvider
{
    private const float Patience = 1;

    public IEnumerable<CheatList> Cheats => [new("Purchasing", new CheatItem.Button("Open Bank", Open))];

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    private void Open() => BankMediator.Show(new BankPopupModel(Core.Items.TransactionSource.ADMIN, BankPopupModel.COIN), Patience);
}
