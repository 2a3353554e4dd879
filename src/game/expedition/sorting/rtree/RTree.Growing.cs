/*
 * Adds a leaf to the tree and keeps its nodes within their limit. Descend records the path from
 * the root to a bottom node, and Insert climbs back along that path, splitting what is too full
 * and handing the new half to the parent. When the root itself splits, a new root is put above
 * both halves, so the tree grows at its top and its leaves stay equally deep.
 */
namespace Game.Expedition.Utilities.RTree;

/// <summary>Where a new rectangle goes, and how full nodes are divided.</summary>
public sealed partial class RTree<T>
{
    /// <summary>
    /// Areas that differ by less than this count as equal, so that rounding doesn't decide and the
    /// next criterion does.
    /// </summary>
    private const float SameArea = 1e-4f;

    private static readonly Comparison<IRTreeNode<T>> s_byTop = (a, b) => a.Rect.Max.Y.CompareTo(b.Rect.Max.Y);
    private static readonly Comparison<IRTreeNode<T>> s_byRight = (a, b) => a.Rect.Max.X.CompareTo(b.Rect.Max.X);

    /// <summary>Goes down to where the rectangle makes the nodes grow least.</summary>
    private void Descend(Bounds rect, Stack<RTreeCompositeNode<T>> way)
    {
        // The cast gives null when the chosen child is a leaf, which ends the loop. So the last
        // node pushed is a bottom node, whether it has room or is full.
        for (var node = _root; node is not null; node = ChooseChild(node, rect) as RTreeCompositeNode<T>)
        {
            way.Push(node);
            if (node.Height <= 1 && node.Childs.Count < _maxEntriesInNode)
            {
                return;
            }
        }
    }

    private static IRTreeNode<T> ChooseChild(RTreeCompositeNode<T> node, Bounds rect)
    {
        var (best, bestGrowth, bestArea) = (node.Childs[0], float.MaxValue, float.MaxValue);
        foreach (var child in node.Childs)
        {
            var area = child.Rect.GetArea();
            var growth = child.Rect.Union(rect).GetArea() - area;
            // Least growth wins, and among equals the smaller area. If two children of area 4 and
            // 9 both hold the rectangle already, both grow by 0 and the one of area 4 is taken.
            if (growth < bestGrowth - SameArea || (growth < bestGrowth + SameArea && area < bestArea))
            {
                (best, bestGrowth, bestArea) = (child, growth, area);
            }
        }

        return best;
    }

    private void Insert(IRTreeNode<T> added, Stack<RTreeCompositeNode<T>> way)
    {
        var node = way.Pop();
        node.Insert(added);
        while (node.Childs.Count > _maxEntriesInNode)
        {
            var half = Split(node);
            if (!way.TryPop(out var parent))
            {
                _root = new RTreeCompositeNode<T>(node, half);
                return;
            }

            node = parent;
            node.Insert(half);
        }

        // From the bottom up, since a node's rectangle and height are computed from those of its
        // children.
        node.Refresh();
        while (way.TryPop(out var above))
        {
            above.Refresh();
        }
    }

    /// <summary>Divides a node so that its halves overlap least, and takes one of them out.</summary>
    private RTreeCompositeNode<T> Split(RTreeCompositeNode<T> node)
    {
        var childs = node.Childs;
        childs.Sort(s_byTop);
        var best = FindSplit(childs);
        childs.Sort(s_byRight);
        var acrossWidth = FindSplit(childs);
        if (acrossWidth.IsBetterThan(best))
        {
            best = acrossWidth;
        }
        else
        {
            // The place that was found holds only for the order in which it was found, and the
            // list is now sorted by the right edge.
            childs.Sort(s_byTop);
        }

        var half = new RTreeCompositeNode<T>(childs.GetRange(best.Place, childs.Count - best.Place));
        childs.RemoveRange(best.Place, childs.Count - best.Place);
        node.Refresh();
        return half;
    }

    private Division FindSplit(List<IRTreeNode<T>> childs)
    {
        // Each half gets at least a third of the limit, and never less than one child. With a
        // limit of 9, a node of 10 is tried at places 3 to 7.
        var fewest = Math.Max(1, _maxEntriesInNode / 3);
        var best = new Division(0, float.MaxValue, float.MaxValue);
        for (var i = fewest; i <= childs.Count - fewest; i++)
        {
            var left = RTreeCompositeNode<T>.Around(childs, 0, i);
            var right = RTreeCompositeNode<T>.Around(childs, i, childs.Count);
            var division = new Division(i, left.Insersect(right).GetArea(), left.GetArea() + right.GetArea());
            if (division.IsBetterThan(best))
            {
                best = division;
            }
        }

        return best;
    }

    private readonly record struct Division(int Place, float Overlap, float Total)
    {
        /// <summary>
        /// Overlap decides first, since a search must enter both halves where they overlap; the
        /// summed area only breaks a tie.
        /// </summary>
        public bool IsBetterThan(Division other) =>
            Overlap < other.Overlap - SameArea || (Overlap < other.Overlap + SameArea && Total < other.Total);
    }
}
