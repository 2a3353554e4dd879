using Core.Common;
using Core.JsonCore.Converters;
using Core.Purchasing.Store;
using Newtonsoft.Json;

namespace Core.Purchasing.Runtime;

/// <summary>One purchase, from the player's tap to the goods.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Purchase
{
    [JsonConstructor]
    private Purchase()
    {
    }

    public Purchase(
        Product product,
        PurchaseStatistic statistic,
        Action<Purchase>? onSuccess = null,
        Action<Purchase, StoreFailure>? onFailure = null)
    {
        Product = product;
        Statistic = statistic;
        OnSuccess = onSuccess;
        OnFailure = onFailure;
    }

    /// <summary>Tells this purchase, and later its goods, from all others.</summary>
    [JsonProperty]
    public string Payload { get; private set; } = NewPayload();

    [JsonProperty, JsonConverter(typeof(JsonConverterPolymorphic<Product>))]
    public Product Product { get; private set; } = null!;

    /// <summary>What the store says of the payment; none before it.</summary>
    [JsonProperty]
    public PurchaseMetadata? Metadata { get; set; }

    [JsonProperty]
    public PurchaseStatistic Statistic { get; private set; } = new();

    /// <summary>When it began, in Unix milliseconds.</summary>
    [JsonProperty]
    public long Timestamp { get; private set; } = TimeMachine.NowUnixMilliseconds();

    public Action<Purchase>? OnSuccess { get; private set; }

    public Action<Purchase, StoreFailure>? OnFailure { get; private set; }

    public static string NewPayload() => $"{Rng.NewGuid()}:{Rng.Range(0, int.MaxValue)}";

    /// <summary>Forgets who waits for it.</summary>
    public void Clear()
    {
        OnSuccess = null;
        OnFailure = null;
    }

    /// <summary>The same purchase, for which nobody waits.</summary>
    public Purchase Clone()
    {
        var clone = (Purchase)MemberwiseClone();
        clone.Clear();
        return clone;
    }
}
