using Core.Common.Collections;
using Core.Items;
using Engine.Assets;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Components;

/// <summary>Fills up by itself with one kind of item.</summary>
public sealed class ResourceGenerator : IComponent, ILootItemsProvider, ISelfValidate
{
    /// <summary>How often it fills in its life; 0 for ever.</summary>
    public int Charges { get; init; }

    /// <summary>How much it holds; 0 for any amount.</summary>
    public int Capacity { get; init; }

    /// <summary>Seconds from one filling to the next.</summary>
    public long GenerationTime { get; init; }

    [field: RangeLimit(1)]
    public int IncrementAmount { get; init; }

    [field: Needed]
    public ItemReference? Item { get; init; }

    public IEnumerable<ItemReference> GetAllItems() => Item is null ? [] : [Item];

    public void Validate()
    {
        if (GenerationTime <= 0)
        {
            throw new InvalidOperationException("GenerationTime must be above 0");
        }
    }
}
