/*
 * Check reports two kinds of fault through ContentCheck.Fail: loot containers that list no items,
 * and tables whose weights leave nothing to draw by. CheckWeights does the second for several
 * table types, each handing it a function that turns its entries into floats.
 */
using Engine.Assets;
using Game.Items;

namespace Game.Merge.Configs;

/// <summary>Finds loot tables that can't give anything, or not by chance.</summary>
public sealed class SomethingComesOut : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (table, place) in content.Find<ILootContainer>())
        {
            if (!table.GetAllItems().Any())
            {
                content.Fail(place, "gives nothing");
            }
        }

        // OfType drops entries that carry no weight, so a table with only such entries gives an
        // empty list, which passes.
        CheckWeights<WeightedLootItems>(content, table => table.Items.OfType<IWeighted>().Select(item => item.Weight));
        CheckWeights<WeightedLootGroups>(content, table => table.Groups.OfType<IWeighted>().Select(group => group.Weight));
        CheckWeights<LootboxSettings>(content, lootbox => lootbox.Items.Select(item => (float)item.Weight));
    }

    private static void CheckWeights<T>(ContentCheck content, Func<T, IEnumerable<float>> weightsOf)
    {
        foreach (var (table, place) in content.Find<T>())
        {
            var weights = weightsOf(table).ToList();
            // Weights 0 and 0 fail by their sum; 3 and -1 fail by the negative one, though they
            // add up to 2.
            if (weights.Exists(weight => weight < 0) || (weights.Count > 0 && weights.Sum() <= 0))
            {
                content.Fail(place, "has no weight above 0, or one below it");
            }
        }
    }
}
