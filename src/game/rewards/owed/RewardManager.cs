using Core.ActionQueue;
using Core.Items;
using Core.PlayerProfile;
using RewardManager;

namespace Core.RewardManager;

/// <summary>
/// Keeps what the player has earned until they have seen it. Add a reward when it is earned, apply when its window has
/// closed: if the game ends in between, the next start hands it out.
/// </summary>
public sealed class RewardManager : IQueueActionProducer
{
    private readonly List<RewardItem> _rewards = [];
    private bool _initialized;

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private IActionQueue ActionQueue { get; set; } = null!;

    private RewardsProfile Profile => ProfileManager.Get<RewardsProfile>();

    /// <summary>What the player has earned and not received yet.</summary>
    public IReadOnlyList<RewardItem> Owed => Profile.Rewards;

    public void Add(RewardItem reward) => Add([reward]);

    public void Add(IEnumerable<RewardItem> rewards)
    {
        if (_initialized)
        {
            Profile.Add(rewards);
        }
        else
        {
            _rewards.AddRange(rewards);
        }
    }

    /// <summary>
    /// Hands out everything that is owed and not held. What the player can't take now stays for the next time. Where it has a
    /// price, as a new level has, only that waits which finds no room.
    /// </summary>
    public void Apply()
    {
        if (!_initialized)
        {
            return;
        }

        foreach (var reward in Profile.Rewards.Where(reward => !reward.IsHeld).ToArray())
        {
            // It leaves first: whoever hears of the transaction may call this method again.
            if (Profile.Remove(reward) && !TryApply(reward))
            {
                Profile.Add(reward.HasPrice ? reward.Split().Where(part => !TryApply(part)) : [reward]);
            }
        }
    }

    /// <summary>How much of an item the player gives for what is owed to them.</summary>
    public int GetPrice(ItemReference item) => Owed
        .SelectMany(reward => reward.Packs).OfType<ConsumablePack>()
        .Where(pack => pack.Reference.Equals(item) && pack.Amount < 0).Sum(pack => -pack.Amount);

    public Flow Produce(Type? previous, Type current)
    {
        if (_initialized && Profile.Rewards.Count > 0)
        {
            var packs = Profile.Rewards.SelectMany(reward => reward.Packs).Group();
            ActionQueue.Enqueue(RestoreRewardsQueueActionPriorities.RestoreRewards, new RestoreRewardsQueueAction(packs));
        }

        return Flow.Completed;
    }

    [Inject]
    private void Install() => ActionQueue.Install(this);

    [EventHandler(ProfileEventSignal.LOADED)]
    private void Initialize()
    {
        _initialized = true;
        if (_rewards.Count > 0)
        {
            Profile.Add(_rewards);
            _rewards.Clear();
        }
    }

    private bool TryApply(RewardItem reward)
    {
        try
        {
            if (ItemManager.Apply(reward.ToTransaction()))
            {
                return true;
            }

            Log.Warning($"[RewardManager] The reward from '{reward.Source}' can't be given now and is kept");
        }
        catch (Exception error)
        {
            Log.Exception(error, $"[RewardManager] The reward from '{reward.Source}' failed and is kept: {error.Message}");
        }

        return false;
    }
}
