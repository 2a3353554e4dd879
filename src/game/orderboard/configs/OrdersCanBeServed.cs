using Engine.Assets;
using Game.Meta;

namespace Game.OrderBoard.Configs;

/// <summary>An empty board asks for easy orders, and whatever is ordered can be merged and bought at home.</summary>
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
        }
    }
}
