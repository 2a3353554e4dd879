using Core.Items;

namespace Game.Journal;

/// <summary>One stage of a chain.</summary>
/// <param name="Number">Counted from 1.</param>
/// <param name="IsVisibleArrow">Whether an arrow leads here from the stage before, in the same row.</param>
/// <param name="IsEnable">Whether the player has ever had the item here.</param>
/// <param name="Reference">The item itself.</param>
public sealed record ItemsJournalItemModel(int Number, bool IsVisibleArrow, bool IsEnable, ItemReference Reference);
