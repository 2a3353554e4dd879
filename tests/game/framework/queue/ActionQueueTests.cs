/*
 * Checks in which order queued actions run, how many of them a state lets through, and what
 * happens when one fails, breaks off or comes too late. The constructor builds a real container
 * around a small priority config in a temporary folder. A typical test calls Enter, hands in work
 * through Hand or the queue itself, and then lets the queue run with Executor.Execute, while
 * Executor.Terminate ends the state. Work writes its name into the shared list _done as it runs,
 * and the fixture does the same as a producer, so comparing that list checks both what ran and in
 * which order.
 */
using Core.ActionQueue;
using Core.Admin.Cheat;
using Core.Common;
using Core.Events;
using Core.GameState;
using Engine.Assets;
using Engine.Files;
using Engine.Flows;
using Engine.Injection;

/// <summary>The order in which work is done, how much of it, and what can't stop it.</summary>
public sealed class ActionQueueTests : GameFixture, IQueueActionProducer
{
    private const string Window = "ShowWindowAction";
    private const string Quest = "QuestLaunch";
    private const string Reward = "RestoreRewards";
    private const string Shop = "ShowBankAction";

    private readonly string _content = Directory.CreateTempSubdirectory("content-test-").FullName;
    private readonly Container _container = new();
    private readonly List<string> _done = [];

    public ActionQueueTests()
    {
        // Groups rank from top to bottom, and names within a group rank by their place in its
        // list. QuestLaunch stands in both Play and Late, so the tests also show that its first
        // group decides: its runs are counted although Late has no limit.
        SafeFile.Write(Path.Combine(_content, "Common/Configs/ActionQueueConfig.json"), """
            {
              "$type": "ActionQueueConfig",
              "preferences": { "startupLimit": 1, "runtimeLimit": 3 },
              "priority": { "priorities": [{ "state": "Home", "groups": [
                { "name": "Owed", "limitless": true, "actions": ["RestoreRewards"] },
                { "name": "Play", "actions": ["QuestLaunch", "ShowWindowAction"] },
                { "name": "Late", "limitless": true, "actions": ["ShowBankAction", "QuestLaunch"] } ] }] }
            }
            """);
        // The store has to be in place before the settings are installed and the container starts,
        // because the config just written is reached through this static property.
        AssetStore.Current = new AssetStore(_content, typeof(ActionQueueConfig).Assembly);
        _container.Install<EventsInstaller>();
        _container.AddInstance(new GameStateHolder { CurrState = typeof(Home) });
        _container.Install<ActionQueueSettingsInstaller>();
        _container.Install<ActionQueueInstaller>();
        _container.Start();
        ContainerContext.Instance.Container = _container;
    }

    private IActionQueue Queue => _container.Get<IActionQueue>();

    private IQueueActionExecutor Executor => _container.Get<IQueueActionExecutor>();

    /// <summary>
    /// AssetStore.Current and ContainerContext.Instance are static and outlive the fixture, so both
    /// are emptied here. Otherwise the next test would meet a disposed container or a deleted
    /// folder.
    /// </summary>
    public override void Dispose()
    {
        ContainerContext.Instance.Container = null;
        _container.Dispose();
        AssetStore.Current = null;
        Directory.Delete(_content, recursive: true);
        base.Dispose();
    }

    /// <summary>
    /// Work is handed in as shop, window, quest 1, reward, quest 2. Owed comes first, then Play
    /// with both quests before the window because QuestLaunch is listed ahead of ShowWindowAction,
    /// then Late. The two quests share a name, so the older one goes first.
    /// </summary>
    [Fact]
    public void Work_waits_for_the_states_start_and_then_runs_by_group_name_and_age()
    {
        Enter();
        foreach (var (priority, name) in new[] { (Shop, "shop"), (Window, "window"), (Quest, "quest 1"), (Reward, "reward"), (Quest, "quest 2") })
        {
            Hand(priority, name, transient: true);
        }

        // Enter has installed and prepared the queue, but work is held until Executor.Execute.
        Assert.Empty(_done);

        Executor.Execute();

        Assert.Equal(["reward", "quest 1", "quest 2", "window", "shop"], _done);
        Assert.Equal("EMPTY!", Queue.ToString());
    }

    /// <summary>
    /// The transient "passing" isn't counted, so quests 1 to 3 use up the runtime limit of 3 and
    /// quests 4 and 5 stay behind. The shop still runs, since Late is limitless. Terminate drops
    /// the two leftovers, and the next visit starts with a fresh count.
    /// </summary>
    [Fact]
    public void After_three_counted_runs_only_groups_without_a_limit_go_on_until_the_next_state()
    {
        Enter();
        Hand(Quest, "passing", transient: true);
        for (var i = 1; i <= 5; i++)
        {
            Hand(Quest, $"quest {i}");
        }

        Hand(Shop, "shop");
        Executor.Execute();
        Assert.Equal(["passing", "quest 1", "quest 2", "quest 3", "shop"], _done);

        Executor.Terminate();
        Enter();
        Executor.Execute();
        Hand(Quest, "next visit");
        Assert.Equal("next visit", _done.Last());
    }

    /// <summary>
    /// The cheat is switched on after Enter, so the current state keeps its limit and runs 3 of 4.
    /// The fourth is dropped by Terminate, and the next state runs all 4, which makes 3 + 4 = 7.
    /// </summary>
    [Fact]
    public void The_limit_can_be_lifted_in_the_developer_menu_from_the_next_state_on()
    {
        Enter();
        var menu = _container.Get<ICheatProvider>().Cheats.Single();
        menu.Cheats.Single().Execute(true);
        Hand(Quest, "1", "2", "3", "4");
        Executor.Execute();
        Assert.Equal(3, _done.Count);

        Executor.Terminate();
        Enter();
        Hand(Quest, "1", "2", "3", "4");
        Executor.Execute();
        Assert.Equal(7, _done.Count);
    }

    /// <summary>
    /// "waiting" belongs to the highest group, yet "urgent" overtakes it, because immediate work is
    /// tied to the running action. It still doesn't interrupt: it starts once "running" completes.
    /// </summary>
    [Fact]
    public void Urgent_work_joins_the_running_action_and_the_rest_waits_for_its_turn()
    {
        Enter();
        Executor.Execute();
        var running = Hand(Quest, "running", endsItself: false);
        Hand(Reward, "waiting");
        Queue.Execute(Window, new Work(_done, "urgent"), immediately: true);
        Assert.Equal(["running"], _done);

        running.Complete();

        Assert.Equal(["running", "urgent", "waiting"], _done);
    }

    /// <summary>
    /// "over" completes while it is still lined up behind "running". When its turn comes it must be
    /// skipped, as no further completion will arrive from it to move the queue on.
    /// </summary>
    [Fact]
    public void Work_that_is_over_before_its_turn_holds_up_nobody()
    {
        Enter();
        Executor.Execute();
        var running = Hand(Quest, "running", endsItself: false);
        var over = new Work(_done, "over", endsItself: false);
        Queue.Execute(Window, over, immediately: true);
        Hand(Quest, "waiting");
        over.Complete();

        running.Complete();

        Assert.Equal(["running", "waiting"], _done);
    }

    /// <summary>
    /// Terminate on an action, unlike Complete, doesn't start the next one. "waiting" keeps its
    /// place, and when "new" is handed in both run, the older first.
    /// </summary>
    [Fact]
    public void After_an_action_breaks_off_the_queue_rests_until_more_work_comes()
    {
        Enter();
        Executor.Execute();
        var running = Hand(Quest, "running", endsItself: false);
        Hand(Quest, "waiting");

        running.Terminate();
        Assert.Equal(["running"], _done);

        Hand(Quest, "new");
        Assert.Equal(["running", "waiting", "new"], _done);
    }

    /// <summary>
    /// Five troubled entries stand between "1" and "2", and the log ends up with four errors.
    /// "throws" appears in the list because Work notes its name before it calls onExecute.
    /// </summary>
    [Fact]
    public void Work_that_fails_or_never_begins_does_not_hold_up_the_rest()
    {
        Enter();
        Hand(Reward, "1");
        Queue.Enqueue(Reward, new Work(_done, "throws", onExecute: () => throw new InvalidOperationException("No luck")));
        Queue.Enqueue(Reward, new NeverBegins());
        Queue.Enqueue(Reward, new NeedsWhatNobodyHas());
        Queue.Enqueue(Reward, new Work(_done, "invalid", valid: false));
        var disposed = new Work(_done, "disposed");
        Queue.Enqueue(Reward, disposed);
        disposed.Dispose();
        Hand(Reward, "2");

        Executor.Execute();

        Assert.Equal(["1", "throws", "2"], _done);
        Assert.Equal(4, Errors.Count());
    }

    /// <summary>
    /// Each of these actions completes inside its own Execute. If every completion started the next
    /// action from within that call, the stack would grow with the row, and a stack overflow ends
    /// the whole process instead of failing one test. The group is limitless, so the count can't
    /// stop the row early.
    /// </summary>
    [Fact]
    public void Long_rows_of_short_actions_need_no_deep_stack()
    {
        Enter();
        for (var i = 0; i < 20_000; i++)
        {
            Hand(Reward, "");
        }

        Executor.Execute();

        Assert.Equal(20_000, _done.Count);
    }

    [Fact]
    public void An_action_hears_events_only_while_it_runs()
    {
        Enter();
        Executor.Execute();
        var running = Hand(Quest, "running", endsItself: false);
        // This action signals from inside its own Execute, which accounts for the first "later
        // hears"; the last Signal gives the second. While it was still waiting, the first Signal
        // reached "running" alone.
        Queue.Execute(Quest, new Work(_done, "later", endsItself: false, onExecute: Signal), immediately: true);

        Signal();
        running.Complete();
        Signal();

        Assert.Equal(["running", "running hears", "later", "later hears", "later hears"], _done);
    }

    /// <summary>
    /// "running" is terminated and disposed, and "waiting" is cleared, hence 1 action in the second
    /// warning. Both late entries share a name but come in by Execute and by Enqueue, and each way
    /// has its own message. Entering again shows that nothing was kept for later.
    /// </summary>
    [Fact]
    public void Leaving_the_state_breaks_off_what_runs_drops_what_waits_and_refuses_new_work()
    {
        Enter();
        Executor.Execute();
        var running = Hand(Quest, "running", endsItself: false);
        Hand(Quest, "waiting");

        Executor.Terminate();
        Hand(Quest, "too late");
        Queue.Enqueue(Quest, new Work(_done, "too late"));
        Enter();
        Executor.Execute();

        Assert.True(running.Disposed);
        Assert.Equal(["running"], _done);
        Assert.Equal(
            [
                $"[ActionQueue] Terminate: {typeof(Work).FullName} not terminated!",
                "[ActionQueue] Terminate: clear 1 action(s) from queue",
                $"[ActionQueue] Execute is not available for too late - ({typeof(Work)})!",
                $"[ActionQueue] Enqueue is not available for too late - ({typeof(Work)})!",
            ],
            Log.Where(line => line.Level == LogLevel.Warning).Select(line => line.Text));
    }

    /// <summary>
    /// EndsWell calls Complete from within Terminate. Completion would normally start "urgent" and
    /// then "waiting", so the queue must already be closed to both when it breaks off the running
    /// action.
    /// </summary>
    [Fact]
    public void An_action_that_says_it_is_done_while_it_is_broken_off_starts_nothing()
    {
        Enter();
        Executor.Execute();
        Queue.Execute(Quest, new EndsWell(), immediately: false);
        Queue.Execute(Quest, new Work(_done, "urgent"), immediately: true);
        Hand(Quest, "waiting");

        Executor.Terminate();

        Assert.Empty(_done);
    }

    [Fact]
    public void Names_that_the_state_does_not_list_are_refused()
    {
        Enter();
        Hand("Holiday", "?");

        Assert.Equal("[ActionQueue] Group priority not defined for Holiday", Assert.Single(Errors));
        Assert.Equal("EMPTY!", Queue.ToString());
    }

    /// <summary>
    /// The fixture is installed twice but asked once. Its Produce needs one frame, so Prepare is
    /// still pending until Frames(1) has passed.
    /// </summary>
    [Fact]
    public void Entering_a_state_asks_every_producer_once_and_waits_for_it()
    {
        Queue.Install(this);
        Queue.Install(this);
        Executor.Install();

        var preparing = Executor.Prepare(typeof(InitState), typeof(Home));
        Assert.False(preparing.IsCompleted);
        Frames(1);

        Assert.True(preparing.IsCompleted);
        Assert.Equal(["InitState Home"], _done);
    }

    /// <summary>
    /// The failing producer throws straight from the call instead of returning a failed flow, and
    /// it comes first. The second must still be asked, and the failure ends up as one logged error.
    /// </summary>
    [Fact]
    public void A_producer_that_fails_does_not_keep_the_state_from_starting()
    {
        Queue.Install(new FailingProducer());
        Queue.Install(this);
        Executor.Install();

        var preparing = Executor.Prepare(typeof(InitState), typeof(Home));
        Frames(1);

        Assert.Equal(FlowStatus.Succeeded, preparing.Status);
        Assert.Equal(["InitState Home"], _done);
        Assert.Contains("No idea", Assert.Single(Errors));
    }

    async Flow IQueueActionProducer.Produce(Type? previous, Type current)
    {
        await Flow.NextFrame();
        _done.Add($"{previous?.Name} {current.Name}");
    }

    /// <summary>
    /// Install has to come before Prepare. The flow that Prepare returns is dropped here; the tests
    /// that care about it call Prepare themselves.
    /// </summary>
    private void Enter()
    {
        Executor.Install();
        Executor.Prepare(typeof(InitState), typeof(Home));
    }

    /// <summary>
    /// The call in the loop doesn't recurse: for a single name the compiler prefers the overload
    /// below, which applies without expanding the params argument.
    /// </summary>
    private void Hand(string priority, params IEnumerable<string> names)
    {
        foreach (var name in names)
        {
            Hand(priority, name);
        }
    }

    private Work Hand(string priority, string name, bool endsItself = true, bool transient = false)
    {
        var work = new Work(_done, name, endsItself, transient);
        Queue.Execute(priority, work, immediately: false);
        return work;
    }

    private void Signal() => _container.Get<EventDispatcher>().Dispatch(new SignalEvent("Test"));

    /// <summary>
    /// The state entry in the config bears this type's name, so the two must be renamed together.
    /// </summary>
    private sealed class Home;

    private sealed class Work(
        List<string> done,
        string name,
        bool endsItself = true,
        bool transient = false,
        bool valid = true,
        Action? onExecute = null) : QueueAction
    {
        public override bool Transient => transient;

        public override bool Valid => valid;

        /// <summary>
        /// The name is noted before onExecute, so an action that throws still leaves its trace.
        /// With endsItself the action completes before Execute returns; otherwise the test has to
        /// call Complete or Terminate on it.
        /// </summary>
        public override void Execute(Action terminate, Action complete)
        {
            base.Execute(terminate, complete);
            done.Add(name);
            onExecute?.Invoke();
            if (endsItself)
            {
                Complete();
            }
        }

        public override string ToString() => name;

        [EventHandler("Test")]
        private void Hear() => done.Add($"{name} hears");
    }

    private sealed class EndsWell : QueueAction
    {
        public override void Terminate()
        {
            Complete();
            base.Terminate();
        }
    }

    private sealed class FailingProducer : IQueueActionProducer
    {
        public Flow Produce(Type? previous, Type current) => throw new InvalidOperationException("No idea");
    }

    /// <summary>
    /// Leaves out base.Execute and calls neither callback, so the queue can't learn from the action
    /// itself that it is over.
    /// </summary>
    private sealed class NeverBegins : QueueAction
    {
        public override void Execute(Action terminate, Action complete)
        {
        }
    }

    /// <summary>
    /// Asks for a type that the fixture registers nowhere, so the action can't get what it needs.
    /// </summary>
    private sealed class NeedsWhatNobodyHas : QueueAction
    {
        [Inject]
        private NeverBegins Nothing { get; set; } = null!;
    }
}
