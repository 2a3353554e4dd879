using Core.Items;
using Core.JsonCore;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>The item holds a number of others of one kind. A tap takes one out.</summary>
[SavedAs("Game.Merge.Data.StorageItemComponent")]
public sealed class StorageItemComponent(ItemReference contentItem, int amount) : ProfileRecord, IMergeRecordComponent
{
    [JsonProperty("Item")]
    private readonly ItemReference _contentItem = contentItem;

    [JsonProperty("Amount")]
    private int _amount = amount;

    [JsonConstructor]
    private StorageItemComponent()
        : this(ItemReference.None, 0)
    {
    }

    public ItemReference ContentItem => _contentItem;

    public int Amount => _amount;

    /// <summary>Takes one out; false when it is empty.</summary>
    public bool ReduceAmount()
    {
        if (_amount < 1)
        {
            return false;
        }

        SetAmount(_amount - 1);
        return true;
    }

    public void SetAmount(int amount) => Set(ref _amount, amount);

    /// <summary>Adds a pack of the content, or takes it out; false for anything else.</summary>
    public bool Apply(IPack pack)
    {
        if (pack is not ConsumablePack consumable || !consumable.Reference.Equals(_contentItem))
        {
            return false;
        }

        SetAmount(_amount + consumable.Amount);
        return true;
    }

    public ConsumablePack ToPack() => new(_contentItem, _amount);
}
