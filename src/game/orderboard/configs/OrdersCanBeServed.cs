/*
 * Checks the order configs against the homes and reports each breach through content.Fail, without
 * stopping at the first. Check runs the item, kind and profit checks for each board, then the item
 * check alone for what tutorials order. CheckKinds relies on SumsOf to learn which totals can be
 * reached.
 */
using Core.Items;
using Engine.Assets;
using Game.Meta;
using Game.Tutorial.Scripts;

namespace Game.OrderBoard.Configs;

/// <summary>
/// An empty board asks for easy orders, every kind of orders finds something to ask for, and whatever is ordered can be merged
/// and bought at home; but nobody becomes rich by buying.
/// </summary>
public sealed class OrdersCanBeServed : IContentRule
{
    public void Check(ContentCheck content)
    {
        var homes = content.Find<HomeLocationConfig>().Select(found => found.Value).Distinct().ToList();
        foreach (var board in content.Find<OrderBoardConfig>().Select(found => found.Value).Distinct())
        {
            if (!board.OrderConfigs.Any(order => order.OrderDifficulty == OrderDifficulty.Easy))
            {
                content.Fail(board.ToString(), "There are no easy orders, with which an empty board is filled");
            }

            CheckItems(content, board.ToString(), homes, board.ItemCostsConfig.Select(cost => cost.Item));
            CheckKinds(content, board);

            foreach (var home in homes)
            {
                CheckProfit(content, board, home);
            }
        }

        foreach (var (lesson, place) in content.Find<MergeFactoryTutorialConfig>())
        {
            CheckItems(content, place, homes, lesson.OrderRequirements.Select(pack => pack.Reference));
        }
    }

    private static void CheckItems(ContentCheck content, string place, List<HomeLocationConfig> homes, IEnumerable<ItemReference> ordered)
    {
        foreach (var item in ordered)
        {
            // One and the same home must have both the chain and the price; it needn't be every
            // home.
            if (!homes.Exists(home => home.MergeBoard.GetChain(item) is not null && home.ItemsCosts.Any(cost => cost.Item.Equals(item))))
            {
                content.Fail(place, $"{item.AssetName} is ordered, but has no chain or no price at home");
            }
        }
    }

    /// <summary>An order for which nothing fits would ask for nothing, and pay all the same.</summary>
    private static void CheckKinds(ContentCheck content, OrderBoardConfig board)
    {
        foreach (var order in board.OrderConfigs)
        {
            // Drops costs that alone reach the upper end.
            var costs = board.ItemCostsConfig.Select(item => item.Cost).Where(cost => cost < order.CostInMetaEnergy.To).ToList();
            // A count of 0 is tested as 1, because the empty sum 0 would say nothing about real
            // items.
            foreach (var count in order.NumberOfItemTypes.Where(count => !SumsOf(costs, Math.Max(count, 1), order.CostInMetaEnergy.To).Any(order.CostInMetaEnergy.Contains)))
            {
                content.Fail(board.ToString(), $"{order.OrderDifficulty} orders can't ask for {count} things that are worth {order.CostInMetaEnergy} together");
            }
        }
    }

    /// <summary>All that so many different things can be worth together, up to a limit.</summary>
    private static HashSet<float> SumsOf(List<float> costs, int count, float limit)
    {
        // sums[n] holds the totals of exactly n different entries, so only sums[0] starts filled.
        // Costs 2, 3 and 5 with count 2 and limit 7 give 5 and 7; 8 is dropped.
        HashSet<float>[] sums = [[0], .. Enumerable.Range(0, count).Select(_ => new HashSet<float>())];
        foreach (var cost in costs)
        {
            // Runs downwards so that sums[taken - 1] doesn't contain this cost yet; upwards, one
            // item could be counted twice.
            for (var taken = count; taken > 0; taken--)
            {
                sums[taken].UnionWith(sums[taken - 1].Select(sum => sum + cost).Where(sum => sum <= limit));
            }
        }

        return sums[count];
    }

    private static void CheckProfit(ContentCheck content, OrderBoardConfig board, HomeLocationConfig home)
    {
        var coin = content.Find<PlayerItems>().First().Value.Coin;
        // The cheapest coins per unit of worth: prices 10 for 5 and 30 for 10 give 2. Items
        // without a price yield null, which Min skips; if none has one, the comparison below is
        // false.
        var priceOfWorth = board.ItemCostsConfig
            .Select(item => home.ItemsCosts.FirstOrDefault(cost => cost.Item.Equals(item.Item))?.Price / item.Cost)
            .Min();
        foreach (var order in board.OrderConfigs)
        {
            // Sets the highest pay against the lowest worth, the best case for a buyer. At 2 coins
            // per unit and a worth from 20, 40 coins pass and 41 fail.
            var pay = order.Rewards.Where(reward => reward.Reference.Equals(coin)).Sum(reward => reward.AmountRange.To);
            if (pay > priceOfWorth * order.CostInMetaEnergy.From)
            {
                content.Fail(board.ToString(), $"{order.OrderDifficulty} orders can pay more coins than all that they want costs");
            }
        }
    }
}
