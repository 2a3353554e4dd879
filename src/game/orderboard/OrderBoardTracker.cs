/*
 * Sends the order board's analytics events through kts. Events about a single order take their id
 * and complexity from Describe; completion then adds where and how it was served, and the
 * transaction's payload.
 */
using Core.Analytics;
using Core.Items;
using Game.OrderBoard.Records;

namespace Game.OrderBoard.Analytics;

/// <summary>Reports what happens at the order board.</summary>
public sealed class OrderBoardTracker(KTS kts)
{
    public const string OPEN_ORDER_BOARD = "order_table_open";
    public const string NEW_ORDER_INITIALIZED = "order_initialize";
    public const string ORDER_COMPLETED = "order_complete";
    public const string ORDER_STREAK_REWARD = "order_tier_reward";

    public void TrackOrderBoardOpenEvent() => kts.LogEvent(OPEN_ORDER_BOARD);

    public void TrackNewOrderEvent(OrderRecord order) => kts.LogEvent(NEW_ORDER_INITIALIZED, Describe(order));

    /// <summary>
    /// Without a transaction the payload key is still sent, with null as its value.
    /// </summary>
    public void TrackOrderCompleteEvent(OrderRecord order, Transaction? transaction, string source, string method)
    {
        var properties = Describe(order);
        properties["source"] = source;
        properties["method"] = method;
        properties["payload"] = transaction?.Payload;
        kts.LogEvent(ORDER_COMPLETED, properties);
    }

    public void TrackOrderStreakReward(int tier, string payload) =>
        kts.LogEvent(ORDER_STREAK_REWARD, new OrderedDictionary<string, object?> { ["tier"] = tier, ["payload"] = payload });

    /// <summary>
    /// Gives a new dictionary on each call, so a caller may add its own keys without changing
    /// another event.
    /// </summary>
    private static OrderedDictionary<string, object?> Describe(OrderRecord order) =>
        new() { ["order_id"] = order.Id, ["complexity"] = order.Complexity };
}
