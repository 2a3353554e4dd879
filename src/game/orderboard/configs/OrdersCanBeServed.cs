using Engine.Assets;
using Game.Meta;

namespace Game.OrderBoard.Configs;

/// <summary>
/// An empty board asks for easy orders, and whatever is ordered can be merged and bought at home; but nobody becomes rich by
/// buying.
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

            foreach (var item in board.ItemCostsConfig.Select(cost => cost.Item))
            {
                if (!homes.Exists(home => home.MergeBoard.GetChain(item) is not null && home.ItemsCosts.Any(cost => cost.Item.Equals(item))))
                {
                    content.Fail(board.ToString(), $"{item.AssetName} is ordered, but has no chain or no price at home");
                }
            }

            foreach (var home in homes)
            {
                CheckProfit(content, board, home);
            }
        }
    }

    private static void CheckProfit(ContentCheck content, OrderBoardConfig board, HomeLocationConfig home)
    {
        var coin = content.Find<PlayerItems>().First().Value.Coin;
        var priceOfWorth = board.ItemCostsConfig
            .Select(item => home.ItemsCosts.FirstOrDefault(cost => cost.Item.Equals(item.Item))?.Price / item.Cost)
            .Min();
        foreach (var order in board.OrderConfigs)
        {
            var pay = order.Rewards.Where(reward => reward.Reference.Equals(coin)).Sum(reward => reward.AmountRange.To);
            if (pay > priceOfWorth * order.CostInMetaEnergy.From)
            {
                content.Fail(board.ToString(), $"{order.OrderDifficulty} orders can pay more coins than all that they want costs");
            }
        }
    }
}
