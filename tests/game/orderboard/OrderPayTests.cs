using Core.JsonCore;
using Engine.Assets;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Controller;

/// <summary>What people at home want, and what they give for it.</summary>
public sealed class OrderPayTests : GameFixture
{
    private const int Orders = 300;

    private readonly OrderBoardConfig _board;

    public OrderPayTests()
    {
        AssetStore.Current = AssetStore.OfProgram(typeof(Json).Assembly);
        _board = AssetStore.Current.LoadNow<OrderBoardConfig>("Meta/Configs/OrderBoardConfig")!;
    }

    public override void Dispose()
    {
        AssetStore.Current = null;
        base.Dispose();
    }

    [Fact]
    public void Each_order_pays_the_oil_that_its_things_cost_and_no_less_than_a_part_of_them_would_bring()
    {
        var worth = _board.ItemCostsConfig.ToDictionary(cost => cost.Item.AssetName, cost => cost.Cost);
        var orders = _board.OrderConfigs.SelectMany(Order).ToList();
        Assert.All(orders, order => Assert.InRange(order.Things.Sum(thing => worth[thing]), 1, order.Oil));
        Assert.DoesNotContain(orders, whole => orders.Exists(part => part.Things.IsProperSubsetOf(whole.Things) && part.Oil > whole.Oil));
    }

    [Theory]
    [InlineData("Pots7")]
    [InlineData("Bakes7")]
    [InlineData("Garden7")]
    public void Now_and_then_somebody_wants_the_best_of_each_chain(string best)
    {
        var dearest = Order(_board.OrderConfigs.MaxBy(order => order.CostInMetaEnergy.To)!);
        Assert.InRange(dearest.Count(order => order.Things.Contains(best)), Orders / 10, Orders);
    }

    private IEnumerable<(HashSet<string> Things, int Oil)> Order(OrderConfig kind)
    {
        var oil = kind.Rewards.Single(reward => reward.Reference.AssetName == "MetaEnergy").AmountRange;
        for (var seed = 0; seed < Orders; seed++)
        {
            Rng.Seed(seed);
            var things = new OrderGeneratorAlgorithm(_board.ItemCostsConfig, kind.NumberOfItemTypes.Random(), kind.CostInMetaEnergy).Generate();
            yield return ([.. things.Select(thing => thing.AssetName)], oil.Random());
        }
    }
}
