using Core.Items;
using Engine.Assets;
using Game.Expedition.Blueprints;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Maps;
using Game.Merge.Configs;
using Game.Quests;
using Game.Quests.Tasks;

namespace Game.Search.Strategy;

/// <summary>
/// Whoever has merged a piece too far must get another one. So each chain that somebody on an island asks for has something
/// there that gives it again and again. Pieces of another place's board can be neither had nor given there.
/// </summary>
public sealed class PiecesNeverRunOut : IContentRule
{
    public void Check(ContentCheck content)
    {
        var boards = content.Find<MergeBoardConfig>().Select(found => found.Value).Distinct().ToList();
        foreach (var place in QuestPlace.FindAll(content).Where(place => place.Location.MergeBoard is not null))
        {
            var board = place.Location.MergeBoard;
            var kinds = MapLife.KindsOf(place.Assets);
            var given = MapLife.Of(place.Assets).SelectMany(FindInexhaustible)
                .Concat(board.Factories.SelectMany(factory => factory.Recipes).Select(recipe => recipe.Result))
                .Concat(board.BonusItemsConfig?.MaxedItemBonusItems ?? []).ToHashSet();
            var asked = kinds.Select(kind => kind.TryGetComponent<InteractionCost>(out var cost) ? cost.Packs : [])
                .SelectMany(packs => packs).Select(pack => pack.Reference)
                .Concat(place.FindAsked<IExpeditionItemTaskModel>().Select(task => task.Value.Reference))
                .Select(board.GetChain).OfType<MergeChainConfig>().Distinct();
            foreach (var chain in asked.Where(chain => !chain.Stages.Any(stage => given.Contains(stage.Item))))
            {
                content.Fail($"{place.Location}", $"{place.Id} asks for {chain.Stages[^1].Item.AssetName}, and nothing there gives such things without end");
            }

            foreach (var (kind, piece) in kinds.SelectMany(kind => FindPieces(kind).Distinct(), (kind, piece) => (kind, piece)))
            {
                if (!board.HasMergeItem(piece) && boards.Exists(other => other.HasMergeItem(piece)))
                {
                    content.Fail(kind.ToString(), $"the board of {place.Id} never has {piece.AssetName}");
                }
            }
        }
    }

    /// <summary>What a kind of things gives, and what it costs.</summary>
    private static IEnumerable<ItemReference> FindPieces(EntityConfig kind)
    {
        var costs = kind.TryGetComponent<InteractionCost>(out var cost) ? cost.Packs.Select(pack => pack.Reference) : [];
        var recipes = kind.TryGetComponent<CraftStation>(out var station) ? station.Recipes.Concat(station.LockedRecipes) : [];
        return kind.Components.Values.OfType<ILootItemsProvider>().SelectMany(giver => giver.GetAllItems())
            .Concat(costs)
            .Concat(recipes.SelectMany(recipe => recipe.Cost).Select(pack => pack.Reference));
    }

    /// <summary>What a thing gives again and again. Rewards come once, unless it can be used several times.</summary>
    private static IEnumerable<ItemReference> FindInexhaustible(MapLife thing) =>
        from form in thing.Forms
        from giver in form.Kind.Components.Values.OfType<ILootItemsProvider>()
        where thing.IsEndless || form.Kind.HasComponent<MultipleEntity>()
            || giver is not (InteractionReward or InteractionComplexReward or SearchItems or ResourceGenerator { Charges: > 0 })
        from item in giver.GetAllItems()
        select item;
}
