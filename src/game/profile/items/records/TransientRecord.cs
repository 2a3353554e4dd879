/*
 * Keeps the saved amount of one transient item, and with it a pack that ToPack makes on demand and
 * Apply drops.
 */
using Newtonsoft.Json;

namespace Core.Items;

public sealed class TransientRecord(ItemReference reference) : ItemRecord(reference)
{
    [JsonProperty("Amount")]
    private int _amount;

    private TransientPack? _pack;

    [JsonConstructor]
    private TransientRecord()
        : this(ItemReference.None)
    {
    }

    public override bool Empty => _amount == 0;

    /// <summary>
    /// With 5 in stock, a pack of 3 can be taken away, one of 8 can't. Apply does not repeat this
    /// check.
    /// </summary>
    public override bool Check(IPack pack, bool negate) =>
        pack is TransientPack same && same.Reference.Equals(Reference)
        && CanChange(_amount, same.Amount, negate);

    public override bool Apply(IPack pack)
    {
        if (pack is not TransientPack same || !same.Reference.Equals(Reference))
        {
            return false;
        }

        if (Set(ref _amount, _amount + same.Amount))
        {
            // Otherwise ToPack would go on giving the old amount.
            _pack = null;
        }

        return true;
    }

    // Asked every frame, so the pack is made only when the amount has changed.
    public override IPack ToPack() => _pack ??= new TransientPack(Reference, _amount);
}
