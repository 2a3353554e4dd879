/*
 * Checks that transactions are applied whole or not at all, and what is announced on the way. The
 * player starts with 50 coins and no hat. Items checks the packs of a transaction, applies them
 * one by one through their providers and takes them back if one is refused. Listener records the
 * events in their order, and Shelf is a provider that can pass the check and still refuse.
 */
using Core.Events;
using Core.Items;
using Engine.Flows;

public sealed class TransactionTests : PlayFixture
{
    private readonly Listener _listener = new();

    public TransactionTests()
    {
        Start();
        Container.Inject(_listener);
    }

    [Theory]
    [InlineData(-50, true, 0)]
    [InlineData(-51, false, 50)]
    public void Nobody_spends_more_than_they_have(int amount, bool applied, int left)
    {
        Assert.Equal(applied, Give(Coin, amount));
        Assert.Equal(left, Amount(Coin));
    }

    [Fact]
    public void A_balance_below_zero_recovers()
    {
        // Goes past the check straight to the profile, which leaves 50 - 60 = -10. From there a
        // gain is accepted although the balance stays below zero, and a further expense is not.
        Profile.Get<ItemProfile>().Get(typeof(ConsumablePack), Coin)!.Apply(new ConsumablePack(Coin, -60));

        Assert.False(Give(Coin, -1));
        Assert.True(Give(Coin, 5));
        Assert.Equal(-5, Amount(Coin));
    }

    [Fact]
    public void What_somebody_spends_who_hears_of_the_first_pack_can_t_be_spent_again_by_the_next()
    {
        var spender = new Spender(() => Give(Coin, -50));
        Container.Inject(spender);

        // The check passes with 50 coins. The hat is applied first, its event makes the spender
        // take the coins, and the second pack finds none, so the hat has to go back.
        Assert.False(Items.Apply(new Transaction([new ConsumablePack(Hat, 1), new ConsumablePack(Coin, -50)], "x")));

        Assert.Equal((0, 0), (Amount(Hat), Amount(Coin)));
        Assert.Contains("refused a pack", Assert.Single(Errors));
    }

    [Fact]
    public void A_transaction_is_announced_item_by_item_and_then_as_a_whole()
    {
        Items.Apply(new Transaction([new ConsumablePack(Coin, 5), new ConsumablePack(Hat, 1), new ConsumablePack(Coin, -3)], "x"));
        Items.Apply(new Transaction(new ConsumablePack(Coin), "empty"));

        // The two coin packs are joined into 5 - 3 = 2 and announced at the place of the first.
        // The transaction with the empty pack isn't announced.
        Assert.Equal(["50 -> 52", "0 -> 1", "x"], _listener.Heard);
    }

    [Fact]
    public void What_can_not_be_paid_takes_the_rest_of_its_transaction_with_it()
    {
        Assert.False(Items.Apply(new Transaction(
            [new PermanentPack(Hat, PermanentStatus.Acquired | PermanentStatus.Obtained), new ConsumablePack(Coin, -51)], "x")));
        // No provider has Stranger, so the coin that could have been given is held back too.
        Assert.False(Items.Apply(new Transaction([new ConsumablePack(Coin, 1), new ConsumablePack(Stranger, 1)], "x")));

        Assert.True(Items.Get<PermanentPack>(Hat).Empty);
        Assert.Empty(_listener.Heard);
    }

    [Fact]
    public void Packs_that_share_a_provider_are_checked_together()
    {
        ConsumablePack[] twice = [new(Coin, -30), new(Coin, -30)];
        Assert.True(Items.Check(twice[0], negate: false));
        // Each pack could be paid from 50 coins, but both need 60. The negated packs with negate:
        // true ask the same question.
        Assert.False(Items.Check(twice, negate: false));
        Assert.False(Items.Check([.. twice.Negate()], negate: true));

        var shelf = new Shelf { Items = [Stranger, new("other")] };
        Items.Register(shelf);
        ConsumablePack[] packs = [new(Stranger, 1), new(new("other"), 1)];

        // Different items, but one shelf with one place: each pack would fit alone, and the two
        // together don't.
        Assert.False(Items.Apply(new Transaction(packs, "x")));
        Assert.Equal(0, shelf.Taken);
        Assert.True(Items.Apply(new Transaction(packs[0], "x")));
    }

    [Fact]
    public void A_pack_that_is_refused_after_all_takes_back_those_before_it()
    {
        Items.Register(new Shelf { Items = [Stranger], RefusesAll = true });

        // The shelf passes the check and refuses in Apply, when the 20 coins are already gone.
        // Both the expense and its return are heard, but no completed transaction.
        Assert.False(Items.Apply(new Transaction([new ConsumablePack(Coin, -20), new ConsumablePack(Stranger, 1)], "x")));

        Assert.Equal(50, Amount(Coin));
        Assert.Equal(["50 -> 30", "30 -> 50"], _listener.Heard);
        Assert.Single(Errors);
    }

    [Fact]
    public void An_item_belongs_to_the_first_provider_that_lists_it()
    {
        var shelf = new Shelf { Items = [Coin, Stranger] };
        Items.Register(shelf);
        // The shelf lists Coin as well, but came later, so the 50 of the first provider count.
        Assert.Equal(50, Amount(Coin));
        Assert.Equal(0, Amount(Stranger));

        Items.Unregister(shelf);
        Assert.Equal(50, Amount(Coin));
        // With its provider gone, the item is unknown and asking for it throws.
        Assert.Throws<KeyNotFoundException>(() => Amount(Stranger));
    }

    [Fact]
    public void A_context_ends_when_all_animations_of_an_item_have()
    {
        var context = new TransactionContext();
        // An item without animations has nothing to wait for.
        Assert.True(context.GetAnimationSource(Coin).IsCompleted);

        FlowSource[] animations = [new(), new()];
        context.AddAnimationSource(Coin, animations[0]);
        context.AddAnimationSource(Coin, animations[1]);
        var all = context.GetAnimationSource(Coin);
        animations[0].TrySetResult();
        Assert.False(all.IsCompleted);
        animations[1].TrySetResult();
        Assert.True(all.IsCompleted);
    }

    [Fact]
    public void A_payload_is_an_id_and_ten_digits() =>
        Assert.Matches("^[0-9a-f-]{36}:[0-9]{10}$", new Transaction([], "x").Payload);

    private sealed class Listener
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Casts both packs, so changes of a PermanentPack can't be recorded here.
        /// </summary>
        [EventHandler(ItemEvent.CHANGE)]
        private void OnItem(IPack origin, IPack result) =>
            Heard.Add($"{((ConsumablePack)origin).Amount} -> {((ConsumablePack)result).Amount}");

        [EventHandler(TransactionEvent.COMPLETE)]
        private void OnTransaction(Transaction transaction) => Heard.Add(transaction.Source);
    }

    private sealed class Spender(Action spend)
    {
        private Action? _spend = spend;

        /// <summary>
        /// Takes the action out before calling it, since spending raises the same event again and
        /// would otherwise repeat itself.
        /// </summary>
        [EventHandler(ItemEvent.CHANGE)]
        private void OnItem() => Interlocked.Exchange(ref _spend, null)?.Invoke();
    }

    /// <summary>Has one free place for all its items.</summary>
    private sealed class Shelf : IItemProvider
    {
        public IEnumerable<ItemReference>? Items { get; init; }

        public bool RefusesAll { get; init; }

        public int Taken { get; private set; }

        public T Get<T>(ItemReference reference)
            where T : IPack => (T)Get(typeof(T), reference);

        public IPack Get(Type kind, ItemReference reference) => new ConsumablePack(reference, Taken);

        public bool Check(IPack pack, bool negate) => Taken == 0;

        /// <summary>
        /// Counts the packs together, whereas the check of a single pack asks whether the place is
        /// free.
        /// </summary>
        public bool Check(IReadOnlyList<IPack> packs, bool negate) => Taken + packs.Count <= 1;

        public bool Apply(IPack pack)
        {
            // Taken rises even if the pack is refused.
            Taken++;
            return !RefusesAll;
        }
    }
}
