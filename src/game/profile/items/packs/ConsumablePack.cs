/*
 * Holds a countable amount of one item, read from JSON or from text. Merge adds amounts into a new
 * pack and leaves both sources alone. The amount may be negative, so a pack to be spent is not
 * Empty.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Core.Common.Collections;
using Core.JsonCore.Converters;
using Engine.Assets;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>A countable amount; below 0 it is to be spent.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class ConsumablePack(ItemReference reference, int amount = 0) : Pack(reference)
{
    [RangeLimit(0), JsonProperty("Amount")]
    private readonly int _amount = amount;

    /// <summary>
    /// Newtonsoft.Json starts from this pack and then fills the fields, readonly ones too; a
    /// missing Amount stays 0.
    /// </summary>
    [JsonConstructor]
    private ConsumablePack()
        : this(ItemReference.None)
    {
    }

    public int Amount => _amount;

    public override bool Empty => Amount == 0;

    /// <summary>Reads an amount and an item, "3 Energy". One that lies elsewhere has its whole address.</summary>
    public static ConsumablePack Parse(string text)
    {
        // Only a single space may stand between the two: a second one makes three parts, which are
        // refused.
        var (amount, item) = text.Split(' ') is [var first, var second] ? (first, second) : throw new FormatException($"'{text}' is no pack");
        var address = item.Contains('/', StringComparison.Ordinal) ? item : "Common/Items/" + item;
        var entry = AssetStore.Current.Catalogue.Find(address) ?? throw new FormatException($"there is no item '{item}'");
        return new ConsumablePack(new ItemReference(entry.Guid), int.Parse(amount, CultureInfo.InvariantCulture));
    }

    public static implicit operator int(ConsumablePack pack) => pack.Amount;

    /// <summary>Also takes in transient amounts.</summary>
    public override bool Merge(IPack? other, [NotNullWhen(true)] out IPack? result)
    {
        // Null and the uncountable kinds give no amount and so no result. TransientPack refuses
        // the reverse merge, so it matters which pack is asked.
        int? added = other switch
        {
            ConsumablePack consumable => consumable.Amount,
            TransientPack transient => transient.Amount,
            _ => null,
        };
        result = added is { } amount && other!.Reference.Equals(Reference)
            ? new ConsumablePack(Reference, Amount + amount)
            : null;
        return result is not null;
    }
}
