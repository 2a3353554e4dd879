/*
 * Tests a tree that finds rectangles by overlap, first its growth and shrinking, then its answers
 * against a plain look through a dictionary. Both tests use one kind of tree with room for six
 * entries in a node, and removal needs the same bounds that were inserted.
 */
using System.Numerics;
using Engine.Scenes;
using Game.Expedition.Utilities.RTree;

public sealed class RTreeTests
{
    private readonly RTree<int> _tree = new(6);

    [Fact]
    public void A_full_node_is_divided_and_an_empty_tree_has_no_height()
    {
        Assert.Equal(-1, _tree.Height);
        for (var i = 0; i < 6; i++)
        {
            _tree.Insert(Square(i * 3), i);
        }

        // Six entries fit into one node; the seventh divides it and adds a level.
        Assert.Equal(1, _tree.Height);
        _tree.Insert(Square(30), 6);
        Assert.Equal(2, _tree.Height);

        for (var i = 0; i < 7; i++)
        {
            Assert.True(_tree.Remove(Square(i == 6 ? 30 : i * 3), i));
        }

        Assert.Equal(-1, _tree.Height);
        Assert.False(_tree.Remove(Square(0), 0));
    }

    [Fact]
    public void It_finds_what_a_look_at_everything_finds()
    {
        var random = new Random(7);
        var all = new Dictionary<int, Bounds>();
        for (var i = 0; i < 3000; i++)
        {
            // Two inserts for each removal, so there is something to remove each time and the tree
            // keeps growing, to 1000 entries in the end.
            if (i % 3 == 2)
            {
                var (gone, rect) = all.ElementAt(random.Next(all.Count));
                Assert.True(_tree.Remove(rect, gone));
                all.Remove(gone);
            }
            else
            {
                // Some have no width: they are found by what spans across them.
                var corner = new Vector2(random.Next(-40, 40), random.Next(-40, 40)) / 2;
                // In half units: widths from 0 to 4 and heights from 0.5 to 4.
                all.Add(i, Bounds.FromCorner(corner, new Vector2(random.Next(0, 9), random.Next(1, 9)) / 2));
                _tree.Insert(all[i], i);
            }

            var searched = Bounds.FromCorner(new Vector2(random.Next(-20, 20), random.Next(-20, 20)), new Vector2(3, 2));
            var found = new List<int>();
            Assert.Equal(all.Values.Any(searched.Overlaps), _tree.GetIntersectedElementsNonAlloc(searched, found));
            // Both sides are sorted because the order in which the tree finds things does not
            // matter.
            Assert.Equal(all.Where(pair => searched.Overlaps(pair.Value)).Select(pair => pair.Key).Order(), found.Order());
        }
    }

    private static Bounds Square(float x) => Bounds.FromCorner(new Vector2(x, 0), Vector2.One);
}
