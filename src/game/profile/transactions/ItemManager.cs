using Core.Admin.Cheat;

namespace Core.Items;

/// <summary>
/// Moves items. Every change of an amount is a <see cref="Transaction"/>: it is checked as a whole, applied pack by
/// pack through the items' owners, and announced.
/// </summary>
public sealed class ItemManager : ICheatProvider
{
    private readonly List<IItemProvider> _providers = [];
    private readonly Dictionary<ItemReference, IItemProvider> _mapping = [];

    public IEnumerable<CheatList> Cheats => _providers
        .OfType<IItemCheatProvider>()
        .Select(provider => new CheatList("Items", provider.Build(this)));

    [Inject]
    private EventDispatcher Dispatcher { get; set; } = null!;

    /// <summary>Adds an owner of items. An item that another one owns already stays with that one.</summary>
    public void Register(IItemProvider provider)
    {
        _providers.Add(provider);
        foreach (var item in provider.Items ?? [])
        {
            _mapping.TryAdd(item, provider);
        }
    }

    /// <summary>Removes an owner; its items belong to nobody until another one registers.</summary>
    public void Unregister(IItemProvider provider)
    {
        _providers.Remove(provider);
        foreach (var item in provider.Items ?? [])
        {
            if (_mapping.GetValueOrDefault(item) == provider)
            {
                _mapping.Remove(item);
            }
        }
    }

    /// <summary>A readable name for logs and statistics.</summary>
    public string? Transcribe(ItemReference reference) => string.IsNullOrWhiteSpace(reference.AssetName)
        ? _mapping.Keys.FirstOrDefault(reference.Equals)?.AssetName
        : reference.AssetName;

    public T Get<T>(ItemReference reference)
        where T : IPack => _mapping[reference].Get<T>(reference);

    public bool Check(Transaction transaction) => Check(transaction.Packs, negate: false);

    public bool Check(IPack? pack, bool negate) =>
        pack is not null && _mapping.TryGetValue(pack.Reference, out var provider) && pack switch
        {
            ConsumablePack or TransientPack => provider.Check(pack, negate),
            UnlimitedPack or PermanentPack => true,
            _ => false,
        };

    /// <summary>Whether all packs together can be applied, or taken away when negated.</summary>
    public bool Check(IEnumerable<IPack?> packs, bool negate)
    {
        var all = packs.ToList();
        return all.TrueForAll(pack => Check(pack, negate))
            && all.OfType<IPack>()
                .Where(pack => pack is ConsumablePack or TransientPack)
                .GroupBy(pack => _mapping[pack.Reference])
                .All(owned => owned.Key.Check([.. owned], negate));
    }

    /// <summary>Applies the whole transaction, or nothing of it and answers false.</summary>
    public bool Apply(Transaction transaction)
    {
        if (!Check(transaction))
        {
            return false;
        }

        if (transaction.Empty)
        {
            return true;
        }

        var applied = new Stack<IPack>();
        foreach (var pack in transaction.Packs.Where(pack => !pack.Empty))
        {
            // Whoever heard of the last pack may have spent what this one needs.
            if (!Check(pack, negate: false) || !ApplyPack(pack))
            {
                Log.Error($"[ItemManager] {_mapping[pack.Reference]} refused a pack that it had accepted: {Transcribe(pack.Reference)}");
                TakeBack(applied);
                return false;
            }

            applied.Push(pack);
        }

        Dispatcher.Dispatch(new TransactionEvent(transaction));
        return true;
    }

    [Inject]
    private void Initialize(IReadOnlyList<IItemProvider> providers)
    {
        foreach (var provider in providers)
        {
            Register(provider);
        }
    }

    private bool ApplyPack(IPack pack)
    {
        var provider = _mapping[pack.Reference];
        var origin = provider.Get(pack.GetType(), pack.Reference);
        try
        {
            if (!provider.Apply(pack))
            {
                return false;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }

        Dispatcher.Dispatch(new ItemEvent(origin, provider.Get(pack.GetType(), pack.Reference)));
        return true;
    }

    private void TakeBack(Stack<IPack> applied)
    {
        foreach (var pack in applied)
        {
            ApplyPack(pack.Negate());
        }
    }
}
