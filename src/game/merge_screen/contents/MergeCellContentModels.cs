/*
 * Ties a record to the address of the view that draws it. The base keeps the record and the
 * address; subclasses pass their constant address and, apart from the plain item, expose the
 * component their view reads. The models hold no state of their own beyond that.
 */
using Core.Items;
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>An item and its view. Each kind adds the component that its view is about.</summary>
public abstract class MergeCellContentModel(MergeItemRecord record, string viewTemplate) : IMergeCellContentModel
{
    public string ViewTemplate => viewTemplate;

    public MergeItemRecord Record => record;

    /// <summary>
    /// Read from the record at each call, so no second copy can fall out of step.
    /// </summary>
    public ItemReference Reference => record.Reference;
}

/// <summary>An item without anything special, also in fog or under a net.</summary>
public sealed class MergeItemContentModel(MergeItemRecord record) : MergeCellContentModel(record, Address)
{
    /// <summary>
    /// The template attribute of the view uses this same constant, so both sides change together.
    /// </summary>
    public const string Address = "Assets/GameAssets/UI/Merge/ItemCell";
}

public sealed class MergeRestrictedContentModel(MergeItemRecord record, RestrictedItemComponent component)
    : MergeCellContentModel(record, Address)
{
    public const string Address = "Assets/GameAssets/UI/Merge/RestrictedCell";

    public RestrictedItemComponent RestrictedComponent => component;
}

public sealed class StorageContentModel(MergeItemRecord record, StorageItemComponent storage)
    : MergeCellContentModel(record, Address)
{
    public const string Address = "Assets/GameAssets/UI/Merge/StorageCell";

    public StorageItemComponent Storage => storage;
}

public sealed class LootboxContentModel(MergeItemRecord record, LootboxItemComponent lootbox)
    : MergeCellContentModel(record, Address)
{
    public const string Address = "Assets/GameAssets/UI/Merge/LootboxCell";

    public LootboxItemComponent Lootbox => lootbox;
}

public sealed class MergeFactoryContentModel(MergeItemRecord record, FactoryItemComponent factory)
    : MergeCellContentModel(record, Address)
{
    public const string Address = "Assets/GameAssets/UI/Merge/FactoryCell";

    /// <summary>
    /// Read again by the view in each frame while the factory works.
    /// </summary>
    public FactoryItemComponent Factory => factory;
}
