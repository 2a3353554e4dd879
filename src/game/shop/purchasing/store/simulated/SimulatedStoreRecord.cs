using Core.Common;
using Newtonsoft.Json;

namespace Core.Purchasing.Store;

/// <summary>What the simulated store remembers: how much it has sold today, and what the game hasn't taken yet.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SimulatedStoreRecord
{
    [JsonProperty("Day")]
    private long _day;

    [JsonProperty("Sales")]
    private int _sales;

    [JsonProperty]
    public List<Delivery> Deliveries { get; private set; } = [];

    /// <summary>How many things were sold today.</summary>
    public int CountSales() => _day == TimeMachine.DayCounter ? _sales : 0;

    public Delivery Sell(string productID)
    {
        _sales = CountSales() + 1;
        _day = TimeMachine.DayCounter;
        var delivery = new Delivery { ProductID = productID, TransactionID = $"{Rng.NewGuid()}" };
        Deliveries.Add(delivery);
        return delivery;
    }

    /// <summary>The sale has come to nothing.</summary>
    public void TakeBack(Delivery delivery)
    {
        _sales--;
        Deliveries.Remove(delivery);
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class Delivery
    {
        [JsonProperty]
        public string ProductID { get; set; } = "";

        [JsonProperty]
        public string TransactionID { get; set; } = "";
    }
}
