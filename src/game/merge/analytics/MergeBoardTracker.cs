/*
 * Sends each event to KTS as a name with ordered properties. The hint methods share TrackHint, and
 * the NameOf overloads turn hint types and items into the names that reports contain. WithPayload
 * adds the payment's payload where there is one. Nothing is remembered between calls.
 */
using Core.Analytics;
using Core.Items;
using Game.Merge.Data;

namespace Game.Merge.Analytics;

/// <summary>Reports what happens on the merge board.</summary>
public sealed partial class MergeBoardTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    [Inject]
    private IMergeContext Context { get; set; } = null!;

    /// <summary>An item's net is gone; the payload names the payment, if there was one.</summary>
    public void UnlockLockItem(MergeItemRecord item, string source, string? payload) =>
        KTS.LogEvent("locked_item_unlock", WithPayload(payload, new()
        {
            ["item"] = item.Reference,
            ["item_name"] = NameOf(item.Reference),
            ["source"] = source,
            ["object_x"] = item.Position.X,
            ["object_y"] = item.Position.Y,
        }));

    /// <summary>No fog and no net is left on the board.</summary>
    public void UnlockAllLockItems() => KTS.LogEvent("locked_item_clean_all");

    public void HintDisplayedEvent(MergeHintType type) => TrackHint("help_merge_board_displayed", type);

    public void HintUsedEvent(MergeHintType type) => TrackHint("help_merge_board_used", type);

    /// <summary>
    /// The texts are independent of the enum, so renaming a member leaves the reports unchanged. A
    /// type without a case is still reported, as incorrect_type, instead of throwing.
    /// </summary>
    private static string NameOf(MergeHintType type) => type switch
    {
        MergeHintType.MergeItems => "merge",
        MergeHintType.StoreTap => "storage",
        MergeHintType.Inventory => "inventory",
        MergeHintType.HomeButton => "expedition",
        MergeHintType.LootboxTap => "lootbox",
        MergeHintType.GeneratorTap => "generator",
        _ => "incorrect_type",
    };

    private void TrackHint(string name, MergeHintType type) => KTS.LogEvent(name, new() { ["type"] = NameOf(type) });

    /// <summary>
    /// Adds to the dictionary it is given and returns the same one, so it can wrap a fresh
    /// initializer. The properties must not hold the key payload yet, since Add throws on a
    /// duplicate.
    /// </summary>
    private static OrderedDictionary<string, object?> WithPayload(string? payload, OrderedDictionary<string, object?> properties)
    {
        if (!string.IsNullOrEmpty(payload))
        {
            properties.Add("payload", payload);
        }

        return properties;
    }

    private string? NameOf(ItemReference item) => ItemManager.Transcribe(item);
}
