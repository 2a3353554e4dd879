/*
 * Scales, splits and groups packs without changing the given ones. Negate rests on Multiply, whose
 * switch must know each kind of pack. The versions for sequences are lazy and work anew whenever
 * they are walked through, while Split and Group return finished lists.
 */
namespace Core.Items;

/// <summary>Arithmetic with packs. What a player has once or never can't be counted and stays as it is.</summary>
public static class PackExtensions
{
    public static IPack Negate(this IPack pack) => pack.Multiply(-1);

    public static IEnumerable<IPack> Negate(this IEnumerable<IPack> packs) => packs.Select(Negate);

    /// <summary>
    /// With -1, an amount of 3 becomes -3, but a permanent pack keeps its status, so negating it
    /// takes nothing away.
    /// </summary>
    public static IPack Multiply(this IPack pack, int multiplier) => pack switch
    {
        ConsumablePack consumable => new ConsumablePack(pack.Reference, consumable.Amount * multiplier),
        TransientPack transient => new TransientPack(pack.Reference, transient.Amount * multiplier),
        UnlimitedPack unlimited => new UnlimitedPack(pack.Reference, unlimited.Period * multiplier),
        PermanentPack permanent => new PermanentPack(pack.Reference, permanent.Status),
        _ => throw new ArgumentOutOfRangeException(nameof(pack)),
    };

    public static IEnumerable<IPack> Multiply(this IEnumerable<IPack> packs, int multiplier) =>
        packs.Select(pack => pack.Multiply(multiplier));

    /// <summary>Makes single pieces of countable amounts. Amounts to spend disappear.</summary>
    public static List<IPack> Split(this IEnumerable<IPack> packs)
    {
        var pieces = new List<IPack>();
        foreach (var pack in packs)
        {
            switch (pack)
            {
                case ConsumablePack { Amount: var amount }:
                    // An amount of 3 gives three packs of 1. Enumerable.Range throws for a
                    // negative count, so -2 is raised to 0 and gives none.
                    pieces.AddRange(Enumerable.Range(0, Math.Max(0, amount)).Select(_ => new ConsumablePack(pack.Reference, 1)));
                    break;
                case TransientPack { Amount: var amount }:
                    pieces.AddRange(Enumerable.Range(0, Math.Max(0, amount)).Select(_ => new TransientPack(pack.Reference, 1)));
                    break;
                default:
                    // Unlimited and permanent packs go in whole, as the same objects.
                    pieces.Add(pack);
                    break;
            }
        }

        return pieces;
    }

    /// <summary>
    /// One pack for each kind and item: consumables, transients, unlimited ones, then all permanent ones.
    /// </summary>
    public static List<IPack> Group(this IEnumerable<IPack> packs)
    {
        // Read once, because the four passes below would otherwise run a lazy source four times.
        var all = packs.ToList();
        // Within a kind, items keep the order in which they first appear. Amounts of 3 and -3
        // leave one pack of 0, and Sum throws OverflowException when a total doesn't fit.
        return
        [
            .. all.OfType<ConsumablePack>().GroupBy(pack => pack.Reference)
                .Select(same => new ConsumablePack(same.Key, same.Sum(pack => pack.Amount))),
            .. all.OfType<TransientPack>().GroupBy(pack => pack.Reference)
                .Select(same => new TransientPack(same.Key, same.Sum(pack => pack.Amount))),
            .. all.OfType<UnlimitedPack>().GroupBy(pack => pack.Reference)
                .Select(same => new UnlimitedPack(same.Key, same.Sum(pack => pack.Period))),
            .. all.OfType<PermanentPack>(),
        ];
    }
}
