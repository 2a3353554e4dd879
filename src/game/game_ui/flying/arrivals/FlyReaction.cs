/*
 * Reacts to given packs whose item is in ItemReferences; an empty list lets none through.
 */
using Core.Items;

namespace Game.FlyItems;

/// <summary>Reacts to certain items.</summary>
public sealed class FlyReaction : FlyReactionBase
{
    public IReadOnlyList<ItemReference> ItemReferences { get; init; } = [];

    protected override bool CanReact(IPack pack) => IsGiven(pack) && ItemReferences.Contains(pack.Reference);
}
