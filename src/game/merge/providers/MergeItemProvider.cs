using Core.Admin.Cheat;
using Core.Items;
using Game.Kovra;
using Game.Merge.Configs;
using Game.Merge.Data;

namespace Game.Merge;

/// <summary>
/// Lets the whole game count, give and take the items of one location's board. The items that lie free on the board
/// come first, then those in its inventory, then what a storage holds.
/// </summary>
public sealed class MergeItemProvider(IMergeExpeditionModel model, LootboxGlobalConfig lootboxConfig)
    : IItemProvider, IItemCheatProvider
{
    private readonly List<ItemReference> _items =
    [
        .. model.Config.MergeBoard.Chains.SelectMany(chain => chain.Stages).Select(stage => stage.Item),
        .. model.Config.MergeBoard.Factories.Select(factory => factory.FactoryItem),
    ];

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

    private MergeRecord Record => model.Record.MergeRecord;

    public T Get<T>(ItemReference reference)
        where T : IPack => (T)Get(typeof(T), reference);

    public IPack Get(Type kind, ItemReference reference) => kind == typeof(ConsumablePack)
        ? new ConsumablePack(reference, CountLoose(reference) + (FindStorage(reference)?.Storage.Amount ?? 0))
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

    private bool Take(ItemReference item, int amount)
    {
        if (Get<ConsumablePack>(item).Amount < amount)
        {
            return false;
        }

        var loose = Math.Min(amount, CountLoose(item));
        for (var i = 0; i < loose; i++)
        {
            ItemRemoved?.Invoke(Record.RemoveItem(item)!, -1);
        }

        if (amount > loose)
        {
            Fill(FindStorage(item)!.Value, loose - amount);
        }

        return true;
    }

    private bool Give(ItemReference item, int amount)
    {
        var storage = FindStorage(item);
        var placed = CountForBoard(amount, GetFreeSpace(), storage is not null);
        if (placed < amount)
        {
            if (storage is not { } found)
            {
                return false;
            }

            Fill(found, amount - placed);
        }

        Record.AddToJournal(item);
        for (var i = 0; i < placed; i++)
        {
            ItemAdded?.Invoke(model.Config.MergeBoard.Equip(Record.AddItem(item, storage?.Item)), 1);
        }

        return true;
    }

    /// <summary>Whether the item can be given after others have been placed; if so, those that go onto the board are added.</summary>
    private bool HasRoom(ItemReference item, int amount, ref int placed)
    {
        if (!Record.IsReady)
        {
            // The player hasn't been there yet, and what lies on the board before it is laid out would be lost.
            model.PrepareBoard();
        }

        var hasStorage = FindStorage(item) is not null;
        var onBoard = CountForBoard(amount, GetFreeSpace() - placed, hasStorage);
        placed += onBoard;
        return hasStorage || onBoard == amount;
    }

    /// <summary>How many of a gift go onto the board. The others go into the storage.</summary>
    private static int CountForBoard(int amount, int freeSpace, bool hasStorage) =>
        hasStorage && FillMode == MergeFillMode.FillStorageFirst ? 0 : Math.Min(amount, freeSpace);

    private void Fill((MergeItemRecord Item, StorageItemComponent Storage) storage, int amount)
    {
        storage.Storage.SetAmount(storage.Storage.Amount + amount);
        StorageUpdated?.Invoke(storage.Item, amount);
    }

    private int GetFreeSpace() => (int)(MergeRecord.BoardSize.X * MergeRecord.BoardSize.Y) - Record.Board.Count;

    /// <summary>What lies free on the board or in the inventory.</summary>
    private int CountLoose(ItemReference item) =>
        Record.Board.Values.Count(record => record.Reference.Equals(item) && record.NotLocked())
        + Record.Inventory.Count(record => record?.Reference.Equals(item) == true);

    private (MergeItemRecord Item, StorageItemComponent Storage)? FindStorage(ItemReference content)
    {
        foreach (var item in Record.Board.Values)
        {
            if (item.GetComponent<StorageItemComponent>() is { } storage && storage.ContentItem.Equals(content))
            {
                return (item, storage);
            }
        }

        return null;
    }
}

public enum MergeFillMode
{
    FillStorageFirst = 0,
    FillBoardFirst = 1,
}
