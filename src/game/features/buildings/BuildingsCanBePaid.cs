/*
 * Checks what upgradable buildings cost against the prices in the expedition configs. The priced
 * items are gathered in one set first, and then each building's cost is tested for its number of
 * packs and for a price on its consumable ones.
 */
using Core.Items;
using Engine.Assets;
using Game.Expedition;
using Game.Expedition.Blueprints;
using Game.Expedition.Features.Interaction;
using Game.Meta.Buildings;

namespace Game.Buildings;

/// <summary>The window of a building offers to buy what it costs, so that all of it needs a price; it has three places.</summary>
public sealed class BuildingsCanBePaid : IContentRule
{
    public void Check(ContentCheck content)
    {
        // The locations are merged, so a price in any one of them is enough.
        var priced = content.Find<ExpeditionConfig>().SelectMany(found => found.Value.ItemsCosts).Select(cost => cost.Item).ToHashSet();
        foreach (var blueprint in content.Find<EntityConfig>().Select(found => found.Value).Distinct())
        {
            if (!blueprint.HasComponent<IsBuilding>() || !blueprint.HasComponent<Upgradable>()
                || !blueprint.TryGetComponent<InteractionCost>(out var cost))
            {
                continue;
            }

            // Packs are counted, not different items, and packs of other kinds than ConsumablePack
            // count too, though the loop below asks no price for them.
            if (cost.Packs.Count > UI.UpgradeBuildingWindowModel.MAX_ITEMS)
            {
                content.Fail(blueprint.ToString(), $"A building costs {UI.UpgradeBuildingWindowModel.MAX_ITEMS} kinds of things at most");
            }

            foreach (var pack in cost.Packs.OfType<ConsumablePack>().Where(pack => !priced.Contains(pack.Reference)))
            {
                content.Fail(blueprint.ToString(), $"No location has a price for {pack.Reference.AssetName}, which the building costs");
            }
        }
    }
}
