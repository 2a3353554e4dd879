using Core.Items;

namespace Game.Merge;

public sealed class MergeStage
{
    private readonly ItemReference _item = ItemReference.None;
    private readonly int _itemValue;

    public ItemReference Item => _item;

    /// <summary>Lootboxes choose by it what they drop.</summary>
    public int ItemValue => _itemValue;
}

/// <summary>Says what comes out of a storage.</summary>
public sealed class MergeStorageItem
{
    private readonly ItemReference _storageItem = ItemReference.None;
    private readonly ItemReference _contentItem = ItemReference.None;

    public ItemReference StorageItem => _storageItem;

    public ItemReference ContentItem => _contentItem;

    public bool IsValid => _storageItem.IsKeyValid && _contentItem.IsKeyValid;
}
