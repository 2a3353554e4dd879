/*
 * Sends one analytics event for each showing, hiding and search of the journal; the popup calls
 * it, and a search carries the chain's title as its target.
 */
using Core.Analytics;
using Game.Merge.Configs;

namespace Game.Journal;

/// <summary>Reports how players use the journal.</summary>
public sealed class ItemsJournalTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    public void Show() => KTS.LogEvent("journal_show");

    public void Hide() => KTS.LogEvent("journal_hide");

    public void Search(MergeChainConfig chain) => KTS.LogEvent("journal_search", new() { ["target"] = chain.Title });
}
