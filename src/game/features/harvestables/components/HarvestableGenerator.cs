/*
 * Describes what a harvest yields, what it costs and how long the thing then grows;
 * HarvestableManager caches it by entity id.
 */
using Core.Items;
using Engine.Assets;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Components;

/// <summary>Grows again after each harvest.</summary>
public sealed class HarvestableGenerator : IComponent, ILootItemsProvider, ISelfValidate
{
    [Needed]
    private readonly ConsumablePack _cost = null!;

    /// <summary>Seconds until it is ripe again.</summary>
    public long GenerationTime { get; init; }

    [field: Needed]
    public IReadOnlyList<ConsumablePack> Items { get; init; } = [];

    /// <summary>The price of one harvest.</summary>
    public ConsumablePack Cost => _cost;

    /// <summary>
    /// Lists the rewards, not the price.
    /// </summary>
    public IEnumerable<ItemReference> GetAllItems() => Items.Select(pack => pack.Reference);

    public void Validate()
    {
        // With 0 a harvested thing would be ripe again in the same second, and with less its time
        // would already be past.
        if (GenerationTime <= 0)
        {
            throw new InvalidOperationException("GenerationTime must be above 0");
        }
    }
}
