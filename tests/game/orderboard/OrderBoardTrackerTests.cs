using Core.Items;
using Game.OrderBoard.Analytics;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Records;

public sealed class OrderBoardTrackerTests : GameFixture
{
    [Fact]
    public void The_life_of_an_order_is_reported()
    {
        var recorder = new RecordingKTS();
        var tracker = new OrderBoardTracker(recorder);
        var order = new OrderRecord(OrderDifficulty.Hard, [], [], 0);
        tracker.TrackOrderBoardOpenEvent();
        tracker.TrackNewOrderEvent(order);
        tracker.TrackOrderCompleteEvent(order, new Transaction("paid", [], ""), "OrderTable", "give");
        tracker.TrackOrderStreakReward(2, "owed");
        Assert.Equal(
            [
                "order_table_open",
                $"order_initialize order_id={order.Id} complexity=hard",
                $"order_complete order_id={order.Id} complexity=hard source=OrderTable method=give payload=paid",
                "order_tier_reward tier=2 payload=owed",
            ],
            recorder.Lines.Select(line => line.Trim()));
    }
}
