using Core.Common.Collections;
using Core.Items;
using Engine.Assets;

namespace Game.Merge.Configs;

/// <summary>What merges give on top.</summary>
public sealed class MergeBonusItemsConfig : ConfigAsset
{
    private readonly List<BonusItemConfig> _bonusItems = [];
    private readonly List<ItemReference> _newItemBonusItems = [];
    private readonly List<ItemReference> _maxedItemBonusItems = [];
    private readonly int _maxedBonusItemLevelRequirement = 5;

    public IReadOnlyList<BonusItemConfig> BonusItems => _bonusItems;

    /// <summary>For the first merge that makes an item.</summary>
    public IReadOnlyList<ItemReference> NewItemBonusItems => _newItemBonusItems;

    /// <summary>For every merge that reaches <see cref="MaxedBonusItemLevelRequirement"/>.</summary>
    public IReadOnlyList<ItemReference> MaxedItemBonusItems => _maxedItemBonusItems;

    public int MaxedBonusItemLevelRequirement => _maxedBonusItemLevelRequirement;

    public bool Contains(ItemReference item) => _bonusItems.Exists(bonus => bonus.Item.Equals(item));

    public sealed class BonusItemConfig
    {
        public static readonly BonusItemConfig None = new();

        [Needed]
        private readonly ItemReference _item = ItemReference.None;
        [RangeLimit(1)]
        private readonly int _rewardAmount;

        public ItemReference Item => _item;

        /// <summary>How many of the chain's bonus item using one up gives.</summary>
        public int RewardAmount => _rewardAmount;
    }
}
