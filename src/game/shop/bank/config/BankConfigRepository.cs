/*
 * Finds the shop's tabs by id, and calls one available only if it exists, is enabled and meets its
 * requirements.
 */
using Game.Requirements;

namespace Bank;

public sealed class BankConfigRepository : IBankTabs
{
    [Inject]
    public BankConfig BankConfig { get; private set; } = null!;

    [Inject]
    private RequirementChecker Checker { get; set; } = null!;

    public BankConfigData? Get(string id) => BankConfig.Get(id);

    public bool IsAvailable(string type) => Get(type) is { Enabled: true } tab && Checker.Check(tab.Requirements);
}
