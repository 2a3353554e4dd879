/*
 * Stores values under rectangles in nested nodes, so that a search can pass over a whole branch
 * whose rectangle misses the one asked for. The root is either null or a composite node with
 * children, and insertion and removal both keep it so. Nodes cache their rectangles, so each
 * change is followed by a refresh on the way back up to the root.
 */
using Core.Common.Scopes;

namespace Game.Expedition.Utilities.RTree;

/// <summary>Finds the values whose rectangles overlap another one without looking at all of them.</summary>
public sealed partial class RTree<T>(int maxEntriesInNode)
{
    private const float Degenerate = 1e-9f;

    private readonly int _maxEntriesInNode = maxEntriesInNode;
    private RTreeCompositeNode<T>? _root;

    /// <summary>How many nodes lie one below the other; -1 when the tree is empty.</summary>
    public int Height => _root?.Height ?? -1;

    public void Clear() => _root = null;

    public void Insert(Bounds rect, T value)
    {
        // Such a rectangle is only reported; the value is still put in.
        if (rect.Size.X < Degenerate || rect.Size.Y < Degenerate)
        {
            Log.Warning($"There is try to insert degenerate rect {rect} for value {value}");
        }

        var leaf = new RTreeLeafNode<T>(rect, value);
        if (_root is null)
        {
            // Even a single leaf gets a composite node around it, so the code that descends and
            // splits never meets a leaf as root.
            _root = new RTreeCompositeNode<T>(leaf);
            return;
        }

        using var scope = StackScope<RTreeCompositeNode<T>>.Create(out var way);
        Descend(rect, way);
        Insert(leaf, way);
    }

    /// <summary>Takes a value out again, given the rectangle under which it was put in.</summary>
    public bool Remove(Bounds rect, T value)
    {
        if (_root is null || !Remove(_root, rect, value))
        {
            return false;
        }

        // An empty root is dropped, because choosing a child on the next descent needs at least
        // one.
        if (_root.Childs.Count == 0)
        {
            _root = null;
        }

        return true;
    }

    /// <summary>Adds all values to the result whose rectangles share some area with this one.</summary>
    public bool GetIntersectedElementsNonAlloc(Bounds rect, List<T> result)
    {
        if (_root is null || !_root.Rect.Overlaps(rect))
        {
            return false;
        }

        // Results are added to what the list already holds; the queue keeps the branches still to
        // be searched.
        using var scope = QueueScope<RTreeCompositeNode<T>>.Create(out var queue);
        queue.Enqueue(_root);
        while (queue.TryDequeue(out var node))
        {
            foreach (var child in node.Childs)
            {
                if (!child.Rect.Overlaps(rect))
                {
                    continue;
                }

                if (child is RTreeLeafNode<T> leaf)
                {
                    result.Add(leaf.Value);
                }
                else
                {
                    queue.Enqueue((RTreeCompositeNode<T>)child);
                }
            }
        }

        return result.Count > 0;
    }

    /// <summary>
    /// The rectangle only guides the way down, while the leaf is recognised by its value alone. A
    /// rectangle other than the one used for insertion may therefore miss the right branch.
    /// Touching is enough, so that values without any area are found too.
    /// </summary>
    private static bool Remove(RTreeCompositeNode<T> node, Bounds rect, T value)
    {
        foreach (var child in node.Childs)
        {
            if (child is RTreeLeafNode<T> leaf)
            {
                if (EqualityComparer<T>.Default.Equals(leaf.Value, value))
                {
                    // Changing the list during the loop does no harm only because the method
                    // returns at once.
                    node.Remove(leaf);
                    return true;
                }
            }
            else if (child.Rect.Touches(rect) && Remove((RTreeCompositeNode<T>)child, rect, value))
            {
                if (((RTreeCompositeNode<T>)child).Childs.Count == 0)
                {
                    // A child left empty is taken out, which may empty this node in turn; the
                    // caller one level up then does the same.
                    node.Remove(child);
                }
                else
                {
                    node.Refresh();
                }

                return true;
            }
        }

        return false;
    }
}
