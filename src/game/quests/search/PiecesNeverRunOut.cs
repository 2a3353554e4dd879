using Core.JsonCore;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;
using Game.Expedition.Features.Interaction;
using Game.Expedition.Features.Interaction.Components;
using Game.Expedition.Maps;
using Game.Merge.Configs;

namespace Game.Search.Strategy;

/// <summary>
/// Whoever has merged a piece too far must get another one. So each chain that somebody on an island asks for has something
/// there that gives it again and again.
/// </summary>
public sealed class PiecesNeverRunOut : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (location, place) in content.Find<MergeExpeditionConfig>().ToList())
        {
            if (location is not { Map: { } map, MergeBoard: { } board }
                || AssetStore.Current.LoadNow<ExpeditionAssetsConfig>(map)?.Content is not { } text)
            {
                continue;
            }

            var kinds = FindKinds(Json.Deserialize<MapData>(text.Text)?.Entities ?? []);
            var given = kinds.Where(IsInexhaustible)
                .SelectMany(kind => kind.Components.Values.OfType<ILootItemsProvider>()).SelectMany(giver => giver.GetAllItems()).ToHashSet();
            var asked = kinds.Select(kind => kind.TryGetComponent<InteractionCost>(out var cost) ? cost.Packs : [])
                .SelectMany(packs => packs).Select(pack => board.GetChain(pack.Reference)).OfType<MergeChainConfig>().Distinct();
            foreach (var chain in asked.Where(chain => !chain.Stages.Any(stage => given.Contains(stage.Item))))
            {
                content.Fail(place, $"{location.ID} asks for {chain.Stages[^1].Item.AssetName}, and nothing there gives such things without end");
            }
        }
    }

    /// <summary>All that stands on a map, and what becomes of it.</summary>
    private static HashSet<EntityConfig> FindKinds(IEnumerable<EntityRecord> entities)
    {
        var kinds = new HashSet<EntityConfig>();
        var open = new Queue<string>(entities.Select(entity => entity.Asset));
        while (open.TryDequeue(out var asset))
        {
            if (AssetStore.Current.LoadNow<EntityView>(asset)?.EntityConfig is { } kind && kinds.Add(kind)
                && kind.TryGetComponent<Upgradable>(out var next) && next.NextEntity is { } view)
            {
                open.Enqueue(view.Guid);
            }
        }

        return kinds;
    }

    private static bool IsInexhaustible(EntityConfig kind) =>
        kind.HasComponent<MultipleEntity>() || kind.HasComponent<HarvestableGenerator>();
}
