using Core.Analytics;
using Core.Purchasing.Inventory;

namespace Bank;

/// <summary>Reports what players see in the shop, and what they do there.</summary>
public sealed class BankTracker
{
    [Inject]
    private KTS KTS { get; set; } = null!;

    /// <summary>Something about the whole window.</summary>
    public void Track(string @event, BankModel bank) => KTS.LogEvent(@event, new()
    {
        ["tab"] = bank.TabId,
        ["segment"] = bank.Segment,
        ["source"] = bank.Source,
        ["expand"] = bank.State == BankState.Unfolded,
    });

    /// <summary>Something about a tile.</summary>
    public void Track(string @event, BankPlace place, BankItem item) => Track(
        @event, place.Bank.TabId, place.Segment, item.Type.ToString().ToLowerInvariant(), item.ID, place.Bank.Source, place.State == BankState.Unfolded);

    /// <summary>Something about a tile that was tapped before the game was started again.</summary>
    public void Track(string @event, PurchaseTransaction goods) => Track(
        @event, goods.BankTab, goods.BankSegment, goods.BankItemType, goods.BankItemId, goods.BankSource, goods.BankExpanded);

    private void Track(string @event, string? tab, string? segment, string? type, string? item, string? source, bool isExpanded) => KTS.LogEvent(@event, new()
    {
        ["tab"] = tab,
        ["segment"] = segment,
        ["type"] = type,
        ["item"] = item,
        ["source"] = source,
        ["expand"] = isExpanded,
    });
}
