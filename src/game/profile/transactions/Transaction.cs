namespace Core.Items;

/// <summary>Items that move together: all packs or none. Amounts above 0 are given, those below 0 are spent.</summary>
public sealed class Transaction
{
    // Seconds. A flight that is broken off never arrives.
    private const float LongestFlight = 3;

    public Transaction(IEnumerable<IPack?> packs, string source, TransactionContext? context = null)
        : this(NewPayload(), packs, source, context)
    {
    }

    public Transaction(IPack pack, string source, TransactionContext? context = null)
        : this(NewPayload(), pack, source, context)
    {
    }

    public Transaction(string payload, IEnumerable<IPack?> packs, string source, TransactionContext? context = null)
        : this(payload, source, context, Merge(packs))
    {
    }

    public Transaction(string payload, IPack pack, string source, TransactionContext? context = null)
        : this(payload, source, context, [pack])
    {
    }

    private Transaction(string payload, string source, TransactionContext? context, IReadOnlyList<IPack> packs)
    {
        Payload = payload;
        Source = source;
        Packs = packs;
        Context = context ?? new TransactionContext();
    }

    /// <summary>Tells this transaction from all others.</summary>
    public string Payload { get; }

    public string Source { get; }

    public IReadOnlyList<IPack> Packs { get; }

    /// <summary>How to show it.</summary>
    public TransactionContext Context { get; }

    public bool Empty => Packs.All(pack => pack.Empty);

    /// <summary>Ends when the player has seen everything land that flies for it.</summary>
    public Flow Landing() => Flow.WhenAny(
        Flow.WhenAll(Packs.Select(pack => Context.GetAnimationSource(pack.Reference))), Flow.Delay(LongestFlight));

    /// <summary>Packs that go together become one, in the place of the first.</summary>
    public static List<IPack> Merge(IEnumerable<IPack?> packs)
    {
        var merged = new List<IPack>();
        var left = packs.ToList();
        for (var i = 0; i < left.Count; i++)
        {
            if (left[i] is not { } current)
            {
                continue;
            }

            for (var j = i + 1; j < left.Count; j++)
            {
                if (current.Merge(left[j], out var both))
                {
                    current = both;
                    left[j] = null;
                }
            }

            merged.Add(current);
        }

        return merged;
    }

    private static string NewPayload() => $"{Rng.NewGuid()}:{Rng.Range(0, int.MaxValue):0000000000}";
}
