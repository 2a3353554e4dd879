using Core.Items;
using Game.Expedition;
using Game.FlyItems;
using Game.Merge;

namespace Game.Rewards;

/// <summary>Reacts to the chests of the place.</summary>
public sealed class RewardChestFlyReaction : FlyReactionBase
{
    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    protected override bool CanReact(IPack pack) => IsGiven(pack) && Context.Model!.Config.IsRewardChest(pack.Reference);
}

/// <summary>Makes its object the target for the chests of the place.</summary>
public sealed class RewardChestsAnchor : ItemsAnchor
{
    [Inject(Optional = true)]
    private IExpeditionContext? Context { get; set; }

    protected override IEnumerable<ItemReference> GetItems() => Context?.Model?.Config.RewardChestItems ?? [];
}
