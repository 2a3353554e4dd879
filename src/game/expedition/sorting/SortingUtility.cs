/*
 * Keeps map targets drawn from back to front according to who lies behind whom.
 * ResolveDependencies asks the tree and the list of movable targets for partners, lets each pair
 * note its relation on both sides, and collects the pairs whose relation is new. From these
 * relations SortAll builds the whole order, while SortOnlyChanges works through the collected
 * pairs and sorts again only the stretch between two that stand wrongly. Both walks mark targets
 * with InternalIsUsed, and the mending also relies on InternalSortIndex matching the place in the
 * list.
 */
using Core.Common.Scopes;
using Game.Expedition.Utilities.RTree;

namespace Game.Expedition.Sorting;

/// <summary>Finds out who lies before whom, and puts everyone in an order in which that is so.</summary>
public static class SortingUtility
{
    // Room for what belongs to a thing and lies just behind or before it.
    private const int OrdersBetween = 3;

    /// <summary>Compares a target with all that overlap it. New relations are noted as changes.</summary>
    public static bool ResolveDependencies(
        SortingTarget target, List<SortingTarget> movable, RTree<SortingTarget> notMovable, List<SortChange> changes)
    {
        // The list may already hold pairs from other targets, so only what is added from here on
        // counts for the answer.
        var count = changes.Count;
        using var scope = ListScope<SortingTarget>.Create(out var overlapping);
        target.RefreshRect();
        notMovable.GetIntersectedElementsNonAlloc(target.Rect, overlapping);
        CompareWithAll(target, overlapping, changes);
        // Movable targets are gone through one by one, without a look at their rectangles here.
        // The target itself may be among them, which CompareWithAll skips.
        CompareWithAll(target, movable, changes);
        return changes.Count > count;
    }

    /// <summary>Notes which of two lies before the other, and answers whether that is new.</summary>
    public static bool CompareSortingTargets(SortingTarget target, SortingTarget other)
    {
        if (target.SortingLayer != other.SortingLayer)
        {
            return false;
        }

        // A positive result means that the target lies before the other. The single | makes both
        // calls even when the first gives true; with || the second target would not learn of the
        // relation.
        return SortingTarget.CompareIsoSorters(target, other) switch
        {
            > 0 => target.AddBackgroundDependency(other) | other.AddForegroundDependency(target),
            < 0 => target.AddForegroundDependency(other) | other.AddBackgroundDependency(target),
            _ => false,
        };
    }

    /// <summary>Fills the list from back to front. Where targets lie in a ring before each other, the first comes last.</summary>
    public static void SortAll(List<SortingTarget> targets, List<SortingTarget> sorted)
    {
        sorted.Clear();
        foreach (var target in targets)
        {
            target.InternalIsUsed = false;
        }

        foreach (var target in targets)
        {
            if (!target.InternalIsUsed)
            {
                TopologicalSort(target, sorted);
            }
        }

        RefreshSortingOrder(sorted, 0, sorted.Count);
    }

    /// <summary>Mends only the parts of the order in which one of the changed pairs stands the wrong way round.</summary>
    public static void SortOnlyChanges(List<SortChange> changes, List<SortingTarget> sorted)
    {
        var isIndexStale = true;
        foreach (var (a, b) in changes)
        {
            // The relation is read afresh, since it may have turned round or gone after the pair
            // was noted. A pair without any relation is passed over.
            var isBefore = a.HasBackgroundDependency(b);
            if (!isBefore && !b.HasBackgroundDependency(a))
            {
                continue;
            }

            // Numbering runs through the whole list, so it is repeated only after a stretch was
            // really rearranged.
            if (isIndexStale)
            {
                for (var i = 0; i < sorted.Count; i++)
                {
                    sorted[i].InternalSortIndex = i;
                }
            }

            isIndexStale = isBefore ? ApplySortChange(a, b, sorted) : ApplySortChange(b, a, sorted);
        }

        changes.Clear();
    }

    private static void CompareWithAll(SortingTarget target, List<SortingTarget> others, List<SortChange> changes)
    {
        foreach (var other in others)
        {
            if (!ReferenceEquals(other, target) && CompareSortingTargets(target, other))
            {
                changes.Add(new SortChange(target, other));
            }
        }
    }

    private static void TopologicalSort(SortingTarget target, List<SortingTarget> sorted)
    {
        // Marked before going deeper, so that a ring ends here instead of recursing for ever. If A
        // and B lie behind each other and A is first, B finds A marked and is added, then A.
        target.InternalIsUsed = true;
        foreach (var behind in target.BackgroundDependencies)
        {
            if (!behind.InternalIsUsed)
            {
                TopologicalSort(behind, sorted);
            }
        }

        sorted.Add(target);
    }

    private static bool ApplySortChange(SortingTarget front, SortingTarget back, List<SortingTarget> sorted)
    {
        // The front one already comes later in the list, so nothing moves and the indexes stay
        // valid.
        if (front.InternalSortIndex >= back.InternalSortIndex)
        {
            return false;
        }

        // The end is exclusive. With the front one at 2 and the back one at 5, places 2 to 5 are
        // sorted again, from 2 up to but not including 6.
        var (from, to) = (front.InternalSortIndex, back.InternalSortIndex + 1);
        SortAllOnSegment(from, to, sorted);
        RefreshSortingOrder(sorted, from, to);
        return true;
    }

    private static void SortAllOnSegment(int left, int right, List<SortingTarget> sorted)
    {
        using var scope = ListScope<SortingTarget>.Create(out var segment);
        for (var i = left; i < right; i++)
        {
            sorted[i].InternalIsUsed = false;
        }

        for (var i = left; i < right; i++)
        {
            if (!sorted[i].InternalIsUsed)
            {
                TopologicalSortOnSegment(sorted[i], left, right, segment);
            }
        }

        // Written back only now, because the walk above reads the list while it collects. Each
        // target of the stretch was collected once, so the segment fills it exactly.
        for (var i = left; i < right; i++)
        {
            sorted[i] = segment[i - left];
        }
    }

    private static void TopologicalSortOnSegment(SortingTarget target, int left, int right, List<SortingTarget> segment)
    {
        target.InternalIsUsed = true;
        foreach (var behind in target.BackgroundDependencies)
        {
            // Targets outside the stretch keep their places, so the walk doesn't pass through
            // them. This needs indexes that were fresh when the stretch was chosen.
            if (!behind.InternalIsUsed && behind.InternalSortIndex >= left && behind.InternalSortIndex < right)
            {
                TopologicalSortOnSegment(behind, left, right, segment);
            }
        }

        segment.Add(target);
    }

    private static void RefreshSortingOrder(List<SortingTarget> sorted, int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            // Places 0, 1 and 2 get the orders 1, 4 and 7, which leaves two numbers free between
            // neighbours.
            sorted[i].SetSortingOrder((OrdersBetween * i) + 1);
        }
    }
}
