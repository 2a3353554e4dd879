using Core.Items;

namespace Game.Expedition;

/// <summary>Owns the items whose amounts stay in their location, wherever the player is.</summary>
public sealed class ExpeditionItemProvider(IExpeditionModel model) : AbstractItemProvider
{
    public override ItemProfile Profile => model.Record.Items;

    public override IEnumerable<ItemReference> Items => model.Config.Items;
}

/// <summary>The same for a location's chests.</summary>
public sealed class RewardChestItemProvider(IExpeditionModel model) : AbstractItemProvider
{
    public override ItemProfile Profile => model.Record.Items;

    public override IEnumerable<ItemReference> Items => model.Config.RewardChestItems;
}
