/*
 * Carries the status of an item that can't be counted, so Merge unites two statuses where the
 * other packs add amounts.
 */
using System.Diagnostics.CodeAnalysis;
using Core.JsonCore.Converters;
using Newtonsoft.Json;

namespace Core.Items;

/// <summary>An item that is had once or never.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class PermanentPack(ItemReference reference, PermanentStatus status = PermanentPack.Neither) : Pack(reference)
{
    /// <summary>
    /// Serves both as the default of a new pack and as the mark of an empty one.
    /// </summary>
    private const PermanentStatus Neither = PermanentStatus.Unacquired | PermanentStatus.Unobtained;

    [JsonProperty("Status")]
    private readonly PermanentStatus _status = status;

    [JsonConstructor]
    private PermanentPack()
        : this(ItemReference.None)
    {
    }

    public PermanentStatus Status => _status;

    public override bool Empty => Status == Neither;

    public override bool Merge(IPack? other, [NotNullWhen(true)] out IPack? result)
    {
        // Acquired | Unobtained with Unacquired | Obtained gives Acquired | Obtained; null,
        // another kind or another item gives no result.
        result = other is PermanentPack same && same.Reference.Equals(Reference)
            ? new PermanentPack(Reference, Status.Merge(same.Status))
            : null;
        return result is not null;
    }
}
