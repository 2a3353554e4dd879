using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace RewardManager;

/// <summary>What the player is owed, the oldest first.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class RewardsProfile : ProfileRecord
{
    [JsonProperty("Rewards")]
    private readonly List<RewardItem> _rewards = [];

    public IReadOnlyList<RewardItem> Rewards => _rewards;

    public void Add(RewardItem reward) => Add([reward]);

    public void Add(IEnumerable<RewardItem> rewards)
    {
        _rewards.AddRange(rewards);
        SetDirty();
    }

    /// <summary>Takes a reward out; false when it has left already.</summary>
    public bool Remove(RewardItem reward)
    {
        SetDirty();
        return _rewards.Remove(reward);
    }
}
