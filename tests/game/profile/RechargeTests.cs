/*
 * Checks how energy comes back over time, in a running game whose clock the tests move by hand.
 * Energy starts full at 100 and regains one per 300 seconds. The constructor starts the game; a
 * test then spends with Give, moves time with Pass, and compares the amount with the remaining
 * time of the Rechargeable that RechargeManager holds for Energy.
 */
using Core.Common;
using Core.Events;
using Core.Items;
using Core.Items.Unverified;

public sealed class RechargeTests : PlayFixture
{
    public RechargeTests() => Start();

    private Rechargeable Recharging => Container.Get<RechargeManager>().Get(Energy);

    private ItemBonusManager Bonuses => Container.Get<ItemBonusManager>();

    /// <summary>
    /// Spending 5 leaves 95. In 1000 seconds there are three whole intervals, which make 98, and
    /// 100 seconds of a fourth, which leave 200 to wait. At the maximum nothing is running and the
    /// remaining time is -1.
    /// </summary>
    [Theory]
    [InlineData(5, 1000, 98, 200)]
    [InlineData(1, 1000, 100, -1)]
    [InlineData(10, 299, 90, 1)]
    public void Energy_comes_back_by_whole_intervals_up_to_the_maximum(int spent, int seconds, int amount, int next)
    {
        Give(Energy, -spent);

        Pass(seconds);

        Assert.Equal((amount, next), (Amount(Energy), Recharging.GetRechargeTime(full: false)));
    }

    [Fact]
    public void It_also_comes_back_while_the_game_is_closed()
    {
        Give(Energy, -50);
        Quit();
        // The clock itself moves here, while no game runs, so the next start has to make up for
        // three intervals: 50 + 3.
        TimeMachine.Timelapse = 0;
        Clock.Advance(3 * 300);

        Start();
        Frames(1);

        Assert.Equal(53, Amount(Energy));
    }

    [Fact]
    public void A_clock_that_was_ahead_and_is_set_right_costs_one_interval_at_most()
    {
        Pass(365 * 86400);
        Give(Energy, -50);

        // Going back a year neither takes energy away nor makes the player wait for a year: a
        // whole interval begins anew, and 600 seconds then give two.
        Pass(-365 * 86400);
        Assert.Equal((50, 300), (Amount(Energy), Recharging.GetRechargeTime(full: false)));
        Pass(600);
        Assert.Equal(52, Amount(Energy));
    }

    [Fact]
    public void Leaving_the_maximum_starts_a_whole_interval_and_later_spending_none()
    {
        Pass(1000);
        Give(Energy, -2);
        Pass(100);
        Give(Energy, -1);

        Assert.Equal(200, Recharging.GetRechargeTime(full: false));
        // Three are missing: the running interval has 200 seconds left, and two whole ones follow.
        Assert.Equal(200 + (2 * 300), Recharging.GetRechargeTime(full: true));
    }

    [Fact]
    public void Refilling_gives_what_is_missing()
    {
        Give(Energy, -60);
        Container.Get<RechargeManager>().RefillAll();
        Assert.Equal(100, Amount(Energy));
    }

    [Fact]
    public void Bonuses_raise_the_maximum_and_shorten_the_interval_until_they_end()
    {
        var listener = new Listener();
        Container.Inject(listener);
        Bonuses.AddBonusCapacity(Energy, 5, expire: -1);
        Bonuses.AddBonusCapacity(Energy, 20, expire: TimeMachine.NowUnixSeconds() + 60);
        Bonuses.AddBonusTime(Energy, 1000, expire: -1);
        // The maximum is 100 + 5 + 20. A time bonus of 1000 still leaves an interval of one
        // second.
        Assert.Equal((125, 1), (Recharging.Maximum, Recharging.Interval));

        // A bonus counts to the very second of its expiry. One second later it goes, with a change
        // event of its own, while those with expire -1 stay.
        Pass(60);
        Assert.Equal((125, 3), (Recharging.Maximum, listener.Changes));

        Pass(1);
        Assert.Equal((105, 4), (Recharging.Maximum, listener.Changes));
        Assert.DoesNotContain("\"Amount\":20", Core.JsonCore.Json.Serialize(Profile.Get<ItemBonusProfile>()));
    }

    [Fact]
    public void A_second_rule_for_an_item_is_reported_and_ignored_from_its_beginning_to_its_end()
    {
        Write("Second", """{ "$type": "Core.Items.ItemConfig", "rechargeables": [{ "item": "Items/Energy", "interval": 1, "maximum": 5 }] }""");
        var manager = Container.Get<RechargeManager>();
        var old = Recharging;
        var second = LoadAnew<ItemConfig>("Second").Rechargeables;
        manager.Register(second, new RechargeableProfile());
        // The ignored rule names the same item, so taking it away must leave the first one in
        // place.
        manager.Unregister(second);

        Assert.Same(old, Recharging);
        Assert.StartsWith("[RechargeManager] Rechargeable for ", Assert.Single(Errors));
    }

    [Fact]
    public void Waiting_for_energy_allocates_nothing()
    {
        Give(Energy, -50);
        Frames(1);
        Quit(); // No save is due or still running after it.
        Frames(1);
        // The counter covers the current thread alone.
        var before = GC.GetAllocatedBytesForCurrentThread();

        Frames(60);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Shifts the game's time, backwards if negative, and runs a frame so that the game takes
    /// notice.
    /// </summary>
    private void Pass(int seconds)
    {
        TimeMachine.Timelapse += seconds;
        Frames(1, 0);
    }

    private sealed class Listener
    {
        public int Changes { get; private set; }

        [EventHandler(ItemBonusEvent.CHANGE)]
        private void OnChange() => Changes++;
    }
}
