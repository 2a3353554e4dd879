using Core.Items;
using Game.Merge;
using Game.Merge.Data;

namespace Game.Kovra;

/// <summary>How much the player has of each item here. Whatever changes that notes it, so that nobody else has to.</summary>
public sealed partial class MergeRecord
{
    // What everybody takes the player to have of each item that may have changed since.
    private readonly OrderedDictionary<ItemReference, int> _known = [];

    /// <summary>Whether something has changed that nobody has been told of.</summary>
    public bool HasNews => _known.Count > 0;

    /// <summary>All that the player can use: the loose ones, and what a storage holds.</summary>
    public int Count(ItemReference item) => CountLoose(item) + (FindStorage(item)?.GetComponent<StorageItemComponent>()!.Amount ?? 0);

    /// <summary>What lies free on the board or in the inventory.</summary>
    public int CountLoose(ItemReference item) =>
        _board.Values.Count(record => record.Reference.Equals(item) && record.NotLocked())
        + _inventory.Count(record => record?.Reference.Equals(item) == true);

    public MergeItemRecord? FindStorage(ItemReference content) =>
        _board.Values.FirstOrDefault(item => item.GetComponent<StorageItemComponent>()?.ContentItem.Equals(content) == true);

    /// <summary>Puts so many into a storage, or takes them out.</summary>
    public void Fill(MergeItemRecord storage, int amount)
    {
        Note(storage);
        var component = storage.GetComponent<StorageItemComponent>()!;
        component.SetAmount(component.Amount + amount);
    }

    /// <summary>Takes away what keeps the player from having an item that lies there.</summary>
    public void Free<TLock>(MergeItemRecord item)
        where TLock : class, IMergeRecordComponent
    {
        Note(item);
        item.RemoveComponent<TLock>();
    }

    /// <summary>An amount is about to change, and its transaction will tell so.</summary>
    public void LeaveToTransaction(ItemReference item, int change)
    {
        Note(item);
        _known[item] += change;
    }

    /// <summary>The next item that may have changed, and how much of it everybody takes the player to have.</summary>
    public (ItemReference Item, int Known) TakeNews()
    {
        var (item, known) = _known.GetAt(0);
        _known.RemoveAt(0);
        return (item, known);
    }

    // An item is about to come, to go or to change, with what is in it.
    private void Note(MergeItemRecord item)
    {
        Note(item.Reference);
        if (item.GetComponent<StorageItemComponent>() is { } storage)
        {
            Note(storage.ContentItem);
        }
    }

    private void Note(ItemReference item) => _known.TryAdd(item, Count(item));
}
