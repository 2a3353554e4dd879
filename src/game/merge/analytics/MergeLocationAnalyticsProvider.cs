/*
 * Appends parameters to location reports in two steps. Each event named in s_reports gets the
 * inventory size from the player's profile. Those also in s_finalReports get the free slots and
 * the lootbox figures from the board's record. Other events are left untouched.
 */
using Core.PlayerProfile;
using Game.Inventory;
using Game.Location;
using Game.Merge.Data;

namespace Game.Merge.Analytics;

/// <summary>Adds to the reports about a location how full its inventory is and which lootboxes are left.</summary>
public sealed class MergeLocationAnalyticsProvider : IAnalyticsArgumentsProvider
{
    private static readonly HashSet<string> s_reports =
    [
        "location_enter",
        "location_timer_start",
        "location_pause",
        "location_resume",
        "location_exit",
        "location_complete",
        "location_finish",
    ];

    /// <summary>
    /// These names must be in s_reports too, because Append checks that set first.
    /// </summary>
    private static readonly HashSet<string> s_finalReports = ["location_timer_start", "location_complete", "location_finish"];

    [Inject]
    private IProfileManager ProfileManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    public void Append(string eventType, OrderedDictionary<string, object?> parameters)
    {
        if (!s_reports.Contains(eventType))
        {
            return;
        }

        var inventorySize = ProfileManager.Get<MergeInventoryRecord>().InventorySize;
        parameters.Add("max_free_inventory_slots", inventorySize);
        // A location_exit, for example, ends here with just the size, and so does a final report
        // while there is no record.
        if (!s_finalReports.Contains(eventType) || Context.Record is not { } record)
        {
            return;
        }

        // Items without a lootbox component drop out. Two lootboxes with amounts 3 and 4 are
        // reported as 7 items and 2 lootboxes; with none, both keys are left out.
        var lootboxes = record.Board.Values.Select(item => item.GetComponent<LootboxItemComponent>()).OfType<LootboxItemComponent>().ToList();
        if (lootboxes.Count > 0)
        {
            parameters.Add("lootboxes_items_on_finish", lootboxes.Sum(lootbox => lootbox.Amount));
            parameters.Add("lootboxes_on_finish", lootboxes.Count);
        }

        parameters.Add("free_inventory_slots", record.CalcInventoryFreeSlots(inventorySize));
    }
}
