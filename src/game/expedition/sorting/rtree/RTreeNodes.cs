/*
 * Holds the two kinds of tree node: leaves with a value, and composites that cache the rectangle
 * and height of what lies below them. The cache is as good as the last Refresh, so whoever changes
 * a child must refresh its parents afterwards, lowest first.
 */
using System.Numerics;

namespace Game.Expedition.Utilities.RTree;

internal interface IRTreeNode<T>
{
    /// <summary>The smallest rectangle around all that lies in it.</summary>
    Bounds Rect { get; }

    /// <summary>How many nodes lie one below the other under this one.</summary>
    int Height { get; }
}

internal sealed class RTreeLeafNode<T>(Bounds rect, T value) : IRTreeNode<T>
{
    public Bounds Rect => rect;

    public T Value => value;

    public int Height => 0;
}

internal sealed class RTreeCompositeNode<T> : IRTreeNode<T>
{
    // Growing it by any rectangle gives that rectangle.
    private static readonly Bounds s_nothing = new(new Vector2(float.MaxValue), new Vector2(float.MinValue));

    private readonly List<IRTreeNode<T>> _childs;

    public RTreeCompositeNode(params List<IRTreeNode<T>> childs)
    {
        // The list is kept, not copied, so it must belong to this node alone.
        _childs = childs;
        Refresh();
    }

    public Bounds Rect { get; private set; }

    public int Height { get; private set; }

    /// <summary>
    /// Gives the node's own list. Splitting sorts and shortens it directly and has to call Refresh
    /// afterwards.
    /// </summary>
    public List<IRTreeNode<T>> Childs => _childs;

    public static Bounds Around(List<IRTreeNode<T>> nodes, int from, int to)
    {
        var rect = s_nothing;
        for (var i = from; i < to; i++)
        {
            rect = rect.Union(nodes[i].Rect);
        }

        return rect;
    }

    public void Insert(IRTreeNode<T> node)
    {
        _childs.Add(node);
        // Adding can only widen the rectangle, so the other children needn't be measured again.
        Rect = Rect.Union(node.Rect);
        Height = Math.Max(Height, node.Height + 1);
    }

    public void Remove(IRTreeNode<T> node)
    {
        _childs.Remove(node);
        Refresh();
    }

    public void Refresh()
    {
        Rect = Around(_childs, 0, _childs.Count);
        // A node without children ends with height 0 and the rectangle s_nothing.
        Height = 0;
        foreach (var child in _childs)
        {
            Height = Math.Max(Height, child.Height + 1);
        }
    }
}
