using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.Items.Unverified;

/// <summary>More room for an item, or a shorter interval, until some moment or for ever.</summary>
public sealed class ItemBonusRecord(ItemReference reference, int amount, long expire) : ProfileRecord
{
    [JsonProperty("Reference", Required = Required.AllowNull)]
    private readonly ItemReference _reference = reference;

    [JsonProperty("Amount")]
    private int _amount = amount;

    [JsonProperty("Expire")]
    private long _expire = expire;

    [JsonConstructor]
    private ItemBonusRecord()
        : this(ItemReference.None, 0, -1)
    {
    }

    public ItemReference Reference => _reference;

    public string Key => _reference.Guid;

    public int Amount
    {
        get => _amount;
        set => Set(ref _amount, value);
    }

    /// <summary>The last second in which it counts; below 0 it never ends.</summary>
    public long Expire
    {
        get => _expire;
        set => Set(ref _expire, value);
    }
}
