using Core.Audio;
using Core.Common.Components;
using Core.Items;
using Game.Location;

namespace Game.Expedition;

/// <summary>A location with a map and items of its own.</summary>
public class ExpeditionConfig : LocationConfig
{
    private readonly List<ItemReference> _items = [];
    private readonly List<ItemCost> _itemsCosts = [];
    private readonly List<RechargeableConfig> _rechargeables = [];
    private readonly List<ItemReference> _rewardChestItems = [];
    private readonly AssetReference<AudioConfig>? _audioConfig;

    /// <summary>Items whose amounts the location keeps, not the player.</summary>
    public IReadOnlyList<ItemReference> Items => _items;

    public IReadOnlyList<ItemCost> ItemsCosts => _itemsCosts;

    public IReadOnlyList<RechargeableConfig> Rechargeables => _rechargeables;

    public IReadOnlyList<ItemReference> RewardChestItems => _rewardChestItems;

    /// <summary>The location's own music and sounds.</summary>
    public AssetReference<AudioConfig>? Audio => _audioConfig;

    public bool IsRewardChest(ItemReference item) => _rewardChestItems.Contains(item);
}
