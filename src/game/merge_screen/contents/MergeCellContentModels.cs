using Core.Items;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>An item without anything special, also in fog or under a net.</summary>
public sealed class MergeItemContentModel(MergeItemRecord record) : IMergeCellContentModel
{
    public const string Address = "Assets/GameAssets/UI/Merge/ItemCell";

    public string ViewTemplate => Address;

    public MergeItemRecord Record => record;

    public ItemReference Reference => record.Reference;
}

public sealed class MergeRestrictedContentModel(MergeItemRecord record, RestrictedItemComponent component)
    : IMergeCellContentModel
{
    public const string Address = "Assets/GameAssets/UI/Merge/RestrictedCell";

    public string ViewTemplate => Address;

    public MergeItemRecord Record => record;

    public ItemReference Reference => record.Reference;

    public RestrictedItemComponent RestrictedComponent => component;
}

public sealed class StorageContentModel(MergeItemRecord record, StorageItemComponent storage) : IMergeCellContentModel
{
    public const string Address = "Assets/GameAssets/UI/Merge/StorageCell";

    public string ViewTemplate => Address;

    public MergeItemRecord Record => record;

    public ItemReference Reference => record.Reference;

    public StorageItemComponent Storage => storage;
}

public sealed class LootboxContentModel(MergeItemRecord record, LootboxItemComponent lootbox) : IMergeCellContentModel
{
    public const string Address = "Assets/GameAssets/UI/Merge/LootboxCell";

    public string ViewTemplate => Address;

    public MergeItemRecord Record => record;

    public ItemReference Reference => record.Reference;

    public LootboxItemComponent Lootbox => lootbox;
}

public sealed class MergeFactoryContentModel(MergeItemRecord record, FactoryItemComponent factory)
    : IMergeCellContentModel
{
    public const string Address = "Assets/GameAssets/UI/Merge/FactoryCell";

    public string ViewTemplate => Address;

    public MergeItemRecord Record => record;

    public ItemReference Reference => record.Reference;

    public FactoryItemComponent Factory => factory;
}
