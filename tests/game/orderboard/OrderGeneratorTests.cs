using Core.Common.Collections;
using Core.Items;
using Game.OrderBoard.Configs;
using Game.OrderBoard.Controller;

public sealed class OrderGeneratorTests
{
    [Theory]
    [InlineData(2, 5, 1)]
    [InlineData(2, 5, 2)]
    [InlineData(6, 11, 2)]
    [InlineData(6, 11, 3)]
    public void Different_things_are_ordered_that_are_worth_what_they_should_be(int from, int to, int count)
    {
        ItemMetaEnergyCostConfig[] costs =
            [.. new[] { 1, 1, 1, 2, 2, 2, 4, 4, 4, 5, 8, 11 }.Select((cost, i) => new ItemMetaEnergyCostConfig(new ItemReference($"{i}"), cost))];
        for (var seed = 0; seed < 200; seed++)
        {
            Rng.Seed(seed);
            var order = new OrderGeneratorAlgorithm(costs, count, new RangeInt(from, to)).Generate();
            var worth = order.Select(item => costs.Single(cost => cost.Item.Equals(item)).Cost).ToList();
            Assert.Equal(count, order.Distinct().Count());
            Assert.InRange(worth.Sum(), from, to);
            Assert.All(worth, cost => Assert.True(cost < to));
        }
    }

    [Fact]
    public void The_search_climbs_from_where_it_began()
    {
        var tried = new List<int> { 1 };
        while (OrderGeneratorAlgorithm.GetNextIndexDichotomy(tried, 5) is >= 0 and var next)
        {
            tried.Add(next);
        }

        Assert.Equal([1, 3, 4, 4, 4], tried);
    }

    [Fact]
    public void Nothing_is_ordered_if_nothing_fits() =>
        Assert.Empty(new OrderGeneratorAlgorithm([new(new ItemReference("a"), 1)], 2, new RangeInt(2, 5)).Generate());
}
