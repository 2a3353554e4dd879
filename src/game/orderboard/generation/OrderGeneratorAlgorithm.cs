using Core.Common.Collections;
using Core.Items;
using Game.OrderBoard.Configs;

namespace Game.OrderBoard.Controller;

/// <summary>Looks for different things that are worth as much together as an order is to be.</summary>
public sealed class OrderGeneratorAlgorithm(
    IEnumerable<ItemMetaEnergyCostConfig> candidates, int numOfRequiredItems, RangeInt targetCostsRange)
{
    private const int None = -1;

    private readonly List<ItemMetaEnergyCostConfig> _itemsByCost = [.. candidates.Where(item => item.Cost < targetCostsRange.To)];

    /// <summary>What to order, or nothing if the search came upon no fitting set.</summary>
    public IReadOnlyList<ItemReference> Generate() => [.. (FindCostStep([], targetCostsRange.To, 0) ?? []).Select(cost => cost.Item)];

    /// <summary>
    /// Which number to try next: from the highest one so far, half of the way up to the end. So a search begins anywhere
    /// and then climbs, and dearer things are ordered more often than chance would have it.
    /// </summary>
    /// <param name="checkedIndexes">Those that were tried, the lowest first.</param>
    /// <param name="max">How many there are.</param>
    public static int GetNextIndexDichotomy(IReadOnlyList<int> checkedIndexes, int max)
    {
        if (checkedIndexes.Count == 0)
        {
            return Rng.Range(0, max - 1);
        }

        if (checkedIndexes.Count == max)
        {
            return None;
        }

        var sum = checkedIndexes[^1] + max;
        return sum < 2 ? None : sum / 2;
    }

    /// <summary>Adds one more thing to a set, and others after it, until it is whole.</summary>
    private List<ItemMetaEnergyCostConfig>? FindCostStep(List<ItemMetaEnergyCostConfig> previousSet, float maxCost, float currentSum)
    {
        var pool = _itemsByCost.FindAll(item => item.Cost <= maxCost && !previousSet.Contains(item));
        var tried = new List<int>();
        while (tried.Count < pool.Count)
        {
            var index = GetNextIndexDichotomy(tried, pool.Count);
            if (index < 0)
            {
                return null;
            }

            tried.Add(index);
            var item = pool[index];
            List<ItemMetaEnergyCostConfig> set = [.. previousSet, item];
            var sum = currentSum + item.Cost;
            var found = set.Count < numOfRequiredItems ? FindCostStep(set, maxCost - item.Cost, sum)
                : targetCostsRange.Contains(sum) ? set
                : null;
            if (found is not null)
            {
                return found;
            }
        }

        return null;
    }
}
