/*
 * Compares two runners that let one action run at a time: one queues all the others, one keeps
 * just the newest. Start hands over named actions, and Act logs each name when its action begins
 * and then leaves it hanging on a FlowSource until End or a failure settles it. So _log shows what
 * really ran, while the returned flows show what the callers were told.
 */
using Core.Common;
using Engine.Flows;

/// <summary>Which of an owner's actions run, in which order, and what their callers learn.</summary>
public sealed class AsyncRunnerTests : GameFixture
{
    private readonly List<string> _log = [];
    /// <summary>
    /// Filled when an action begins, so End throws for a name that hasn't been started.
    /// </summary>
    private readonly Dictionary<string, FlowSource> _running = [];

    [Fact]
    public void A_queue_runs_all_actions_one_after_the_other()
    {
        var runner = new ActionQueueRunner();
        var callers = Start(runner, "a", "b", "c");
        Assert.Equal(["a"], _log);

        End("a");
        Assert.Equal(["a", "b"], _log);
        Assert.Equal([FlowStatus.Succeeded, FlowStatus.Pending, FlowStatus.Pending], callers.Select(c => c.Status));

        End("b");
        End("c");
        Assert.False(runner.Running);
        Assert.All(callers, caller => Assert.Equal(FlowStatus.Succeeded, caller.Status));
    }

    [Fact]
    public void A_failed_action_tells_its_caller_and_the_next_one_runs()
    {
        var runner = new ActionQueueRunner();
        var callers = Start(runner, "a", "b");

        _running["a"].TrySetException(new IOException());

        Assert.IsType<IOException>(callers[0].Error);
        Assert.Equal(["a", "b"], _log);
        // The failure goes to the caller's flow alone and isn't logged as an error as well.
        Assert.Empty(Errors);
    }

    [Fact]
    public void Of_a_burst_of_updates_only_the_latest_runs_after_the_present_one()
    {
        var runner = new PendingUpdateRunner();
        var callers = Start(runner, "a", "b", "c");
        // The caller of "a" is already canceled although its action still runs: "c" begins only
        // after End("a"). "b" was displaced while waiting and never begins.
        Assert.Equal([FlowStatus.Canceled, FlowStatus.Canceled, FlowStatus.Pending], callers.Select(c => c.Status));

        End("a");
        End("c");

        Assert.Equal(["a", "c"], _log);
        Assert.Equal(FlowStatus.Succeeded, callers[2].Status);
    }

    [Theory]
    [InlineData(typeof(ActionQueueRunner))]
    [InlineData(typeof(PendingUpdateRunner))]
    public void Replacing_cancels_what_runs_and_releases_whoever_waits(Type kind)
    {
        var runner = (AsyncRunner)Activator.CreateInstance(kind)!;
        var callers = Start(runner, "a", "b");

        runner.RunAsync(token => Act("c", token), replace: true);

        Assert.All(callers, caller => Assert.Equal(FlowStatus.Canceled, caller.Status));
        Assert.Equal(["a", "c"], _log);
    }

    [Fact]
    public void A_disposed_runner_refuses_work_until_it_is_renewed()
    {
        var runner = new ActionQueueRunner();
        var callers = Start(runner, "a", "b");

        runner.Dispose();

        Assert.All(callers, caller => Assert.Equal(FlowStatus.Canceled, caller.Status));
        // The text is compared with ObjectName, because the framework builds Message around it.
        var error = Assert.Throws<ObjectDisposedException>(() => runner.Run(() => Flow.Completed));
        Assert.Equal("ActionQueueRunner is already disposed", error.ObjectName);

        runner.Terminate();
        Assert.True(runner.RunAsync(() => Flow.Completed).IsCompleted);
    }

    private Flow[] Start(AsyncRunner runner, params string[] names) =>
        [.. names.Select(name => runner.RunAsync(token => Act(name, token)))];

    private Flow Act(string name, CancellationToken token)
    {
        _log.Add(name);
        _running[name] = new FlowSource();
        // Tying the flow to the token is what lets a replaced or disposed runner cancel an action
        // that nobody ends.
        return _running[name].Flow.AttachToken(token);
    }

    private void End(string name) => _running[name].TrySetResult();
}
