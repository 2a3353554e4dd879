/*
 * Checks how timed processes end, using a small manager, Kettles, that writes down each callback
 * it gets. A test starts processes, moves the clock with Pass or calls Tick, and compares the
 * lines from TakeHeard, whose order is the order of the callbacks. MayFinish, Expired and Finished
 * let a test hold back an end or act in the middle of one. The manager acts on ticks and also when
 * it is asked about a process.
 */
using Game.Processes;

public sealed class ProcessManagerTests : GameFixture
{
    private readonly Kettles _kettles = new();

    [Fact]
    public void An_end_at_a_second_shows_no_time_left_there_and_counts_from_the_next()
    {
        var kettle = _kettles.StartProcess("tea", "green", 10);
        Pass(10);
        // After exactly 10 seconds nothing is left, but the process still exists; it ends with the
        // tick of the eleventh second.
        Assert.Equal(0, kettle.Remaining);
        Assert.True(_kettles.HasProcess("tea"));
        Pass(1);
        Assert.Equal(["tea timed out", "tea expired", "tea finished"], _kettles.TakeHeard());
        Assert.False(_kettles.HasProcess("tea"));
        Assert.Equal(0, _kettles.GetProcessRemaining("tea"));
    }

    [Fact]
    public void What_may_not_finish_yet_is_told_once_and_again_after_it_was_renewed()
    {
        _kettles.MayFinish = false;
        var kettle = _kettles.StartProcess("tea", "green", 1);
        Pass(20);
        Assert.Equal(["tea timed out", "tea expired"], _kettles.TakeHeard());
        // Renewing arms the messages again, which had been sent just once in 20 ticks.
        _kettles.Renew(kettle, 5);
        Assert.Equal(5, _kettles.GetProcessRemaining("tea"));
        Pass(20);
        Assert.Equal(["tea timed out", "tea expired"], _kettles.TakeHeard());
        // Removal finishes the process even though MayFinish is false, and skips the expiry.
        _kettles.RemoveProcess("tea");
        Assert.Equal(["tea timed out", "tea finished"], _kettles.TakeHeard());
    }

    [Fact]
    public void A_look_finishes_what_has_ended_also_from_within_the_end_of_another()
    {
        _kettles.StartProcess("tea", "green", 1);
        _kettles.StartProcess("soup", "pea", 1);
        // Asking for soup while tea expires ends soup on the spot, so soup finishes first. The
        // same question comes up during soup's own expiry, where it must already count as gone.
        _kettles.Expired = _ => Assert.False(_kettles.HasProcess("soup"));
        Pass(2);
        Assert.Equal(["soup finished", "tea finished"], _kettles.TakeHeard().Where(line => line.EndsWith("finished")));
        Pass(2);
        Assert.Empty(_kettles.TakeHeard());
    }

    [Fact]
    public void One_that_fails_at_its_end_keeps_no_other_from_ending_and_does_not_come_back()
    {
        _kettles.StartProcess("tea", "green", 1);
        _kettles.StartProcess("soup", "pea", 1);
        _kettles.Finished = key =>
        {
            if (key == "tea")
            {
                throw new InvalidOperationException("The tea boils over");
            }
        };
        // Both end at the second tick. The third shows that tea, having failed, is not tried
        // again.
        Pass(3);
        Assert.Contains("The tea boils over", Assert.Single(Errors));
        Assert.Equal(1, _kettles.TakeHeard().Count(line => line == "tea finished"));
        Assert.Empty(_kettles.Processes);
    }

    [Fact]
    public void Ended_early_it_finishes_in_the_next_round()
    {
        var kettle = _kettles.StartProcess("tea", "green", 100);
        // Only marks the end; the callbacks wait for the next tick, which needs no time to pass.
        kettle.FinishProcess();
        Assert.Empty(_kettles.TakeHeard());
        _kettles.Tick();
        Assert.Equal(["tea timed out", "tea expired", "tea finished"], _kettles.TakeHeard());
    }

    [Fact]
    public void One_that_has_lost_its_key_in_a_damaged_file_ends_under_the_one_where_it_is_saved()
    {
        // The saved kettle has no key of its own and takes the one from the dictionary. It ends
        // while the manager is being built, without a tick.
        var kettles = new Kettles(new Stove(("tea", new Kettle())));
        Assert.Equal(["tea expired", "tea finished"], kettles.TakeHeard());
        Assert.Empty(kettles.Processes);
    }

    private void Pass(int seconds)
    {
        // Ticks once for each second, so that ends come one by one and not after one long jump.
        for (var i = 0; i < seconds; i++)
        {
            Clock.Advance(1);
            _kettles.Tick();
        }
    }

    private sealed class Kettle : ProcessItemBase<string>;

    private sealed class Stove(params (string Key, Kettle Kettle)[] saved) : ProcessRecord<string, Kettle>
    {
        protected override Dictionary<string, Kettle> Items { get; } = saved.ToDictionary(item => item.Key, item => item.Kettle);
    }

    private sealed class Kettles : ProcessManagerBase<string, Kettle, Stove>
    {
        private readonly List<string> _heard = [];

        public Kettles(Stove? record = null)
        {
            // Has to be set before Initialize, which already goes through the saved processes and
            // may end them.
            Record = record ?? new Stove();
            Initialize();
        }

        public bool MayFinish { get; set; } = true;

        public Action<string>? Expired { get; set; }

        public Action<string>? Finished { get; set; }

        protected override Stove Record { get; }

        /// <summary>
        /// Empties the list as well, so each check sees what has happened since the one before.
        /// </summary>
        public string[] TakeHeard()
        {
            string[] heard = [.. _heard];
            _heard.Clear();
            return heard;
        }

        protected override void OnProcessStart(Kettle item) => item.TimedOut += _ => _heard.Add($"{item.Key} timed out");

        protected override bool CanFinishProcess(Kettle item) => MayFinish;

        protected override void OnExpired(Kettle item)
        {
            _heard.Add($"{item.Key} expired");
            Expired?.Invoke(item.Key);
        }

        protected override void OnProcessFinish(Kettle item, bool onStart)
        {
            // Written down before the hook runs, so the line remains even if the hook throws.
            _heard.Add($"{item.Key} finished");
            Finished?.Invoke(item.Key);
        }
    }
}
