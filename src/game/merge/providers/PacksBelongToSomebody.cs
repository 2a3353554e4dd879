/*
 * Checks the game's content for items that some loot or pack refers to but no config owns. It
 * first gathers the owned items of all the listed config types into one set, then the local Check
 * goes through each type of giver and reports every reference missing from that set, at the place
 * where it was found.
 */
using Core.Items;
using Engine.Assets;
using Game.Boosters;
using Game.Expedition;
using Game.Items;
using Game.Merge.Configs;

namespace Game.Merge;

/// <summary>What nobody owns can be neither given nor taken, nor can anything that is to change hands together with it.</summary>
public sealed class PacksBelongToSomebody : IContentRule
{
    public void Check(ContentCheck content)
    {
        // A new type of config that owns items has to be joined in here, or whatever gives those
        // items will fail the check.
        var owned = content.Find<AbstractItemConfig>().SelectMany(found => found.Value.Items)
            .Concat(content.Find<ExpeditionConfig>().SelectMany(found => found.Value.Items.Concat(found.Value.RewardChestItems)))
            .Concat(content.Find<MergeBoardConfig>().SelectMany(found => found.Value.OwnItems))
            .Concat(content.Find<LootboxSettings>().Select(found => found.Value.ItemReference))
            .Concat(content.Find<BoosterConfig>().Select(found => found.Value.Item))
            .ToHashSet();
        Check<Loot>(loot => loot.Reference);
        Check<ILootItem>(item => item.ItemReference);
        Check<IPack>(pack => pack.Reference);

        void Check<T>(Func<T, ItemReference?> itemOf)
        {
            foreach (var (giver, place) in content.Find<T>())
            {
                // Null references and those without a valid key are passed over, not reported.
                if (itemOf(giver) is { IsKeyValid: true } item && !owned.Contains(item))
                {
                    content.Fail(place, $"{item.AssetName} belongs to nobody: no board, no location and no list of items has it");
                }
            }
        }
    }
}
