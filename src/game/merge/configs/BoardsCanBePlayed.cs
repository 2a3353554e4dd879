using Core.Items;
using Engine.Assets;
using Game.Expedition;

namespace Game.Merge.Configs;

/// <summary>
/// A merge board has a whole layout, a price for what is to be bought out of its nets, and items of its own: those of two
/// boards would all belong to the first, and lootboxes are never given to a board. Nothing on it comes from another board.
/// </summary>
public sealed class BoardsCanBePlayed : IContentRule
{
    public void Check(ContentCheck content)
    {
        var lootboxes = content.Find<LootboxSettings>().Select(found => found.Value.ItemReference).ToHashSet();
        var priced = content.Find<ExpeditionConfig>().SelectMany(found => found.Value.ItemsCosts).Select(cost => cost.Item).ToHashSet();
        var boardOf = new Dictionary<ItemReference, MergeBoardConfig>();
        var boards = content.Find<MergeBoardConfig>().Select(found => found.Value).Distinct().ToList();
        foreach (var board in boards)
        {
            var name = board.ToString();
            foreach (var fault in board.FindFaultsOfLayout())
            {
                content.Fail(name, fault);
            }

            foreach (var recipe in board.Factories.SelectMany(factory => factory.FindNeverMade()))
            {
                content.Fail(name, $"{recipe.AssetName} is never made: all that it needs goes into a recipe before it");
            }

            foreach (var item in board.FindCovered().Where(item => !priced.Contains(item)))
            {
                content.Fail(name, $"no location has a price for {item.AssetName}, which lies under a net");
            }

            foreach (var item in board.Chains.SelectMany(chain => chain.Stages.GroupBy(stage => stage.Item).Where(same => same.Count() > 1)))
            {
                content.Fail(name, $"{item.Key.AssetName} is there twice in its chain");
            }

            foreach (var item in board.OwnItems.Distinct())
            {
                if (!boardOf.TryAdd(item, board) && boardOf[item] != board)
                {
                    content.Fail(name, $"{item.AssetName} belongs to {boardOf[item]} already");
                }

                if (lootboxes.Contains(item))
                {
                    content.Fail(name, $"{item.AssetName} is a lootbox, so it can neither be merged nor make anything");
                }
            }
        }

        // Without chains, it is only another layout for one that has them.
        foreach (var board in boards.Where(board => board.Chains.Count > 0))
        {
            foreach (var item in board.FindNamed().Distinct().Where(item => !board.HasMergeItem(item) && boardOf.ContainsKey(item)))
            {
                content.Fail(board.ToString(), $"{item.AssetName} can only be merged on {boardOf[item]}");
            }
        }
    }
}
