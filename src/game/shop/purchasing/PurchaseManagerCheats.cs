/*
 * Offers cheats for testing payments, built once and kept, around one dropdown for the product and
 * one for the period. The three ways to buy reach differently deep: one writes only to the payment
 * history, one hands the product to PurchaseManager.DebugInventory, and one starts a purchase
 * through PurchaseManager.Purchase. Build must run before the dropdowns are used, since they are
 * null until then.
 */
using System.Globalization;
using System.Reflection;
using Core.Admin.Cheat;
using Core.Common;
using Core.PlayerProfile;
using Purchasing.Utils;

namespace Core.Purchasing.Runtime;

/// <summary>Buys without the shop, and shows what the player has paid.</summary>
public sealed class PurchaseManagerCheats : ICheatProvider
{
    // As they are declared; the enum itself would sort them.
    private static readonly string[] s_periods =
        [.. typeof(Period).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.Name)];

    private readonly CheatItem.Text _avg = new("") { Title = "Payment Avg" };
    private readonly CheatItem.Text _cnt = new("") { Title = "Payment Cnt" };
    private readonly CheatItem.Text _sum = new("") { Title = "Payment Sum" };
    private readonly CheatItem.Text _max = new("") { Title = "Payment Max" };
    private List<CheatItem>? _cheats;
    private CheatItem.Dropdown _products = null!;
    private CheatItem.Dropdown _period = null!;

    /// <summary>
    /// Built at the first read, when the injected services are there. The product list is fixed
    /// from then on.
    /// </summary>
    public IEnumerable<CheatList> Cheats => [new("Purchasing", _cheats ??= Build())];

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private PurchaseManager PurchaseManager { get; set; } = null!;

    [Inject]
    private ProductConfigRepository ProductConfig { get; set; } = null!;

    private PaymentProfile Payments => ProfileManager.Get<PaymentProfile>();

    private Product? Chosen => ProductConfig.Get(_products.Value);

    private List<CheatItem> Build()
    {
        var ids = ProductConfig.Products.Select(product => product.ID).ToList();
        _products = new(ids.FirstOrDefault(""), ids, id => id) { Title = "Buy Product" };
        _period = new($"{Period.D7}", s_periods, Refresh) { Title = "Payment Period" };
        // The figures start blank, so they are filled once here for the preselected D7.
        Refresh(_period.Value);
        return
        [
            _products,
            new CheatItem.Button("Add Product", AddProduct),
            new CheatItem.Button("Inventory Transaction", Deliver),
            _period, _avg, _cnt, _sum, _max,
            .. ProductConfig.Products.Select(product => new CheatItem.Button($"Buy {product.ID}", () => Buy(product), CheatAction.None)),
        ];
    }

    /// <summary>
    /// The name must be one of Period's members, or Enum.Parse throws; s_periods offers no others.
    /// Undefined matches no payments and shows 0 and 0.00. The invariant culture keeps the point in
    /// 4.50 whatever the device's language.
    /// </summary>
    private string Refresh(string name)
    {
        var period = Enum.Parse<Period>(name);
        _avg.Value = Payments.GetPaymentAvg(period).ToString("F2", CultureInfo.InvariantCulture);
        _cnt.Value = $"{Payments.GetPaymentCnt(period)}";
        _sum.Value = Payments.GetPaymentSum(period).ToString("F2", CultureInfo.InvariantCulture);
        _max.Value = Payments.GetPaymentMax(period).ToString("F2", CultureInfo.InvariantCulture);
        return name;
    }

    private CheatAction AddProduct()
    {
        if (Chosen is not { } product)
        {
            return CheatAction.None;
        }

        // The history takes milliseconds and keeps whole seconds: 5500 is stored as 5.
        Payments.AddProduct(product, TimeMachine.NowUnixMilliseconds());
        // The figures are copies, so they have to be read again after the history has changed.
        Refresh(_period.Value);
        return CheatAction.Hide;
    }

    private CheatAction Deliver()
    {
        if (Chosen is not { } product)
        {
            Log.Error("Select Product from dropdown");
            return CheatAction.None;
        }

        PurchaseManager.DebugInventory(product);
        return CheatAction.Hide;
    }

    /// <summary>
    /// The outcome arrives through the callbacks and is only logged.
    /// </summary>
    private void Buy(Product product) => PurchaseManager.Purchase(
        product,
        new PurchaseStatistic { Category = PurchaseCategory.BANK, Type = "", Item = product.ID },
        _ => Log.Info($"[PurchaseManagerCheats] success {product.ID}"),
        (_, reason) => Log.Error($"[PurchaseManagerCheats] failed {product.ID} {reason}"));
}
