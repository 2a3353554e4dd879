using Core.Items;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Components;

/// <summary>Grows again after each harvest.</summary>
public sealed class HarvestableGenerator : IComponent, ILootItemsProvider, ISelfValidate
{
    /// <summary>Seconds until it is ripe again.</summary>
    public long GenerationTime { get; init; }

    public IReadOnlyList<ConsumablePack> Items { get; init; } = [];

    /// <summary>The price of one harvest.</summary>
    public ConsumablePack? Cost { get; init; }

    public IEnumerable<ItemReference> GetAllItems() => Items.Select(pack => pack.Reference);

    public void Validate()
    {
        if (GenerationTime <= 0)
        {
            throw new InvalidOperationException("GenerationTime must be above 0");
        }
    }
}
