using Core.Common;

namespace Core.Items.Unverified;

/// <summary>Remembers the sum of each item's bonuses until one of them ends.</summary>
internal sealed class BonusSums(BonusSums.Summing sum)
{
    private readonly Dictionary<ItemReference, (int Amount, long Expire)> _sums = [];

    /// <summary>Adds up what counts now, and says for how long that is right; -1 for ever.</summary>
    public delegate int Summing(ItemReference reference, out long expire);

    /// <summary>
    /// The known sum, also when it is just over: whoever rebuilds it has to tell everyone else.
    /// </summary>
    public int Get(ItemReference reference) =>
        _sums.TryGetValue(reference, out var known) ? known.Amount : Rebuild(reference);

    public int Rebuild(ItemReference reference)
    {
        var amount = sum(reference, out var expire);
        _sums[reference] = (amount, expire);
        return amount;
    }

    /// <summary>Lists the items of which a bonus has ended since their sum was built.</summary>
    public void FindOver(List<ItemReference> found)
    {
        foreach (var (reference, known) in _sums)
        {
            if (IsOver(known.Expire))
            {
                found.Add(reference);
            }
        }
    }

    private static bool IsOver(long expire) => expire >= 0 && TimeMachine.NowUnixSeconds() > expire;
}
