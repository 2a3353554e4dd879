namespace Shared.TaskUtils;

public static partial class TaskExtensions
{
    /// <summary>Ends when all have ended.</summary>
    public static Flow WhenAll(this IEnumerable<Flow> flows) => Flow.WhenAll(flows);

    /// <summary>All results, in the order of the flows.</summary>
    public static Flow<T[]> WhenAll<T>(this IEnumerable<Flow<T>> flows) => Flow.WhenAll(flows);

    /// <summary>Waits for one after the other and adds its result to the collection.</summary>
    public static async Flow WhenAll<T>(this IEnumerable<Flow<T>> flows, ICollection<T> results)
    {
        foreach (var flow in flows)
        {
            results.Add(await flow);
        }
    }

    /// <summary>The index of the first that ends.</summary>
    public static Flow<int> WhenAny(this IEnumerable<Flow> flows) => Flow.WhenAny(flows);

    /// <summary>The index and the result of the first that ends.</summary>
    public static async Flow<(int Index, T Result)> WhenAny<T>(this IEnumerable<Flow<T>> flows)
    {
        var running = flows.ToArray();
        var index = await Flow.WhenAny(running);
        return (index, running[index].Result);
    }
}
