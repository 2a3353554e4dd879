/*
 * Checks that AnimatorAsyncProxy turns animation events into flows that can be awaited. The
 * constructor builds one object with an Animator and the proxy, and gives the animator states
 * whose triggers and parameters the commands set. A command or WaitEvent returns a Flow, and the
 * tests run frames until the state sends the named event, then look at the flow. States send
 * events either through enter and exit dispatchers or at a point within the state.
 */
using Core.Common.Animations;
using Engine.Flows;
using Engine.Motion;
using Engine.Scenes;

public class AnimatorAsyncProxyTests : GameFixture
{
    private readonly SceneObject _hand = LoadedScenes.Current.Active.Create("hand");
    private readonly Animator _animator;
    private readonly AnimatorAsyncProxy _proxy;

    public AnimatorAsyncProxyTests()
    {
        _animator = _hand.Add<Animator>();
        _proxy = _hand.Add<AnimatorAsyncProxy>();
        _animator.State("Idle", 1, loop: true);
        // Entering Click sends pressed and leaving it sends released. It leaves by itself for
        // Idle, so a wait for released ends without a further command.
        _animator.State("Click", 0.25f)
            .On("click")
            .Notify(new AnimationEnterStateEventDispatcher("pressed"))
            .Notify(new AnimationExitStateEventDispatcher("released"))
            .Then("Idle");
        _animator.State("Glow", 0.25f).On("glow", true).Event("lit", at: 1);
        _animator.State("Three", 0.25f).On("Clicks", 3).Event("lit", at: 1);
        _animator.State("Fast", 0.25f).On("speed", speed => speed > 1).Event("lit", at: 1);
        Frames(1);
    }

    /// <summary>
    /// Pairs each command with the state that it should lead to. The proxy comes in as an argument
    /// because this data is static and each test has its own proxy.
    /// </summary>
    public static TheoryData<string, Func<AnimatorAsyncProxy, Flow>> Commands => new()
    {
        { "Click", proxy => proxy.Play("Click", "released") },
        { "Click", proxy => proxy.SetTrigger("click", "released") },
        { "Glow", proxy => proxy.SetBool("glow", true, "lit") },
        { "Three", proxy => proxy.SetInteger("Clicks", 3, "lit") },
        { "Fast", proxy => proxy.SetFloat("speed", 1.5f, "lit") },
    };

    [Theory]
    [MemberData(nameof(Commands))]
    public void A_command_ends_with_the_event_that_it_names(string state, Func<AnimatorAsyncProxy, Flow> command)
    {
        var flow = command(_proxy);
        // The states last 0.25 seconds, and their closing event falls after the 14th frame and by
        // the 17th. The first check therefore proves that the flow does not end as soon as the
        // state is entered.
        Frames(14);
        Assert.Equal((state, false), (_animator.Current().Name, flow.IsCompleted));
        Frames(3);
        Assert.Equal(FlowStatus.Succeeded, flow.Status);
        Assert.Empty(Log);
    }

    [Theory]
    [MemberData(nameof(Commands))]
    public void An_animator_that_is_switched_off_gets_no_command(string state, Func<AnimatorAsyncProxy, Flow> command)
    {
        // The flow ends at once instead of waiting for an event that cannot come. Switching the
        // animator on again shows that the command was not kept for later.
        _animator.IsEnabled = false;
        Assert.True(command(_proxy).IsCompleted);
        _animator.IsEnabled = true;
        Frames(1);
        Assert.NotEqual(state, _animator.Current().Name);
    }

    [Fact]
    public void A_second_command_for_the_same_event_lets_the_first_one_go_on()
    {
        // Commands replace an earlier wait for the same event by ending it, unlike two plain
        // WaitEvent calls, which wait side by side.
        var first = _proxy.SetTrigger("click", "released");
        var second = _proxy.SetTrigger("click", "released");
        Assert.Equal((true, false), (first.IsCompleted, second.IsCompleted));
    }

    [Fact]
    public void An_event_is_lost_when_nobody_waits_and_ends_all_waits_otherwise()
    {
        // This event comes before the waits and is not remembered, so both are still pending five
        // frames later.
        _proxy.OnAnimationEnterState("pressed");
        var (first, second) = (_proxy.WaitEvent("pressed"), _proxy.WaitEvent("pressed"));
        Frames(5);
        Assert.False(first.IsCompleted || second.IsCompleted);

        _animator.SetTrigger("click");
        Frames(1);
        Assert.True(first.IsCompleted && second.IsCompleted);
    }

    [Fact]
    public void A_cancelled_token_ends_only_its_own_wait()
    {
        using var cancellation = new CancellationTokenSource();
        var cancelled = _proxy.WaitEvent("pressed", cancellation.Token);
        var other = _proxy.WaitEvent("pressed");
        cancellation.Cancel();
        Assert.Equal((FlowStatus.Canceled, FlowStatus.Pending), (cancelled.Status, other.Status));
    }

    [Fact]
    public void A_wait_may_begin_before_the_object_is_shown()
    {
        // The wait is registered while the object is inactive and must survive its activation. No
        // frame runs before the check, so Play has to enter the state and send pressed at once.
        _hand.SetActive(false);
        var wait = _proxy.WaitEvent("pressed");
        _hand.SetActive(true);
        _animator.Play("Click");
        Assert.Equal(FlowStatus.Succeeded, wait.Status);
    }

    [Fact]
    public void A_state_can_log_its_comings_and_goings()
    {
        // Supplies the closing (info) of each log line; the text (here) comes from the behaviour's
        // own argument.
        _hand.Add<Info>();
        _animator.State("Noted", 0.1f).Notify(new DebugStateBehaviour("here")).Then("Idle");
        _animator.Play("Noted");
        Frames(10);
        Assert.Collection(
            Log,
            line => Assert.Matches(@"^\[DebugStateBehaviour\]: Enter state .*Noted.* \(here\) \(info\)$", line.Text),
            line => Assert.Matches(@"^\[DebugStateBehaviour\]: Exit state .*Noted.* \(here\) \(info\)$", line.Text));
    }

    private sealed class Info : Component, IAnimatorDebugInfoProvider
    {
        public string DebugInfo => "info";
    }
}
