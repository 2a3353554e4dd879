using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>How much of one item the player has, in one of the four kinds.</summary>
public abstract class ItemRecord(ItemReference reference) : ProfileRecord, IMappedListEntry
{
    [JsonProperty("Reference", Required = Required.AllowNull)]
    private readonly ItemReference _reference = reference;

    public ItemReference Reference => _reference;

    public string Key => _reference.Guid;

    public abstract bool Empty { get; }

    /// <summary>Whether the pack could be added, or taken away when negated.</summary>
    public abstract bool Check(IPack pack, bool negate);

    /// <summary>Adds the pack; answers false when it is none for this record.</summary>
    public abstract bool Apply(IPack pack);

    public abstract IPack ToPack();

    /// <summary>Whether a countable amount can change so much. One that is below 0 can't be spent, but must recover.</summary>
    protected static bool CanChange(int amount, int change, bool negate)
    {
        var signed = negate ? -(long)change : change;
        return signed < 0 ? amount + signed >= 0 : amount + signed <= int.MaxValue;
    }
}
