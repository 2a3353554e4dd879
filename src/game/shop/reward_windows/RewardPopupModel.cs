using Core.Items;

namespace Game.Rewards;

/// <param name="rewards">What the player gets.</param>
/// <param name="rewardHeaderKey">What for; none keeps what the view says by itself.</param>
/// <param name="templateKey">The address of the view.</param>
public sealed class RewardPopupModel(IReadOnlyList<ConsumablePack> rewards, string? rewardHeaderKey, string templateKey)
    : RewardPopupModelBase(rewards, templateKey)
{
    public string? RewardHeaderKey { get; } = rewardHeaderKey;
}
