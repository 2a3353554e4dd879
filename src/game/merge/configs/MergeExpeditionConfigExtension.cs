using Core.Items;
using Game.Location;
using Game.Merge.Configs;

namespace Game.Merge.Extensions;

public static class MergeExpeditionConfigExtension
{
    /// <summary>Those of the expeditions that lie on the sea map, in their order there. The first one opens by itself.</summary>
    public static IEnumerable<MergeExpeditionConfig> OnSeaMap(this IEnumerable<LocationConfig> expeditions) =>
        expeditions.OfType<MergeExpeditionConfig>().Where(config => config.IsShowInMapSelection).OrderBy(config => config.Index);

    public static MergeChainConfig? GetChain(this MergeExpeditionConfig config, ItemReference itemReference) =>
        config.MergeBoard.GetChain(itemReference);

    public static MergeStage? GetItemStage(
        this MergeExpeditionConfig config, ItemReference itemReference, out MergeChainConfig? chainConfig) =>
        config.MergeBoard.Chains.GetItemStage(itemReference, out chainConfig);

    /// <summary>The stage of an item and the first chain that has it; none of both when no chain does.</summary>
    public static MergeStage? GetItemStage(
        this IEnumerable<MergeChainConfig> chains, ItemReference itemReference, out MergeChainConfig? chainConfig)
    {
        chainConfig = chains.FirstOrDefault(chain => chain.ContainsItem(itemReference));
        return chainConfig?.Stages[chainConfig.GetIndex(itemReference)];
    }

    /// <summary>The lowest stage of an item's chain. The item must have one.</summary>
    public static ItemReference GetChainFirstItem(this MergeExpeditionConfig config, ItemReference itemReference) =>
        config.GetChain(itemReference)!.Stages[0].Item;

    public static MergeStorageItem? GetStorageFor(this MergeExpeditionConfig config, ItemReference contentItem) =>
        config.MergeBoard.StorageItems.FirstOrDefault(storage => storage.ContentItem.Equals(contentItem));
}
