/*
 * Commander sends commands to an animator and gets a Flow for each, which ends when the named
 * event is raised or when nothing can raise it any more. The constructor builds the same small
 * state machine for each test, and the log lines are collected because a hopeless wait must be
 * reported, but only once. Times are counted in frames of a sixtieth of a second.
 */
using Engine.Motion;

public sealed class AnimatorWaiterTests : LoopFixture, IDisposable
{
    private readonly List<string> _log = [];
    private readonly SceneObject _box = new("box");
    private readonly Animator _animator;
    private readonly Commander _commander;

    public AnimatorWaiterTests()
    {
        Log.Written += Remember;
        _animator = _box.Add<Animator>();
        _commander = _box.Add<Commander>();
        _animator.State("Idle", 1, loop: true);
        // The only state that raises "bounced", at its end after 30 frames. Open leads into it,
        // while Mute raises nothing and leads nowhere.
        _animator.State("Bounce", 0.5f).Event("bounced", at: 1).On("click").Then("Idle");
        _animator.State("Open", 0.25f).On("open").Then("Bounce");
        _animator.State("Mute", 0.5f).On("mute");
        Loop.Scenes.Active.Add(_box);
        // One frame lets Idle begin before a test gives its first command.
        Frames(1);
    }

    /// <summary>
    /// Takes the handler off after each test, so that lines written later do not reach the list of
    /// a finished one.
    /// </summary>
    public void Dispose() => Log.Written -= Remember;

    [Theory]
    [InlineData("click", 0.5)]
    [InlineData("open", 0.75)]
    public void A_command_ends_with_its_event_also_when_that_comes_from_a_later_state(string trigger, double seconds)
    {
        var wait = _commander.Set(trigger, "bounced");
        // For "open" the event is due after 0.25 + 0.5 s or 45 frames: still waiting at 44, ended
        // by 47.
        Frames((int)(seconds * 60) - 1);
        Assert.False(wait.IsCompleted);
        Frames(3);
        Assert.Equal(FlowStatus.Succeeded, wait.Status);
        Assert.Empty(_log);
    }

    /// <summary>
    /// Three ways to wait in vain: a state without the event or a successor, a trigger that no
    /// state follows, and an event that no state raises.
    /// </summary>
    [Theory]
    [InlineData("mute", "bounced")]
    [InlineData("unknown", "bounced")]
    [InlineData("click", "unknown")]
    public void A_wait_that_nothing_will_end_ends_and_is_logged_once(string trigger, string eventName)
    {
        // The same command three times: each wait must end, but the list may hold one line only.
        for (var i = 0; i < 3; i++)
        {
            var wait = _commander.Set(trigger, eventName);
            Frames(2);
            Assert.Equal(FlowStatus.Succeeded, wait.Status);
        }

        Assert.Single(_log);
    }

    [Fact]
    public void A_missing_state_is_logged_once_and_nobody_waits_for_it()
    {
        var waits = new[] { _commander.Play("Nowhere", "bounced"), _commander.Play("Nowhere", "bounced") };
        Frames(2);
        Assert.All(waits, wait => Assert.True(wait.IsCompleted));
        Assert.Single(_log, line => line.Contains("Nowhere"));
    }

    [Fact]
    public void Switching_off_or_destroying_the_animator_ends_every_wait()
    {
        // Destroying comes last, since the animator can be switched on again after the first two
        // but not after that.
        AssertEnds(() => _animator.IsEnabled = false);
        _animator.IsEnabled = true;
        AssertEnds(() => _box.SetActive(false));
        _box.SetActive(true);
        AssertEnds(_animator.Destroy);

        void AssertEnds(Action act)
        {
            Frames(1);
            var waits = new[] { _commander.Set("click", "bounced"), _commander.WaitEvent("other") };
            act();
            Frames(1);
            Assert.All(waits, wait => Assert.True(wait.IsCompleted));
        }
    }

    [Fact]
    public void Whoever_gives_the_next_command_as_soon_as_theirs_is_replaced_waits_for_its_event()
    {
        Flow? next = null;
        // The continuation runs inside the next Set call, when the first wait is replaced. It then
        // gives "click", which in turn replaces the command that is just being given.
        _commander.Set("mute", "bounced").ContinueWith(() => next = _commander.Set("click", "bounced"));
        var replaced = _commander.Set("mute", "bounced");
        Assert.True(replaced.IsCompleted);
        Frames(10);
        Assert.False(next!.IsCompleted);
        Frames(30);
        Assert.True(next.IsCompleted);
        Assert.Empty(_log);
    }

    [Fact]
    public void A_wait_without_a_command_lasts_until_somebody_brings_the_event_about()
    {
        // No command was given, so lasting through 100 frames of Idle is no mistake here, unlike a
        // wait after a command.
        var wait = _commander.WaitEvent("bounced");
        Frames(100);
        Assert.False(wait.IsCompleted);

        _animator.SetTrigger("click");
        Frames(32);
        Assert.True(wait.IsCompleted);
    }

    private void Remember(LogLine line) => _log.Add(line.Text);

    private sealed class Commander : AnimatorWaiter
    {
        /// <summary>
        /// Passes the animator call and the event name together, so that Command can tie the wait
        /// to what the call sets off.
        /// </summary>
        public Flow Set(string trigger, string eventName) =>
            Command(animator => animator.SetTrigger(trigger), eventName, default);

        public Flow Play(string state, string eventName) => Command(animator => animator.Play(state), eventName, default);
    }
}
