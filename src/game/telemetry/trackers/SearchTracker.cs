/*
 * Logs a click_search event for each search. Both public overloads end in Track; the one for items
 * has ItemManager turn the item into text first.
 */
using Core.Analytics;
using Core.Items;
using Game.Search;

namespace Game.Analytics;

/// <summary>Reports what players look for, and where they ask.</summary>
public sealed class SearchTracker : ISearchTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    [Inject]
    private ItemManager ItemManager { get; set; } = null!;

    public void TrackSearch(ItemReference item, string source) => Track(SearchKind.Item, ItemManager.Transcribe(item), source);

    public void TrackSearch(SearchKind kind, string target, string source) => Track(kind, target, source);

    /// <summary>
    /// Invariant lowercasing keeps the type the same in every language setting, so Item is always
    /// sent as item.
    /// </summary>
    private void Track(SearchKind kind, string? target, string source) => KTS.LogEvent("click_search", new()
    {
        ["type"] = kind.ToString().ToLowerInvariant(),
        ["target"] = target,
        ["source"] = source,
    });
}
