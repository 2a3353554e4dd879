using Core.Items;
using Game.OrderBoard.Controller;
using Game.OrderBoard.Records;

/// <summary>A home with an order board and some clay, where somebody asks for one of each thing.</summary>
public abstract class OrderFixture : MapFixture
{
    protected OrderFixture()
    {
        Thing(
            'O',
            """ "behaviour": { "$type": "Building" }, "picture": "map/objects/order_board" """,
            """{ "$type": "IsBuilding", "type": "O", "isFinished": true }, { "$type": "BuildingInfo", "level": 2 }, { "$type": "IsOrderBoard" }""");
        Thing(
            'C',
            """ "behaviour": { "$type": "Obstacle", "obstacleType": "Tree" }, "picture": "map/objects/driftwood" """,
            """{ "$type": "InteractionReward", "loot": ["1 Pots1"] }""");
        Enter(
            "wwwwwww",
            "wsCsssw",
            "wssOssw",
            "wsssssw",
            "wssZssw",
            "wwwwwww");
        GoHome();
        foreach (var order in Orders.ToArray())
        {
            Replace(order, "1 Pots4", "1 Bakes4");
        }
    }

    protected static OrderBoardController Controller => Get<OrderBoardController>();

    protected static IReadOnlyList<OrderRecord> Orders => Controller.Orders;

    protected static int Streak
    {
        get => Controller.OrderBoardRecord.StreakOrdersCount;
        set => Controller.OrderBoardRecord.StreakOrdersCount = value;
    }

    protected static int Amount(string item) => Get<ItemManager>().Get<ConsumablePack>(ConsumablePack.Parse($"0 {item}").Reference).Amount;

    /// <summary>Gives the player something, or takes it.</summary>
    protected void Give(params string[] packs)
    {
        Assert.True(Get<ItemManager>().Apply(new Transaction(packs.Select(ConsumablePack.Parse), "test")));
        Host.Seconds(0.5);
    }

    protected void Open()
    {
        Tap(3, 3);
        Host.Seconds(1);
        Assert.NotNull(Host.TryFind("OrderBoardView"));
    }

    /// <summary>Lets somebody ask for these things, for 7 coins and nothing else.</summary>
    protected static OrderRecord Replace(OrderRecord order, params string[] requirements)
    {
        var orders = Controller.OrderBoardRecord.ActualOrders;
        var replacement = new OrderRecord(
            default, requirements.Select(ConsumablePack.Parse), [ConsumablePack.Parse("7 Coin")], order.CharacterPortrait);
        orders[orders.IndexOf(order)] = replacement;
        return replacement;
    }
}
