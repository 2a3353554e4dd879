namespace Game.Expedition.Utilities.RTree;

/// <summary>Where a new rectangle goes, and how full nodes are divided.</summary>
public sealed partial class RTree<T>
{
    private const float SameArea = 1e-4f;

    /// <summary>Goes down to where the rectangle makes the nodes grow least.</summary>
    private void Descend(Bounds rect, Stack<RTreeCompositeNode<T>> way)
    {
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
        var best = node.Childs[0];
        var bestArea = best.Rect.Union(rect).GetArea();
        for (var i = 1; i < node.Childs.Count; i++)
        {
            var child = node.Childs[i];
            var area = child.Rect.Union(rect).GetArea();
            var isSmallerAmongEquals = Math.Abs(area - bestArea) < SameArea && best.Rect.GetArea() < child.Rect.GetArea();
            if (area <= bestArea && !isSmallerAmongEquals)
            {
                (best, bestArea) = (child, area);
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

        node.Refresh();
        while (way.TryPop(out var above))
        {
            above.Refresh();
        }
    }

    /// <summary>Divides a node so that its halves overlap least, and takes one of them out.</summary>
    private static RTreeCompositeNode<T> Split(RTreeCompositeNode<T> node)
    {
        var childs = node.Childs;
        childs.Sort(static (a, b) => a.Rect.Max.X.CompareTo(b.Rect.Max.X));
        var (place, bestOverlap, bestTotal) = (0, float.MaxValue, float.MaxValue);
        for (var i = 1; i < childs.Count; i++)
        {
            var left = RTreeCompositeNode<T>.Around(childs, 0, i);
            var right = RTreeCompositeNode<T>.Around(childs, i, childs.Count);
            var overlap = left.Insersect(right).GetArea();
            var total = left.GetArea() + right.GetArea();
            if (place == 0 || overlap < bestOverlap || (Math.Abs(overlap - bestOverlap) < SameArea && total < bestTotal))
            {
                (place, bestOverlap, bestTotal) = (i, overlap, total);
            }
        }

        var half = new RTreeCompositeNode<T>(childs.GetRange(place, childs.Count - place));
        childs.RemoveRange(place, childs.Count - place);
        node.Refresh();
        return half;
    }
}
