using Core.Items;
using Core.UI.Components.Window;
using Game.Merge.Configs;

namespace Game.Merge.UI;

/// <summary>What the window that explains an item is about.</summary>
public sealed class ItemInfoPopupModel : WindowModel
{
    public const string ITEM = "Assets/GameAssets/UI/Merge/ItemInfoPopup";
    public const string BONUS_ITEM = "Assets/GameAssets/UI/Merge/BonusItemInfoPopup";
    public const string FACTORY_CHAIN = "Assets/GameAssets/UI/Merge/FactoryChainItemInfoPopup";

    private ItemInfoPopupModel(string template, ItemReference item, MergeChainConfig chainConfig, ItemInfoSource source)
        : base(template)
    {
        Item = item;
        ChainConfig = chainConfig;
        Source = source;
    }

    public ItemReference Item { get; }

    public MergeChainConfig ChainConfig { get; }

    /// <summary>The storage from which the chain begins.</summary>
    public MergeStorageItem? Storage { get; private init; }

    /// <summary>The factory that makes the chain's first stage.</summary>
    public MergeFactoryConfig? FactoryConfig { get; private init; }

    public ItemInfoSource Source { get; }

    /// <summary>Whether a hand may point at the search button.</summary>
    public bool AutoHint { get; private init; }

    public static ItemInfoPopupModel Create(
        ItemReference item, MergeChainConfig chain, MergeStorageItem storage, ItemInfoSource source) =>
        new(ITEM, item, chain, source) { Storage = storage, AutoHint = true };

    public static ItemInfoPopupModel CreateBonus(ItemReference item, MergeChainConfig chain, ItemInfoSource source) =>
        new(BONUS_ITEM, item, chain, source);

    public static ItemInfoPopupModel CreateFactory(
        ItemReference item, MergeChainConfig chain, MergeFactoryConfig factory, ItemInfoSource source) =>
        new(FACTORY_CHAIN, item, chain, source) { FactoryConfig = factory };
}

/// <summary>Where the player asked.</summary>
public enum ItemInfoSource
{
    MergeScreen = 0,
    OrdersPopup = 1,
}
