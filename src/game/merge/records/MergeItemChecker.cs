/*
 * Answers questions about a board item's locks and visibility from the components it carries at
 * that moment; three tests look for one component each, and the others combine them.
 */
using Game.Merge.Data;

namespace Game.Merge;

/// <summary>What an item's components say about it.</summary>
public static class MergeItemChecker
{
    public static bool IsLocked(this MergeItemRecord item) => item.HasComponent<LockedItemComponent>();

    public static bool IsHidden(this MergeItemRecord item) => item.HasComponent<HiddenItemComponent>();

    public static bool IsRestricted(this MergeItemRecord item) => item.HasComponent<RestrictedItemComponent>();

    public static bool IsLockedOrHidden(this MergeItemRecord item) => item.IsHidden() || item.IsLocked();

    public static bool IsSomehowLocked(this MergeItemRecord item) => item.IsLockedOrHidden() || item.IsRestricted();

    public static bool NotLocked(this MergeItemRecord item) => !item.IsSomehowLocked();

    /// <summary>
    /// Being locked doesn't count here: an item with only LockedItemComponent is visible, although
    /// NotLocked is false for it.
    /// </summary>
    public static bool IsVisible(this MergeItemRecord item) => !item.IsHidden() && !item.IsRestricted();
}
