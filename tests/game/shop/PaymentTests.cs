/*
 * Checks how prices are read, how the payment history adds up, how requirements use that history,
 * and how product ids change with the application. The history tests start the shop and put
 * payments straight into History, so no purchase runs and the sums depend only on the products'
 * prices and the times given. Requirements go the whole way from JSON through PaymentGate to the
 * RequirementChecker, which Install adds to the purchase layer.
 */
using Core.Common;
using Core.Purchasing.Runtime;
using Core.Purchasing.Store;
using Engine.Assets;
using Game.Requirements;
using Purchasing.Utils;

public sealed class PaymentTests : PurchaseFixture
{
    /// <summary>
    /// The last separator isn't always the decimal one: "1.234,56" gives 1234.56, but the comma in
    /// "¥1,234" only groups digits. The dot in "Rs. 12.5" belongs to the currency, and a text
    /// without digits gives 0.
    /// </summary>
    [Theory]
    [InlineData("1,99 €", 1.99)]
    [InlineData("$4.99", 4.99)]
    [InlineData("1.234,56 €", 1234.56)]
    [InlineData("$1,234.56", 1234.56)]
    [InlineData("¥1,234", 1234)]
    [InlineData("Rs. 12.5", 12.5)]
    [InlineData("free", 0)]
    public void A_price_is_read_however_it_is_written(string text, double price) =>
        Assert.Equal(price, new StoreProduct("id", ProductType.Consumable) { PriceText = text }.GetLocalizedPrice());

    [Fact]
    public void What_the_store_says_in_numbers_counts_first_and_a_receipt_next()
    {
        var product = new StoreProduct("id", ProductType.Consumable)
        {
            Price = 3.5m,
            PriceText = "1",
            Currency = "USD",
            Receipt = """<Receipt PurchasePrice=\"EUR2,99\" />""",
        };
        Assert.Equal(3.5, product.GetLocalizedPrice());
        // Without a number the receipt's 2.99 wins over the text "1". Its EUR also wins over
        // Currency, even for the product that still has its Price.
        Assert.Equal((2.99, "EUR"), ((product with { Price = 0 }).GetLocalizedPrice(), product.GetIsoCurrencyCode()));
    }

    [Fact]
    public void Payments_are_counted_within_their_period()
    {
        StartShop();
        Assert.Equal((0, 0, 0), (History.GetPaymentSum(Period.Total), History.GetPaymentAvg(Period.D7), History.GetPaymentMax(Period.D7)));

        // One payment is exactly a day old, one a second younger, and one lies an hour ahead.
        Pay(HatProduct, -TimeMachine.DAY_IN_S);
        Pay(Few, 1 - TimeMachine.DAY_IN_S);
        Pay(Few, 3600);

        // A payment exactly a day old is already outside D1, which leaves two. Runtime has only
        // the one that lies ahead.
        Assert.Equal((3, 2, 1, 0), (Count(Period.Total), Count(Period.D1), Count(Period.Runtime), Count(Period.Undefined)));
        Assert.Equal((3, 0.99f, 4.99f), (Count(Period.D2), History.GetPaymentMax(Period.D1), History.PaymentMax));
        Assert.Equal(0.99f, History.PaymentLst);
        // The delta is now minus the time of the last payment, so a payment an hour ahead makes it
        // negative.
        Assert.Equal(-3600, History.GetPaymentRealTimeDelta());

        int Count(Period period) => History.GetPaymentCnt(period);
        void Pay(Product product, long seconds) =>
            History.AddProduct(product, (TimeMachine.NowUnixSeconds() + seconds) * TimeMachine.SECOND_IN_MS);
    }

    /// <summary>
    /// The payments are 4.99 and then 0.99: the sum is 5.98, the average 2.99, the highest 4.99,
    /// which is just short of 5, and the last 0.99. RealTime is 0 because no game time passes
    /// before the check.
    /// </summary>
    [Theory]
    [InlineData("SUM", "GT", 5, true)]
    [InlineData("CNT", "EQ", 2, true)]
    [InlineData("AVG", "LT", 3, true)]
    [InlineData("MAX", "GE", 5, false)]
    [InlineData("LST", "LT", 1, true)]
    [InlineData("RealTime", "LE", 0, true)]
    public void Offers_can_depend_on_what_the_player_has_paid(string kind, string @operator, int value, bool isMet)
    {
        Write("Gate", $$"""{ "$type": "PaymentGate", "requirement": { "$type": "RequirementPayment{{kind}}", "operator": "{{@operator}}", "value": {{value}} } }""");
        var requirement = LoadAnew<PaymentGate>("Gate").Requirement;
        StartShop();
        History.AddProduct(HatProduct, TimeMachine.NowUnixMilliseconds());
        History.AddProduct(Few, TimeMachine.NowUnixMilliseconds());

        Assert.Equal(isMet, Container.Get<RequirementChecker>().Check(requirement));
        Assert.StartsWith($"Payment{kind}", requirement.ToString());
    }

    [Theory]
    [InlineData("lantern.isles", "lantern.isles.few")]
    [InlineData("reef.isles", "reef.few")]
    public void Another_application_has_other_products_in_the_store(string application, string id)
    {
        // Replaces the config from the base constructor, so it has to be loaded anew. For
        // reef.isles the prefix "reef" takes the place of the default application's id at the
        // front of "lantern.isles.few".
        Write("Resources/PurchasingConfig", """
            { "$type": "PurchasingConfig", "defaultAppId": "lantern.isles", "data": [{ "appID": "reef.isles", "inAppPrefix": "reef" }] }
            """);
        var config = LoadAnew<PurchasingConfig>("Resources/PurchasingConfig");
        Start();
        Assert.Equal(id, config.GetStoreSpecificID(Few, application));
    }

    protected override void Install(Engine.Injection.Container container)
    {
        base.Install(container);
        container.Install<RequirementsInstaller>();
    }

    public sealed class PaymentGate : ConfigAsset
    {
        public IRequirement Requirement { get; private init; } = null!;
    }
}
