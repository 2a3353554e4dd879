namespace Core.Items;

/// <summary>
/// Where the items of a transaction come from on the screen, and what else its spectators should know.
/// </summary>
public class TransactionContext(FlowSource? animationSource = null)
{
    private readonly Dictionary<ItemReference, List<FlowSource>> _packSources = [];
    private readonly List<ITransactionContextAddition> _additions = [];

    /// <summary>Ended by whoever shows the transaction, when its animation ends.</summary>
    public FlowSource? AnimationSource { get; } = animationSource;

    /// <summary>Whether a window lets fly only later what this gives. Until then no counter tells of it.</summary>
    public bool IsShownLater { get; init; }

    public void AddAnimationSource(ItemReference item, FlowSource source)
    {
        if (!_packSources.TryGetValue(item, out var sources))
        {
            _packSources.Add(item, sources = []);
        }

        sources.Add(source);
    }

    /// <summary>The animations of an item; null when it has none.</summary>
    public IEnumerable<Flow>? GetAnimationSources(ItemReference item) =>
        _packSources.GetValueOrDefault(item)?.Select(source => source.Flow);

    /// <summary>Ends when all animations of an item have ended.</summary>
    public Flow GetAnimationSource(ItemReference item) => Flow.WhenAll(GetAnimationSources(item) ?? []);

    public void AddAddition(ITransactionContextAddition addition) => _additions.Add(addition);

    public T? GetAddition<T>()
        where T : ITransactionContextAddition => _additions.OfType<T>().FirstOrDefault();

    public bool HasAddition<T>()
        where T : ITransactionContextAddition => _additions.OfType<T>().Any();
}

/// <summary>Marks what features attach to a transaction.</summary>
public interface ITransactionContextAddition;
