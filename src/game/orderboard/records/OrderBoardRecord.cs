using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.OrderBoard.Records;

/// <summary>What hangs on the order board, and how many orders were served today.</summary>
public sealed class OrderBoardRecord : ProfileRecord
{
    [JsonProperty("StreakOrdersCount")]
    private int _streakOrdersCount;

    [JsonProperty("StreakIntervalEndDate")]
    private long _streakIntervalEndDate;

    [JsonProperty("ActualOrders")]
    private List<OrderRecord> _actualOrders = [];

    public int StreakOrdersCount
    {
        get => _streakOrdersCount;
        set => Set(ref _streakOrdersCount, value);
    }

    /// <summary>When the count begins anew, in seconds of the clock on the wall; 0 until that is known.</summary>
    public long StreakIntervalEndDate
    {
        get => _streakIntervalEndDate;
        set => Set(ref _streakIntervalEndDate, value);
    }

    public List<OrderRecord> ActualOrders
    {
        get => _actualOrders;
        set => Set(ref _actualOrders, value);
    }
}
