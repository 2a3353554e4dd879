using Core.Admin.Cheat;
using Core.Items;
using Game.Merge.Configs;
using Game.Merge.Data;

namespace Game.Merge;

/// <summary>
/// Lets the whole game count, give and take the items of one location's board. The items that lie free on the board
/// come first, then those in its inventory, then what a storage holds.
/// </summary>
public sealed partial class MergeItemProvider(IMergeExpeditionModel model, LootboxGlobalConfig lootboxConfig)
    : IItemProvider, IItemCheatProvider
{
    private readonly List<ItemReference> _items = [.. model.Config.MergeBoard.OwnItems];

    /// <summary>An item has been put on the board, with +1.</summary>
    public event Action<MergeItemRecord, int>? ItemAdded;

    /// <summary>An item has been taken, with -1.</summary>
    public event Action<MergeItemRecord, int>? ItemRemoved;

    /// <summary>A storage holds more or less, by this number.</summary>
    public event Action<MergeItemRecord, int>? StorageUpdated;

    /// <summary>Where new items go first, for all boards.</summary>
    public static MergeFillMode FillMode { get; set; } = MergeFillMode.FillBoardFirst;

    public string Id => model.Config.ID;

    public IEnumerable<ItemReference> Items => _items;

    public T Get<T>(ItemReference reference)
        where T : IPack => (T)Get(typeof(T), reference);

    public IPack Get(Type kind, ItemReference reference) => kind == typeof(ConsumablePack)
        ? new ConsumablePack(reference, Record.Count(reference))
        : Pack.Nothing(kind, reference);

    public bool Check(IPack pack, bool negate) => Check([pack], negate);

    /// <summary>Packs that are each small enough may together be too many for the board.</summary>
    public bool Check(IReadOnlyList<IPack> packs, bool negate)
    {
        var placed = 0;
        foreach (var pack in packs.Group())
        {
            if (pack is not ConsumablePack { Reference: var item, Amount: var amount } || lootboxConfig.HasLootbox(item))
            {
                return false;
            }

            amount = negate ? -amount : amount;
            if (amount < 0 ? Get<ConsumablePack>(item).Amount < -amount : !HasRoom(item, amount, ref placed))
            {
                return false;
            }
        }

        return true;
    }

    public bool Apply(IPack pack) => pack is not ConsumablePack { Reference: var item, Amount: var amount }
        ? throw new ArgumentException($"[MergeItemProvider] Unsupported pack type passed: '{pack.GetType().Name}'")
        : amount < 0 ? Take(item, -amount) : Give(item, amount);

    public IEnumerable<CheatItem> Build(ItemManager manager) => ItemCheats.Build($"Merge Items {Id}", _items, manager);
}

public enum MergeFillMode
{
    FillStorageFirst = 0,
    FillBoardFirst = 1,
}
