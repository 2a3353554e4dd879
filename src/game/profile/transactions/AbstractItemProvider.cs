namespace Core.Items;

/// <summary>Keeps the amounts of its items in a saved record.</summary>
public abstract class AbstractItemProvider : IItemProvider
{
    public abstract ItemProfile Profile { get; }

    public abstract IEnumerable<ItemReference>? Items { get; }

    public T Get<T>(ItemReference reference)
        where T : IPack => Profile.Get<T>(reference);

    public IPack Get(Type kind, ItemReference reference) => Fetch(kind, reference).ToPack();

    public bool Check(IPack pack, bool negate) => Fetch(pack).Check(pack, negate);

    // Two spendings of one item may each be covered, and both together not.
    public bool Check(IReadOnlyList<IPack> packs, bool negate) =>
        packs.Group().TrueForAll(pack => Check(pack, negate));

    public virtual bool Apply(IPack pack) => Fetch(pack).Apply(pack);

    private ItemRecord Fetch(IPack pack) => Fetch(pack.GetType(), pack.Reference);

    private ItemRecord Fetch(Type kind, ItemReference reference) =>
        Profile.Get(kind, reference)
        ?? Profile.Create(kind, reference)
        ?? throw new ArgumentOutOfRangeException(nameof(kind), kind, null);
}
