/// <summary>
/// Checks the waits that the loop serves: frames, delays, conditions and the end of a frame. Most
/// tests begin a wait between frames, run some with Frames and then look at the status of the flow.
/// Cancelling needs no frame, and the Caller component begins its waits from within a frame
/// instead.
/// </summary>
public class WaitTests : LoopFixture
{
    [Fact]
    public void Waits_resume_in_the_frame_in_which_their_moment_comes()
    {
        var open = false;
        var next = Flow.NextFrame();
        // Even a delay of zero is not over at once but waits for the next frame.
        var nothing = Flow.Delay(0);
        var delay = Flow.Delay(0.05f);
        var condition = Flow.WaitUntil(() => open);

        Assert.All([next, nothing, delay, condition], flow => Assert.False(flow.IsCompleted));

        // After 0.03 seconds the delay of 0.05 is still open; the second frame brings the time to
        // 0.06.
        Frames(1, seconds: 0.03);
        Assert.True(next.IsCompleted && nothing.IsCompleted);
        Assert.False(delay.IsCompleted || condition.IsCompleted);

        open = true;
        Frames(1, seconds: 0.03);
        Assert.True(delay.IsCompleted && condition.IsCompleted);
    }

    [Fact]
    public void A_delay_stands_still_with_game_time_unless_it_is_unscaled()
    {
        var scaled = Flow.Delay(0.05f);
        var unscaled = Flow.DelayUnscaled(0.05f);
        // Game time stops, so only the unscaled delay can see the ten frames pass.
        Clock.Scale = 0;

        Frames(10);

        Assert.False(scaled.IsCompleted);
        Assert.True(unscaled.IsCompleted);
    }

    [Fact]
    public void The_next_frame_is_never_this_one_whenever_a_flow_asks_for_it()
    {
        var frames = new List<long>();
        Loop.Scenes.Active.Create("Caller").Add(new Caller { Frames = frames });

        Frames(3);

        // Update begins a wait in frames 1, 2 and 3. The first two resume in frames 2 and 3, and
        // the last is still waiting when the frames end.
        Assert.Equal([2, 3], frames);
    }

    [Fact]
    public void A_wait_begun_by_a_resumed_flow_lasts_until_the_next_frame()
    {
        var steps = 0;
        _ = Count();

        Frames(3);

        Assert.Equal(3, steps);

        async Flow Count()
        {
            while (true)
            {
                // If the new wait were served within the same frame, this loop would never let the
                // frame end.
                await Flow.NextFrame();
                steps++;
            }
        }
    }

    [Fact]
    public void A_cancelled_wait_ends_inside_the_cancelling_call()
    {
        using var cancellation = new CancellationTokenSource();
        var wait = Flow.Delay(1, cancellation.Token);

        cancellation.Cancel();

        Assert.Equal(FlowStatus.Canceled, wait.Status);
        // A token that is cancelled already gives a flow that has ended before any frame runs.
        Assert.Equal(FlowStatus.Canceled, Flow.NextFrame(cancellation.Token).Status);
    }

    [Fact]
    public void A_condition_that_throws_ends_only_its_own_wait()
    {
        // The exception is kept in this wait's own flow, so the wait begun after it is still
        // served.
        var broken = Flow.WaitUntil(() => throw new InvalidOperationException());
        var sound = Flow.NextFrame();

        Frames(1);

        Assert.Equal(FlowStatus.Failed, broken.Status);
        Assert.Equal(FlowStatus.Succeeded, sound.Status);
    }

    [Fact]
    public void The_end_of_the_frame_comes_after_the_updates_of_the_same_frame()
    {
        var order = new List<string>();
        _ = Note(Flow.NextFrame(), "update");
        _ = Note(Flow.EndOfFrame(), "end");

        Frames(1);

        Assert.Equal(["update", "end"], order);

        async Flow Note(Flow flow, string name)
        {
            await flow;
            order.Add(name);
        }
    }

    [Fact]
    public void A_flow_goes_on_in_the_loop_whatever_thread_ends_its_wait()
    {
        var work = new TaskCompletionSource();
        var run = Run();
        var background = new Thread(work.SetResult);
        background.Start();
        // After the join the result has certainly been set, so a run that is still open shows that
        // the thread did not carry it on itself.
        background.Join();
        Assert.False(run.IsCompleted);

        Frames(1);

        Assert.Equal(Environment.CurrentManagedThreadId, run.Result);

        async Flow<int> Run()
        {
            // For a plain task this would allow going on in the thread that ended it. A flow
            // returns to the loop's thread all the same, and does so in the next frame.
            await work.Task.ConfigureAwait(false);
            return Environment.CurrentManagedThreadId;
        }
    }

    private sealed class Caller : Component, IUpdate
    {
        public required List<long> Frames { get; init; }

        public void Update() => _ = Wait();

        private async Flow Wait()
        {
            await Flow.NextFrame();
            Frames.Add(Engine.Clock.Current.Frame);
        }
    }
}
