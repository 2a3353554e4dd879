using Bank;
using Core.Analytics;
using Core.Items;
using ItemConfig = Game.Items.ItemConfig;

namespace Game.Processes.Speedup;

/// <summary>Ends a process early, for coins or, in its last seconds, for nothing.</summary>
public sealed class ProcessSpeedup
{
    /// <summary>Seconds before its end in which a process can be finished for nothing.</summary>
    public const long FreeSeconds = 30;

    private const string TransactionSource = "speedup";
    private const float BankTimeout = 1;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private ItemConfig ItemConfig { get; set; } = null!;

    [Inject]
    private BankMediator BankMediator { get; set; } = null!;

    [Inject]
    private KTS KTS { get; set; } = null!;

    public static bool IsFree(IProcessItem process) => process.Remaining is > 0 and <= FreeSeconds;

    /// <summary>Who has too few coins is led to the shop, and the process goes on.</summary>
    public bool Pay(IProcessItem process, int baseCost, long duration, string source = TransactionSource)
    {
        var remaining = process.Remaining;
        var cost = SpeedupCalculator.CalculateCost(baseCost, remaining);
        var transaction = new Transaction(new ConsumablePack(ItemConfig.Coin, -cost), source);
        if (!ItemManager.Apply(transaction))
        {
            BankMediator.Show(new BankPopupModel("accelerate", BankPopupModel.COIN), BankTimeout);
            return false;
        }

        var report = Describe(process, baseCost, duration, cost);
        report.Add("payload", transaction.Payload);
        KTS.LogEvent("speedup_coins", report);
        process.FinishProcess();
        return true;
    }

    public void FinishFree(IProcessItem process, int baseCost, long duration)
    {
        KTS.LogEvent("speedup_free", Describe(process, baseCost, duration, cost: 0));
        process.FinishProcess();
    }

    /// <summary>The player has thought about it, and waits.</summary>
    public void Cancel(IProcessItem process, int baseCost, long duration) => KTS.LogEvent(
        "speedup_cancel",
        Describe(process, baseCost, duration, SpeedupCalculator.CalculateCost(baseCost, process.Remaining)));

    private static OrderedDictionary<string, object?> Describe(IProcessItem process, int baseCost, long duration, int cost) => new()
    {
        ["object_id"] = process.ObjectID,
        ["object_type"] = process.ObjectType,
        ["object_name"] = process.ObjectName,
        ["timer_duration"] = process.Remaining,
        ["total_duration"] = duration,
        ["timer_cost"] = cost,
        ["total_cost"] = SpeedupCalculator.CalculateCost(baseCost, duration),
    };
}
