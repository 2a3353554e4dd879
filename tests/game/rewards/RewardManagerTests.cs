/*
 * Drives the reward manager through earning, applying, restarting and failing, and reads the
 * outcome from the player's item amounts and from the rewards still owed in the profile. The
 * fixture is itself the provider of the Stranger item: a test registers it, then refuses packs
 * through _isFull or makes one throw with the amount 13. The nested queue only records what it is
 * handed, so a test has to run a queued action itself. Start comes first in each test, since the
 * container and profile belong to the started game. Coin stands at 50 then, which is the base of
 * the sums below.
 */
using Core.ActionQueue;
using Core.Events;
using Core.GameState;
using Core.Items;
using Core.UI;
using Engine.Injection;
using RewardManager;

/// <summary>What the player has earned arrives exactly once, whatever happens in between.</summary>
public sealed class RewardManagerTests : PlayFixture, IItemProvider
{
    /// <summary>
    /// Holds the amount of each Stranger pack that went through, and in the restart test the word
    /// from the action's completion callback.
    /// </summary>
    private readonly List<string> _applied = [];
    private readonly Queue _queue = new();
    private bool _isFull;

    IEnumerable<ItemReference> IItemProvider.Items => [Stranger];

    private Core.RewardManager.RewardManager Rewards => Container.Get<Core.RewardManager.RewardManager>();

    private IReadOnlyList<RewardItem> Owed => Profile.Get<RewardsProfile>().Rewards;

    [Fact]
    public void Rewards_are_given_when_they_are_applied_and_only_once()
    {
        Start();
        Rewards.Add(Reward(Coin, 5));
        Rewards.Add(Reward(Hat, 1));
        Assert.Equal((50, 2), (Amount(Coin), Owed.Count));

        // The second call must find nothing owed. Paying the coins again would give 60 instead of
        // 55.
        Rewards.Apply();
        Rewards.Apply();

        Assert.Equal((55, 1, 0), (Amount(Coin), Amount(Hat), Owed.Count));
    }

    [Fact]
    public void A_reward_whose_window_the_game_did_not_outlive_comes_with_the_next_start()
    {
        Start();
        Rewards.Add(Reward(Coin, 5));
        Rewards.Add(Reward(Coin, 2));
        // Nothing has been applied yet, so both rewards have to come back from the profile after
        // the restart.
        Quit();
        Start();

        // Called by hand because the queue here ignores Install and so never asks its producers.
        Rewards.Produce(null, typeof(InitState));

        // Both coin rewards come back as one action with one pack, 5 + 2 = 7, which lifts the
        // amount from 50 to 57.
        var (priority, action) = Assert.Single(_queue.Actions);
        Assert.Equal(("RestoreRewards", 7), (priority, Assert.IsType<ConsumablePack>(action.Packs.Single()).Amount));
        Container.Inject(action);
        action.Execute(() => { }, () => _applied.Add("complete"));
        Assert.Equal((57, 0, 1), (Amount(Coin), Owed.Count, _applied.Count));
    }

    [Fact]
    public void Nothing_owed_gives_the_queue_nothing_to_do()
    {
        Start();
        Rewards.Produce(null, typeof(InitState));
        Assert.Empty(_queue.Actions);
    }

    [Fact]
    public void Refused_and_failing_rewards_wait_for_the_next_time_and_hold_up_no_other()
    {
        ExpectError("Bad luck");
        ExpectError("refused a pack");
        Start();
        Items.Register(this);
        _isFull = true;
        Rewards.Add([Reward(Stranger, 1), Reward(Stranger, 13), Reward(Coin, 5)]);

        // While _isFull is set, both Stranger rewards are refused and stay owed, yet the coins
        // behind them arrive. In the second round the 1 goes through, and the 13 throws and goes
        // on waiting.
        Rewards.Apply();
        Assert.Equal((55, 2), (Amount(Coin), Owed.Count));

        _isFull = false;
        Rewards.Apply();
        Assert.Equal(["1"], _applied);
        Assert.Equal(13, Assert.IsType<ConsumablePack>(Assert.Single(Owed).Packs.Single()).Amount);
    }

    [Fact]
    public void What_finds_no_room_keeps_nothing_back_that_was_earned_with_it()
    {
        Start();
        Items.Register(this);
        _isFull = true;
        // One reward with three packs, the middle one refused at first. The coins fall to 30 and
        // the hat arrives at once; the next call may add only the missing pack, since repeating
        // the whole would leave 10 coins and two hats.
        Rewards.Add(new RewardItem("", [new ConsumablePack(Coin, -20), new ConsumablePack(Stranger, 1), new ConsumablePack(Hat, 1)], "test", campaign: ""));

        Rewards.Apply();
        Assert.Equal((30, 1, 0), (Amount(Coin), Amount(Hat), _applied.Count));

        _isFull = false;
        Rewards.Apply();
        Assert.Equal((30, 1, 1, 0), (Amount(Coin), Amount(Hat), _applied.Count, Owed.Count));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_window_shows_is_not_given_with_others_before_it_closes_or_is_broken_off(bool closes)
    {
        Start();
        var window = new UIModel("");
        // Only the free 2 arrive while the window holds the 5, hence 52 first and 57 after the
        // window has ended either way.
        Rewards.Add([Reward(Coin, 5).HeldFor(window), Reward(Coin, 2)]);
        Rewards.Apply();
        Assert.Equal(52, Amount(Coin));

        if (closes)
        {
            window.HideInitiationSource.TrySetResult();
        }
        else
        {
            window.Destroy();
        }

        Rewards.Apply();
        Assert.Equal(57, Amount(Coin));
    }

    [Fact]
    public void Applying_from_within_a_transaction_gives_nothing_twice()
    {
        Start();
        // Injecting the listener is what hooks up its handler, which calls Apply again on each
        // completed transaction while the outer Apply is still at work.
        Container.Inject(new AppliesAgain(Rewards));
        Rewards.Add([Reward(Coin, 5), Reward(Coin, 2)]);

        Rewards.Apply();

        Assert.Equal((57, 0), (Amount(Coin), Owed.Count));
    }

    protected override void Install(Container container)
    {
        container.AddInstance(_queue);
        container.Add<Core.RewardManager.RewardManager>().Eager();
    }

    T IItemProvider.Get<T>(ItemReference reference) => (T)Pack.Nothing(typeof(T), reference);

    IPack IItemProvider.Get(Type kind, ItemReference reference) => Pack.Nothing(kind, reference);

    bool IItemProvider.Check(IPack pack, bool negate) => !_isFull;

    bool IItemProvider.Apply(IPack pack)
    {
        var amount = ((ConsumablePack)pack).Amount;
        // Throws before the amount is recorded, so _applied lists only packs that got through.
        if (amount == 13)
        {
            throw new InvalidOperationException("Bad luck");
        }

        _applied.Add($"{amount}");
        return true;
    }

    private static RewardItem Reward(ItemReference item, int amount) => new(new Transaction(new ConsumablePack(item, amount), "test"));

    private sealed class AppliesAgain(Core.RewardManager.RewardManager rewards)
    {
        [EventHandler(TransactionEvent.COMPLETE)]
        private void Apply() => rewards.Apply();
    }

    private sealed class Queue : IActionQueue
    {
        public List<(string Priority, RestoreRewardsQueueAction Action)> Actions { get; } = [];

        public void Install(IQueueActionProducer producer)
        {
        }

        public void Uninstall(IQueueActionProducer producer)
        {
        }

        /// <summary>
        /// The cast fails the test if anything but a restore action is queued.
        /// </summary>
        public void Enqueue(string priority, QueueAction action) => Actions.Add((priority, (RestoreRewardsQueueAction)action));

        public void Execute(string priority, QueueAction action, bool immediately) => Enqueue(priority, action);
    }
}
