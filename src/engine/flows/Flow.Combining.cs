namespace Engine.Flows;

public partial class Flow
{
    /// <summary>A flow that has ended normally.</summary>
    public static Flow Completed { get; } = Ended(error: null);

    /// <summary>A flow that has ended with this result.</summary>
    public static Flow<T> FromResult<T>(T result)
    {
        var flow = new Flow<T>();
        flow.TryFinish(result);
        return flow;
    }

    /// <summary>A flow that has ended with this error; a cancellation counts as such.</summary>
    public static Flow FromException(Exception error) => Ended(error);

    /// <summary>A flow that has ended as cancelled.</summary>
    public static Flow FromCanceled(CancellationToken token = default) => Ended(new OperationCanceledException(token));

    /// <summary>A flow that should have had a result and has ended as cancelled.</summary>
    public static Flow<T> FromCanceled<T>(CancellationToken token = default)
    {
        var flow = new Flow<T>();
        flow.TryFinish(new OperationCanceledException(token));
        return flow;
    }

    /// <summary>Ends when all flows have ended, or with the first failure; the others then run on.</summary>
    public static Flow WhenAll(params IEnumerable<Flow> flows)
    {
        var all = new Flow();
        var pending = 1;
        foreach (var flow in flows.ToArray())
        {
            pending++;
            flow.ContinueWith(() =>
            {
                if (flow.Error is { } error)
                {
                    all.TryFinish(error);
                }

                CountDown();
            });
        }

        CountDown();
        return all;

        void CountDown()
        {
            if (--pending == 0)
            {
                all.TryFinish(error: null);
            }
        }
    }

    /// <summary>All results, in the order of the flows.</summary>
    public static async Flow<T[]> WhenAll<T>(params IEnumerable<Flow<T>> flows)
    {
        var running = flows.ToArray();
        await WhenAll(running.AsEnumerable<Flow>());
        return Array.ConvertAll(running, flow => flow.Result);
    }

    /// <summary>Ends with the index of the flow that ends first, however it ends; the others run on.</summary>
    public static Flow<int> WhenAny(params IEnumerable<Flow> flows)
    {
        var any = new Flow<int>();
        var running = flows.ToArray();
        for (var i = 0; i < running.Length; i++)
        {
            var index = i;
            running[i].ContinueWith(() => any.TryFinish(index));
        }

        return any;
    }

    /// <summary>The same flow, but the wait also ends, as cancelled, with the token. The flow itself runs on.</summary>
    public Flow AttachToken(CancellationToken token)
    {
        if (IsCompleted || !token.CanBeCanceled)
        {
            return this;
        }

        var attached = new Flow();
        var registration = token.Register(() => attached.TryFinish(new OperationCanceledException(token)));
        ContinueWith(() =>
        {
            registration.Dispose();
            attached.TryFinish(Error);
        });
        return attached;
    }

    private static Flow Ended(Exception? error)
    {
        var flow = new Flow();
        flow.TryFinish(error);
        return flow;
    }
}
