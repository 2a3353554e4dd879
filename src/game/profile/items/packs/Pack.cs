/*
 * Gives the kinds of pack their common item reference and JSON rules, and leaves Empty and Merge
 * to each kind.
 */
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>
/// Only marked members are saved, so computed ones such as Empty stay out of the JSON.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class Pack(ItemReference reference) : IPack
{
    /// <summary>
    /// The key must be in the JSON, though its value may be null; without it, reading fails.
    /// </summary>
    [JsonProperty("Reference", Required = Required.AllowNull)]
    private readonly ItemReference _reference = reference;

    public ItemReference Reference => _reference;

    public abstract bool Empty { get; }

    /// <summary>A pack of this kind that gives nothing.</summary>
    public static IPack Nothing(Type kind, ItemReference reference) =>
        kind == typeof(ConsumablePack) ? new ConsumablePack(reference)
        : kind == typeof(TransientPack) ? new TransientPack(reference)
        : kind == typeof(UnlimitedPack) ? new UnlimitedPack(reference)
        : kind == typeof(PermanentPack) ? new PermanentPack(reference)
        : throw new ArgumentOutOfRangeException(nameof(kind));

    public abstract bool Merge(IPack? other, [NotNullWhen(true)] out IPack? result);
}
