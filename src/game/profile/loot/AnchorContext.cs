using System.Diagnostics.CodeAnalysis;
using Core.Items;

namespace Game.Items;

/// <summary>Says at which anchor on the screen each item of a transaction starts its flight.</summary>
public sealed class AnchorContext : TransactionContext
{
    private readonly Dictionary<object, string> _anchors = [];

    public AnchorContext AddAnchor(object key, string anchorID)
    {
        _anchors[key] = anchorID;
        return this;
    }

    public AnchorContext AddItems(IEnumerable<ItemReference> items, string anchorID)
    {
        foreach (var item in items)
        {
            AddAnchor(item, anchorID);
        }

        return this;
    }

    /// <summary>Lets what is given start where a view of its pack stands.</summary>
    public AnchorContext AddPacks(IEnumerable<IPack?> packs)
    {
        foreach (var pack in packs)
        {
            if (pack is ConsumablePack { Amount: > 0 } or TransientPack { Amount: > 0 })
            {
                AddAnchor(pack.Reference, $"pack_{pack.Reference.Guid}");
            }
        }

        return this;
    }

    public bool TryGetAnchor(object key, [NotNullWhen(true)] out string? anchorID) =>
        _anchors.TryGetValue(key, out anchorID);
}

/// <summary>For items that come from no particular place on the screen.</summary>
public sealed class BasicTransactionContext : TransactionContext;
