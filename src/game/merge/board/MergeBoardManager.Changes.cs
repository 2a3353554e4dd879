using Core.Items;
using Game.Location;
using Game.Merge.Data;

namespace Game.Merge;

/// <summary>
/// All that changes what the player has on the board goes through here, so that everyone hears of it. It is told once
/// the deed is done, and no later than in the same frame.
/// </summary>
public sealed partial class MergeBoardManager : ITick
{
    // What the player had of each item that has changed since.
    private readonly OrderedDictionary<ItemReference, int> _untold = [];

    // What scissors do is saved before they are seen to do it.
    private bool _isCutting;

    public void Tick()
    {
        if (!_isCutting)
        {
            TellChanges();
        }
    }

    /// <summary>Tells at once what else would follow in the next tick; for deeds whose events have an order.</summary>
    private void TellChanges(bool isRestored = false)
    {
        // Whoever hears of one may do the next deed at once.
        while (_untold.Count > 0)
        {
            var (item, before) = _untold.GetAt(0);
            _untold.RemoveAt(0);
            var now = AmountOf(item);
            if (now.Amount != before)
            {
                Dispatcher.Dispatch(new ItemEvent(new ConsumablePack(item, before), now) { IsRestored = isRestored });
            }
        }
    }

    private ConsumablePack AmountOf(ItemReference item) => ItemManager.Get<ConsumablePack>(item);

    /// <summary>Adds a new item to the saved board. Its cell doesn't show it yet.</summary>
    private MergeItemRecord CreateItemInternal(AxialPosition position, ItemReference item)
    {
        Note(item);
        return Config.Equip(Record.AddItem(item, position));
    }

    /// <summary>Removes an item from the saved board. Its cell still shows it.</summary>
    private void RemoveItem(MergeItemRecord item)
    {
        Note(item);
        Record.RemoveItem(item.Id);
    }

    /// <summary>Takes away what keeps the player from having an item that lies there.</summary>
    private void Free<TLock>(MergeItemRecord item)
        where TLock : class, IMergeRecordComponent
    {
        Note(item);
        item.RemoveComponent<TLock>();
    }

    /// <summary>An item is about to change, or what is in it.</summary>
    private void Note(MergeItemRecord item)
    {
        Note(item.Reference);
        if (item.GetComponent<StorageItemComponent>() is { } storage)
        {
            Note(storage.ContentItem);
        }
    }

    private void Note(ItemReference item)
    {
        // Tools and lootboxes are counted where they wait for a place on the board.
        if (Config.GetChain(item) is not null || Config.IsFactory(item))
        {
            _untold.TryAdd(item, AmountOf(item).Amount);
        }
    }

    // A transaction tells by itself what it changes.
    [EventHandler(ItemEvent.CHANGE, Priority = int.MinValue)]
    private void OnItemChange(IPack origin, IPack result)
    {
        if (origin is ConsumablePack from && result is ConsumablePack to && _untold.TryGetValue(from.Reference, out var before))
        {
            _untold[from.Reference] = before + to.Amount - from.Amount;
        }
    }
}
