using Core.Common.Collections;
using Core.Items;
using Core.Localization;
using Engine.Assets;
using Engine.Drawing;
using Game.Merge.Data;

namespace Game.Merge.Configs;

/// <summary>The lootboxes of the game and what is in them.</summary>
public sealed class LootboxGlobalConfig : ConfigAsset
{
    private readonly List<LootboxSettings> _settings = [];

    public IReadOnlyList<LootboxSettings> Settings => _settings;

    public LootboxSettings? FindLootboxSettings(ItemReference reference) =>
        _settings.Find(settings => settings.ItemReference.Equals(reference));

    public bool HasLootbox(ItemReference reference) => FindLootboxSettings(reference) is not null;

    public Picture? FindBuildingAssetIcon(ItemReference reference) => FindLootboxSettings(reference)?.BuildingIcon;
}

public sealed class LootboxSettings
{
    private readonly int _level;
    [RangeLimit(1)]
    private readonly int _amountItems;
    [LocalizationKey]
    private readonly string _description = "";
    private readonly ItemReference _itemReference = ItemReference.None;
    private readonly Picture? _buildingIcon;
    [Needed]
    private readonly List<LootboxEntryData> _items = [];

    public int Level => _level;

    /// <summary>How many items one lootbox drops.</summary>
    public int AmountItems => _amountItems;

    public string Description => _description;

    public ItemReference ItemReference => _itemReference;

    /// <summary>The building where the player gets it.</summary>
    public Picture? BuildingIcon => _buildingIcon;

    public IReadOnlyList<LootboxEntryData> Items => _items;

    public LootboxItemComponent CreateComponent() => new(_level, _amountItems);
}

/// <summary>One kind of drop: any item of the board whose value lies in the range.</summary>
public sealed class LootboxEntryData
{
    private readonly int _weight;
    private readonly RangeInt _itemValueRange = new(0, 0);

    public int Weight => _weight;

    public RangeInt ItemValueRange => _itemValueRange;
}
