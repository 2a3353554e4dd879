/// <summary>
/// Checks how flows run, end and combine, without any loop or frames. A FlowSource ends its flow by
/// hand, and whoever awaits that flow goes on inside the same TrySet call, so the outcome can be
/// checked on the next line. Where the order matters, the steps are noted in _events, which starts
/// empty because xUnit makes a new object for each test.
/// </summary>
public class FlowTests
{
    private readonly List<string> _events = [];

    [Fact]
    public void A_method_runs_at_once_up_to_its_first_real_wait()
    {
        var gate = new FlowSource();

        // Run notes "start", passes the completed flow without pausing and returns at the gate, so
        // "caller" comes before "end".
        var flow = Run();
        _events.Add("caller");
        gate.TrySetResult();

        Assert.Equal(["start", "caller", "end"], _events);
        Assert.Equal(FlowStatus.Succeeded, flow.Status);

        async Flow Run()
        {
            _events.Add("start");
            await Flow.Completed;
            await gate.Flow;
            _events.Add("end");
        }
    }

    [Fact]
    public void Completing_resumes_all_awaiters_inside_the_call_in_the_order_in_which_they_began_to_wait()
    {
        var gate = new FlowSource<int>();
        foreach (var name in (string[])["a", "b", "c"])
        {
            // Each call runs up to its await and returns, so the three wait in the order of the
            // loop.
            _ = Wait(name);
        }

        _events.Add("before");
        gate.TrySetResult(7);
        _events.Add("after");

        Assert.Equal(["before", "a7", "b7", "c7", "after"], _events);

        async Flow Wait(string name) => _events.Add(name + await gate.Flow);
    }

    [Fact]
    public void A_completion_inside_a_completion_runs_to_its_end_first()
    {
        var outer = new FlowSource();
        var inner = new FlowSource();
        _ = First();
        _ = Second();
        _ = Inner();

        // First resumes and ends the inner flow, which runs Inner to its end within that call.
        // Only then does First go on, and Second has its turn after First has finished.
        outer.TrySetResult();

        Assert.Equal(["first", "inner", "first done", "second"], _events);

        async Flow First()
        {
            await outer.Flow;
            _events.Add("first");
            inner.TrySetResult();
            _events.Add("first done");
        }

        async Flow Second()
        {
            await outer.Flow;
            _events.Add("second");
        }

        async Flow Inner()
        {
            await inner.Flow;
            _events.Add("inner");
        }
    }

    [Fact]
    public void Only_the_first_outcome_counts()
    {
        var source = new FlowSource<string>();

        Assert.True(source.TrySetResult("kept"));
        // Later attempts return false and leave the stored result as it is.
        Assert.False(source.TrySetCanceled());
        Assert.False(source.TrySetException(new InvalidOperationException()));
        Assert.Equal("kept", source.Flow.Result);
    }

    [Fact]
    public void An_error_passes_through_every_awaiter_and_a_cancellation_stays_one()
    {
        var failure = new FlowSource();
        var cancellation = new FlowSource();
        var failed = Pass(failure.Flow);
        var canceled = Pass(cancellation.Flow);

        // The error does not come out of this call; it is kept in the flow of the awaiting method.
        failure.TrySetException(new InvalidOperationException("broken"));
        cancellation.TrySetCanceled();

        Assert.Equal(FlowStatus.Failed, failed.Status);
        Assert.Equal("broken", failed.Error!.Message);
        Assert.Equal(FlowStatus.Canceled, canceled.Status);

        static async Flow Pass(Flow flow) => await flow;
    }

    [Fact]
    public void A_token_ends_the_wait_and_leaves_the_flow_running()
    {
        var source = new FlowSource();
        using var cancellation = new CancellationTokenSource();
        // The token belongs to the new flow that is returned here. Cancelling ends that one, and
        // others may still await the source.
        var wait = source.Flow.AttachToken(cancellation.Token);

        cancellation.Cancel();

        Assert.Equal(FlowStatus.Canceled, wait.Status);
        Assert.Equal(FlowStatus.Pending, source.Flow.Status);
    }

    [Fact]
    public void Waiting_for_all_ends_with_the_last_one_or_the_first_failure()
    {
        FlowSource first = new(), second = new(), third = new();
        var all = Flow.WhenAll(first.Flow, second.Flow);
        // Both groups share the first flow, which is still pending when the third fails. The
        // failure therefore has to end this group without waiting for the rest.
        var failing = Flow.WhenAll(first.Flow, third.Flow);

        second.TrySetResult();
        Assert.False(all.IsCompleted);
        third.TrySetException(new InvalidOperationException());
        Assert.Equal(FlowStatus.Failed, failing.Status);
        first.TrySetResult();
        Assert.Equal(FlowStatus.Succeeded, all.Status);
        // With nothing to wait for, the flow has succeeded at once; otherwise its awaiter would
        // wait forever.
        Assert.Equal(FlowStatus.Succeeded, Flow.WhenAll(Array.Empty<Flow>()).Status);
    }

    [Fact]
    public void Results_of_all_come_in_the_order_of_the_flows_and_of_any_comes_the_index()
    {
        FlowSource<int> first = new(), second = new();
        var all = Flow.WhenAll(first.Flow, second.Flow);
        var any = Flow.WhenAny(first.Flow, second.Flow);

        // The flows end in reverse. The results still follow the arguments, giving [1, 2], while
        // the index 1 names the second flow, which ended first; the later end of the other does
        // not change it.
        second.TrySetResult(2);
        first.TrySetResult(1);

        Assert.Equal([1, 2], all.Result);
        Assert.Equal(1, any.Result);
    }
}
