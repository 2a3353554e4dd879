using Core.Items;

namespace Game.Merge;

/// <summary>Says what comes out of a storage.</summary>
public sealed class MergeStorageItem(ItemReference storageItem, ItemReference contentItem)
{
    public ItemReference StorageItem => storageItem;

    public ItemReference ContentItem => contentItem;
}
