/*
 * Turns a record into the content model whose address names the view to use, going by the first
 * component found.
 */
using Game.Merge.Data;

namespace Game.Merge.UI;

/// <summary>Chooses how an item is shown, by what it carries.</summary>
public sealed class MergeCellContentModelFactory
{
    public IMergeCellContentModel CreateModel(MergeItemRecord itemRecord)
    {
        // The order matters when a record carries several components: one with a restriction and a
        // storage becomes restricted, so the padlock is shown and not the amount.
        if (itemRecord.GetComponent<RestrictedItemComponent>() is { } restricted)
        {
            return new MergeRestrictedContentModel(itemRecord, restricted);
        }

        if (itemRecord.GetComponent<StorageItemComponent>() is { } storage)
        {
            return new StorageContentModel(itemRecord, storage);
        }

        if (itemRecord.GetComponent<LootboxItemComponent>() is { } lootbox)
        {
            return new LootboxContentModel(itemRecord, lootbox);
        }

        return itemRecord.GetComponent<FactoryItemComponent>() is { } factory
            ? new MergeFactoryContentModel(itemRecord, factory)
            : new MergeItemContentModel(itemRecord);
    }
}
