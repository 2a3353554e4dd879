/*
 * Checks when queued windows open, when they are refused and when they let the queue go on. The
 * test class itself plays the queue: it registers as IActionQueue, and the actions that reach it
 * only pile up in _queue. Run later gives the oldest one its turn, so each test decides how much
 * time lies between the request and the turn.
 */
using Core.ActionQueue;
using Core.UI.Components.Window;
using Engine.Injection;
using Game.UI.Queue;

public sealed class QueueWindowManagerTests : ViewFixture, IActionQueue
{
    private readonly Queue<QueueAction> _queue = [];
    private readonly QueueWindowManager _manager;

    public QueueWindowManagerTests()
    {
        // Registered before the manager is created, so that the container can hand this queue to
        // it.
        Container.AddInstance(this, As.Interfaces);
        _manager = Container.Create<QueueWindowManager>();
    }

    void IActionQueue.Install(IQueueActionProducer producer)
    {
    }

    void IActionQueue.Uninstall(IQueueActionProducer producer)
    {
    }

    void IActionQueue.Enqueue(string priority, QueueAction action) => _queue.Enqueue(action);

    void IActionQueue.Execute(string priority, QueueAction action, bool immediately)
    {
        // An action that comes this way must carry exactly these values. It is only stored,
        // although immediate execution is asked for, so that the test can pick the moment.
        Assert.Equal(("ShowWindowAction", true, true), (priority, immediately, action.Transient));
        _queue.Enqueue(action);
    }

    [Theory]
    [InlineData("the player closes it")]
    [InlineData("it is broken off")]
    public void The_next_one_s_turn_comes_when_the_window_has_gone(string how)
    {
        var model = new NoteModel("Hello");
        _manager.Show(model, timeout: 1);
        var isOver = Run();
        Seconds(0.3);
        // The action must not end while its window is open, or the next one would start on top of
        // it.
        Assert.Equal((true, false), (Windows.IsActive(model), isOver()));

        if (how == "it is broken off")
        {
            model.Destroy();
        }
        else
        {
            Windows.Hide(model);
        }

        Seconds(0.5);
        Assert.True(isOver());
    }

    /// <summary>
    /// The limit is inclusive: 60 frames make one second and still open the window, the 61st is too
    /// late. With float.MaxValue even 6000 frames don't matter.
    /// </summary>
    [Theory]
    [InlineData(60, 1f, true)]
    [InlineData(61, 1f, false)]
    [InlineData(6000, float.MaxValue, true)]
    public void A_window_that_was_asked_for_too_long_ago_stays_closed(int frames, float timeout, bool opens)
    {
        var model = new NoteModel("Hello");
        _manager.Show(model, timeout);
        Frames(frames);

        var isOver = Run();

        // A refused window ends its action at once and completes HideCompletion too, so nobody is
        // left waiting for a window that never opened.
        Assert.Equal((opens, !opens, !opens), (Windows.HasActive, isOver(), model.HideCompletion.IsCompleted));
    }

    [Fact]
    public void Its_condition_is_asked_once_and_at_its_turn()
    {
        var asked = 0;
        // The condition counts its calls and is false from the first one on, as 1 == 0 fails; the
        // window therefore stays closed.
        _manager.Show(new NoteModel("Hello"), timeout: 1, () => ++asked == 0);
        Assert.Equal(0, asked);

        Assert.True(Run()());
        Assert.Equal((1, false), (asked, Windows.HasActive));
    }

    [Theory]
    [InlineData("a condition that fails")]
    [InlineData("a window that isn't there")]
    public void The_queue_goes_on_after(string fault)
    {
        if (fault == "a condition that fails")
        {
            _manager.Show(new NoteModel("Hello"), timeout: 1, () => throw new InvalidOperationException("No idea"));
        }
        else
        {
            _manager.Show(new WindowModel("Assets/Test/Nothing"), timeout: 1);
        }

        var isOver = Run();
        Frames(2);

        // A fault must end the action as well as be reported, or all later actions would be stuck.
        Assert.True(isOver());
        Assert.NotEmpty(Errors);
    }

    /// <summary>Gives the first action its turn; the result tells whether it has ended.</summary>
    private Func<bool> Run()
    {
        var action = _queue.Dequeue();
        Container.Inject(action);
        // Both lambdas share this variable, so the returned one sees an end that comes long after
        // Run has returned.
        var isOver = false;
        action.Execute(() => { }, () => isOver = true);
        return () => isOver;
    }
}
