using Core.Items;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Blueprints;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Maps;
using Game.Merge.Configs;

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
        foreach (var (location, place) in content.Find<MergeExpeditionConfig>().ToList())
        {
            if (location is not { Map: { } map, MergeBoard: { } board }
                || AssetStore.Current.LoadNow<ExpeditionAssetsConfig>(map) is not { } assets)
            {
                continue;
            }

            var kinds = MapLife.KindsOf(assets);
            var given = kinds.Where(IsInexhaustible)
                .SelectMany(kind => kind.Components.Values.OfType<ILootItemsProvider>()).SelectMany(giver => giver.GetAllItems()).ToHashSet();
            var asked = kinds.Select(kind => kind.TryGetComponent<InteractionCost>(out var cost) ? cost.Packs : [])
                .SelectMany(packs => packs).Select(pack => board.GetChain(pack.Reference)).OfType<MergeChainConfig>().Distinct();
            foreach (var chain in asked.Where(chain => !chain.Stages.Any(stage => given.Contains(stage.Item))))
            {
                content.Fail(place, $"{location.ID} asks for {chain.Stages[^1].Item.AssetName}, and nothing there gives such things without end");
            }

            foreach (var (kind, piece) in kinds.SelectMany(kind => FindPieces(kind).Distinct(), (kind, piece) => (kind, piece)))
            {
                if (!board.HasMergeItem(piece) && boards.Exists(other => other.HasMergeItem(piece)))
                {
                    content.Fail(kind.ToString(), $"the board of {location.ID} never has {piece.AssetName}");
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

    private static bool IsInexhaustible(EntityConfig kind) =>
        kind.HasComponent<MultipleEntity>() || kind.HasComponent<HarvestableGenerator>();
}
