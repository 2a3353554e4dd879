using Core.ActionQueue;
using Core.Items;

namespace RewardManager;

/// <summary>Hands out what was earned before the game ended.</summary>
/// <param name="packs">All of it, packs of one kind together.</param>
public sealed class RestoreRewardsQueueAction(IReadOnlyList<IPack> packs) : QueueAction
{
    public IReadOnlyList<IPack> Packs { get; } = packs;

    [Inject]
    private Core.RewardManager.RewardManager Rewards { get; set; } = null!;

    public override void Execute(Action terminate, Action complete)
    {
        base.Execute(terminate, complete);
        Rewards.Apply();
        Complete();
    }
}

[ActionPriority]
public static class RestoreRewardsQueueActionPriorities
{
    public const string RestoreRewards = "RestoreRewards";
}
