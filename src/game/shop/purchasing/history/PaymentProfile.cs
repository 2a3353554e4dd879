using Core.Common;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;
using Purchasing.Utils;

namespace Core.Purchasing.Runtime;

/// <summary>What the player has ever paid, in US dollars.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class PaymentProfile : ProfileRecord
{
    /// <summary>Every payment, the oldest first.</summary>
    [JsonProperty]
    public List<Paylog> Paylogs { get; private set; } = [];

    [JsonProperty]
    public float PaymentSum { get; private set; }

    /// <summary>The largest payment.</summary>
    [JsonProperty]
    public float PaymentMax { get; private set; }

    /// <summary>The last payment.</summary>
    [JsonProperty]
    public float PaymentLst { get; private set; }

    [JsonProperty]
    public int PaymentCnt { get; private set; }

    /// <summary>When the last payment was, in Unix seconds; 0 before any.</summary>
    [JsonProperty]
    public long PaymentDate { get; private set; }

    public void AddPurchase(Purchase purchase)
    {
        AddProduct(purchase.Product, purchase.Timestamp);
        SetDirty();
    }

    /// <param name="product">What was paid for.</param>
    /// <param name="timestamp">When, in Unix milliseconds.</param>
    public void AddProduct(Product product, long timestamp)
    {
        PaymentSum += product.USD;
        PaymentLst = product.USD;
        PaymentDate = timestamp / TimeMachine.SECOND_IN_MS;
        PaymentCnt++;
        PaymentMax = Math.Max(PaymentMax, product.USD);
        Paylogs.Add(new Paylog { ProductID = product.ID, USD = product.USD, Timestamp = PaymentDate });
    }

    public float GetPaymentSum(Period period) => Within(period).Sum(log => log.USD);

    public int GetPaymentCnt(Period period) => Within(period).Count();

    public float GetPaymentAvg(Period period) => Within(period).Select(log => log.USD).DefaultIfEmpty().Average();

    public float GetPaymentMax(Period period) => Within(period).Select(log => log.USD).DefaultIfEmpty().Max();

    /// <summary>Seconds since the last payment.</summary>
    public long GetPaymentRealTimeDelta() => TimeMachine.NowUnixSeconds() - PaymentDate;

    // Where the clock was set back, payments of the future belong to every period but the one that has none.
    private IEnumerable<Paylog> Within(Period period)
    {
        var now = TimeMachine.NowUnixSeconds();
        var length = period.Value();
        return period == Period.Undefined ? [] : Paylogs.Where(log => now - log.Timestamp < length);
    }
}
