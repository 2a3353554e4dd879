/*
 * Holds the config of a production building: the price of a round, its products and its duration.
 * ProductionBuildingManager reads it to run the rounds.
 */
using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Game.Expedition.Features.Interaction;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>Makes something for a price, which takes its time.</summary>
public sealed class ProductionBuilding : IComponent, ILootItemsProvider
{
    [field: Needed]
    public IReadOnlyList<IPack> Cost { get; init; } = [];

    [field: Needed]
    public ConsumablePack MainProduct { get; init; } = null!;

    public IReadOnlyList<IPack> ExtraProducts { get; init; } = [];

    /// <summary>In seconds.</summary>
    [field: RangeLimit(0)]
    public long Duration { get; init; }

    /// <summary>
    /// Lists the main product first and then the extras, without the cost. OfType also drops null
    /// packs, so a missing main product is left out.
    /// </summary>
    public IEnumerable<ItemReference> GetAllItems() =>
        ExtraProducts.Prepend(MainProduct).OfType<IPack>().Select(pack => pack.Reference);
}
