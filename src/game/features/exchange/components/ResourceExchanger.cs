using Core.Items;
using Engine.Assets;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction.Components;

/// <summary>Trades one thing for others, as often as the player can pay.</summary>
public sealed class ResourceExchanger : IComponent, ILootItemsProvider
{
    [field: Needed]
    public ConsumablePack Cost { get; init; } = null!;

    /// <summary>The first one is shown.</summary>
    [field: Needed]
    public IReadOnlyList<ConsumablePack> Result { get; init; } = [];

    public IEnumerable<ItemReference> GetAllItems() => Result.Select(pack => pack.Reference);
}
