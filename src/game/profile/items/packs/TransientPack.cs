/*
 * Holds an amount whose Merge accepts only other transient packs of the same item and puts the sum
 * in a new pack.
 */
using System.Diagnostics.CodeAnalysis;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>A countable amount that is kept apart from the balance.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class TransientPack(ItemReference reference, int amount = 0) : Pack(reference)
{
    [JsonProperty("Amount")]
    private readonly int _amount = amount;

    /// <summary>
    /// Newtonsoft.Json starts here and fills the readonly fields afterwards, so a missing Amount
    /// stays 0.
    /// </summary>
    [JsonConstructor]
    private TransientPack()
        : this(ItemReference.None)
    {
    }

    public int Amount => _amount;

    public override bool Empty => Amount == 0;

    public override bool Merge(IPack? other, [NotNullWhen(true)] out IPack? result)
    {
        // A ConsumablePack is refused here, though ConsumablePack.Merge takes a transient pack and
        // gives a consumable one.
        result = other is TransientPack same && same.Reference.Equals(Reference)
            ? new TransientPack(Reference, Amount + same.Amount)
            : null;
        return result is not null;
    }
}
