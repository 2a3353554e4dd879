using Core.Items;

namespace Game.Expedition;

/// <summary>Owns some items whose amounts stay in their location, wherever the player is.</summary>
public sealed class ExpeditionItemProvider(ExpeditionRecord record, IReadOnlyList<ItemReference> items) : AbstractItemProvider
{
    public override ItemProfile Profile => record.Items;

    public override IEnumerable<ItemReference> Items => items;
}
