using Core.Items;
using Engine.Assets;
using Game.Merge.Data;

namespace Game.Merge.Configs;

/// <summary>
/// What there is on one location's merge board. Where several chains or entries hold an item, the first one counts.
/// </summary>
public sealed partial class MergeBoardConfig : ConfigAsset
{
    private readonly MergeBonusItemsConfig? _bonusItemsConfig;
    private readonly List<MergeStorageItem> _storageItems = [];
    private readonly List<MergeChainConfig> _mergeChains = [];
    private readonly List<MergeFactoryConfig> _factories = [];

    // Looked up for every item in every search for a hint.
    private Dictionary<ItemReference, MergeChainConfig>? _chainOf;

    public MergeBonusItemsConfig? BonusItemsConfig => _bonusItemsConfig;

    public IReadOnlyList<MergeStorageItem> StorageItems => _storageItems;

    public IReadOnlyList<MergeChainConfig> Chains => _mergeChains;

    public IReadOnlyList<MergeFactoryConfig> Factories => _factories;

    /// <summary>What the player can have on this board and be given there: the stages of all chains, and the factories.</summary>
    public IEnumerable<ItemReference> OwnItems =>
        _mergeChains.SelectMany(chain => chain.Stages).Select(stage => stage.Item).Concat(_factories.Select(factory => factory.FactoryItem));

    public MergeChainConfig? GetChain(ItemReference itemReference) =>
        (_chainOf ??= MapChains()).GetValueOrDefault(itemReference);

    /// <summary>Whether the item belongs to the board: as a stage, a storage or a factory.</summary>
    public bool HasMergeItem(ItemReference itemReference) =>
        GetChain(itemReference) is not null
        || _storageItems.Exists(storage => storage.StorageItem.Equals(itemReference))
        || IsFactory(itemReference);

    public bool HasMergeItem(string guid) => HasMergeItem(new ItemReference(guid));

    /// <summary>The item's stage, counted from 1; 0 when no chain has it.</summary>
    public int GetItemLevel(ItemReference itemReference) => (GetChain(itemReference)?.GetIndex(itemReference) ?? -1) + 1;

    /// <summary>The place of the item's chain; -1 when it has none.</summary>
    public int GetMergeChainIndex(ItemReference itemReference) =>
        GetChain(itemReference) is { } chain ? _mergeChains.IndexOf(chain) : -1;

    /// <summary>Whether the item is the last stage of some chain.</summary>
    public bool IsFinalLevel(ItemReference itemReference) =>
        _mergeChains.Exists(chain => chain.Stages.Count > 0 && chain.Stages[^1].Item.Equals(itemReference));

    public bool IsBonusItem(ItemReference itemReference) => _bonusItemsConfig?.Contains(itemReference) == true;

    /// <summary>The bonus entry of an item, or an empty one.</summary>
    public MergeBonusItemsConfig.BonusItemConfig GetBonus(ItemReference item) =>
        _bonusItemsConfig?.BonusItems.FirstOrDefault(bonus => bonus.Item.Equals(item))
        ?? MergeBonusItemsConfig.BonusItemConfig.None;

    public bool IsFactory(ItemReference itemReference) => GetFactory(itemReference) is not null;

    public MergeFactoryConfig? GetFactory(ItemReference itemReference) =>
        _factories.Find(factory => factory.FactoryItem.Equals(itemReference));

    public MergeFactoryConfig? GetFactory(MergeFactoryRecipeReference recipeReference) =>
        _factories.Find(factory => factory.GetRecipe(recipeReference) is not null);

    public MergeFactoryRecipe? GetFactoryRecipe(MergeFactoryRecipeReference recipeReference) =>
        GetFactory(recipeReference)?.GetRecipe(recipeReference);

    /// <summary>Gives a new item what its kind can't do without.</summary>
    public MergeItemRecord Equip(MergeItemRecord item)
    {
        if (IsFactory(item.Reference))
        {
            item.GetOrCreateComponent<FactoryItemComponent>();
        }

        return item;
    }

    private Dictionary<ItemReference, MergeChainConfig> MapChains()
    {
        var chainOf = new Dictionary<ItemReference, MergeChainConfig>();
        foreach (var chain in _mergeChains)
        {
            foreach (var stage in chain.Stages)
            {
                chainOf.TryAdd(stage.Item, chain);
            }
        }

        return chainOf;
    }
}
