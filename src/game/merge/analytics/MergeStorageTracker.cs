/*
 * Turns changes of storage amounts into put and pop reports. Two events lead here: UPDATED brings
 * an item record, of which only the reference is used, and CHANGE brings the reference itself.
 * Both end in Track.
 */
using Core.Analytics;
using Core.Items;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;

namespace Game.Analytics;

/// <summary>Reports what goes into the storages of the merge board and what is taken out.</summary>
public sealed class MergeStorageTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [EventHandler(MergeItemRecordEvent.UPDATED)]
    private void TrackUpdate(MergeItemRecord itemRecord, int delta) => Track(itemRecord.Reference, delta);

    [EventHandler(MergeStorageEvent.CHANGE)]
    private void Track(ItemReference item, int delta)
    {
        // The sign picks the name, and the amount goes out without it: -3 becomes storage_pop with
        // 3.
        if (delta != 0)
        {
            KTS.LogEvent(delta > 0 ? "storage_put" : "storage_pop", new()
            {
                ["item"] = item,
                ["item_name"] = ItemManager.Transcribe(item),
                ["amount"] = Math.Abs(delta),
            });
        }
    }
}
