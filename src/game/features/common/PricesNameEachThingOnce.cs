/*
 * Reads the prices of three kinds of content through one local function, which is handed the way
 * to get the packs out of each kind.
 */
using Core.Items;
using Engine.Assets;
using Game.Crafting.Configs;
using Game.Expedition.Features.Interaction;
using Game.Merge.Configs;

namespace Game.Expedition.Features;

/// <summary>Finds prices that name a thing twice: whoever gives it once has given it, or never has enough.</summary>
public sealed class PricesNameEachThingOnce : IContentRule
{
    public void Check(ContentCheck content)
    {
        Check<InteractionCost>(cost => cost.Packs);
        Check<CraftRecipe>(recipe => recipe.Cost);
        Check<MergeFactoryRecipe>(recipe => recipe.Ingredients);

        void Check<T>(Func<T, IEnumerable<IPack>> priceOf)
        {
            foreach (var (giver, place) in content.Find<T>())
            {
                // Packs are counted by reference, whatever their amounts: 5 and 3 of one item make
                // a count of 2 and one failure, and a third pack adds no other.
                foreach (var item in priceOf(giver).CountBy(pack => pack.Reference).Where(item => item.Value > 1).Select(item => item.Key))
                {
                    content.Fail(place, $"it costs {item.AssetName} twice: write one pack with all of them");
                }
            }
        }
    }
}
