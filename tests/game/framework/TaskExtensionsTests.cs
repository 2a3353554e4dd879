/*
 * Checks helpers for flows that nobody awaits and for the sources that steer them. Cancellation
 * sources and triggers are passed by ref, because the helpers themselves put a new source into the
 * variable or empty it. Frames moves the game loop on, which is when waiting flows and calls from
 * other threads get their turn.
 */
using Engine.Flows;
using static Shared.TaskUtils.TaskExtensions;

/// <summary>What becomes of flows that nobody awaits, and of the fields that steer them.</summary>
public sealed class TaskExtensionsTests : GameFixture
{
    /// <summary>
    /// With true the flow fails a frame after SafeForget has returned, with false it has failed
    /// before SafeForget receives it. Either way exactly one error is expected.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_forgotten_flow_that_fails_is_logged_once_whether_it_waited_or_not(bool waits)
    {
        Fail(waits).SafeForget();
        Frames(2);

        var error = Assert.Single(Errors);
        Assert.StartsWith("[Flow] Task has completed with exception, check inner exception for details.", error);
        Assert.Contains("broken", error);
        // The log must name the method that threw, or a forgotten failure could not be traced to
        // its source.
        Assert.Contains(nameof(Fail), error);
    }

    [Fact]
    public void A_forgotten_flow_that_ends_well_or_by_cancellation_is_not_logged()
    {
        // A completed flow, a cancelled one and null are all accepted without an entry in the log.
        Flow.Completed.SafeForget();
        Flow.NextFrame(new CancellationToken(canceled: true)).SafeForget();
        ((Flow?)null).SafeForget();

        Assert.Empty(Errors);
    }

    [Fact]
    public void Cancelling_empties_the_field()
    {
        CancellationTokenSource? source = new();
        // Taken beforehand because the variable is null after the call; the token still tells of
        // the cancellation once its source is disposed.
        var token = source.Token;

        CancelAndDispose(ref source);
        // The variable is already null here, and the call must bear that.
        CancelAndDispose(ref source);

        Assert.Null(source);
        Assert.True(token.IsCancellationRequested);
    }

    [Fact]
    public void A_trigger_releases_all_who_wait_and_begins_anew()
    {
        FlowSource? trigger = null;
        // The first call puts a source into the empty variable and the second waits on the same
        // one, so a single completion releases both.
        Flow[] waiting = [GetAsyncTrigger(ref trigger), GetAsyncTrigger(ref trigger)];

        SetCompletionSource(ref trigger);

        Assert.All(waiting, flow => Assert.Equal(FlowStatus.Succeeded, flow.Status));
        Assert.False(GetAsyncTrigger(ref trigger).IsCompleted);
    }

    [Fact]
    public void A_cancelled_trigger_does_not_spoil_the_next_wait()
    {
        FlowSource? trigger = null;
        var source = new CancellationTokenSource();
        var cancelled = GetAsyncTrigger(ref trigger, source.Token);

        source.Cancel();
        // If the token had cancelled the shared source and not just the first wait, this call
        // would receive a flow that has already ended.
        var next = GetAsyncTrigger(ref trigger);

        Assert.Equal((FlowStatus.Canceled, FlowStatus.Pending), (cancelled.Status, next.Status));
    }

    [Fact]
    public void A_continuous_action_runs_once_a_frame_until_it_is_cancelled()
    {
        var source = new CancellationTokenSource();
        var calls = 0;
        RunContinuously(() => calls++, Flow.EndOfFrame, source.Token);
        Assert.Equal(0, calls);

        // Three frames make three calls. The three after the cancellation add none, and the
        // cancellation is not logged as an error.
        Frames(3);
        source.Cancel();
        Frames(3);

        Assert.Equal(3, calls);
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_first_to_end_is_named_with_its_result()
    {
        var slow = new FlowSource<string>();

        // The index counts from 0, so 1 is the second flow. The first never ends and is not waited
        // for.
        Assert.Equal((1, "fast"), new[] { slow.Flow, Flow.FromResult("fast") }.WhenAny().Result);
    }

    [Fact]
    public void Work_in_the_background_calls_into_the_next_frame()
    {
        var thread = 0;
        var background = new Thread(() => _ = RunOnMainThread(() => thread = Environment.CurrentManagedThreadId));
        background.Start();
        // Once the thread has ended, a value still at 0 proves that the action was only queued.
        // The next frame then runs it on the thread of the test.
        background.Join();
        Assert.Equal(0, thread);

        Frames(1);

        Assert.Equal(Environment.CurrentManagedThreadId, thread);
    }

    /// <summary>
    /// Being async, it puts the exception into its flow even when it throws before any await, so
    /// the caller always gets a flow to forget.
    /// </summary>
    private static async Flow Fail(bool waits)
    {
        if (waits)
        {
            await Flow.NextFrame();
        }

        throw new InvalidOperationException("broken");
    }
}
