/*
 * Checks the geometry of transforms and canvas rectangles: how children follow their parents, what
 * a change of parent keeps, and how anchors set place and size. The tests need no frames, because
 * a change must show in the very next read. Places are compared through AssertNear, which allows
 * for rounding.
 */
using System.Numerics;

public class TransformTests : LoopFixture
{
    [Fact]
    public void A_child_follows_its_parents_place_turn_and_size()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child").Transform;
        child.SetParent(parent);
        child.LocalPosition = new Vector3(1, 0, 2);
        AssertNear(new Vector3(1, 0, 2), child.Position);

        parent.LocalPosition = new Vector3(10, 5, 1);
        parent.LocalEuler = new Vector3(0, 0, 90);
        parent.LocalScale = new Vector3(2);

        // The child's (1, 0, 2) is doubled to (2, 0, 4), turned by 90 degrees about z to (0, 2, 4)
        // and then moved by (10, 5, 1).
        AssertNear(new Vector3(10, 7, 5), child.Position);
        AssertNear(new Vector3(0, 0, 90), child.Euler);
        AssertNear(new Vector3(1, 0, 2), parent.ToLocal(child.Position));
    }

    [Fact]
    public void Whoever_watches_an_object_sees_every_move_of_its_parent()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child").Transform;
        child.SetParent(parent);
        for (var x = 1; x < 4; x++)
        {
            // Reset in each round, so that every single move has to set it again, although nobody
            // reads the child's position in between.
            child.HasChanged = false;
            parent.LocalPosition = new Vector3(x, 0, 0);
            Assert.True(child.HasChanged);
        }
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_values()
    {
        var parent = new SceneObject("parent").Transform;
        parent.LocalPosition = new Vector3(3, 4, 0);
        parent.LocalScale = new Vector3(2);
        var moved = new SceneObject("moved").Transform;
        var kept = new SceneObject("kept").Transform;
        moved.LocalPosition = kept.LocalPosition = Vector3.One;

        moved.SetParent(parent);
        kept.SetParent(parent, keepWorldPlace: false);

        AssertNear(Vector3.One, moved.Position);
        AssertNear(Vector3.One, moved.Scale);
        AssertNear(Vector3.One, kept.LocalPosition);
        // Keeping the local values lets the parent act on them: 1 × 2 + 3 = 5, 1 × 2 + 4 = 6 and 1
        // × 2 + 0 = 2.
        AssertNear(new Vector3(5, 6, 2), kept.Position);
    }

    [Fact]
    public void A_scale_of_zero_never_gives_infinity()
    {
        var flat = new SceneObject("flat").Transform;
        flat.LocalScale = new Vector3(1, 1, 0);

        // An axis with scale 0 can't be undone by division, so it gives 0 while the other axes
        // come through.
        AssertNear(new Vector3(4, 5, 0), flat.ToLocal(new Vector3(4, 5, 6)));

        flat.LocalScale = Vector3.Zero;
        AssertNear(Vector3.Zero, flat.ToLocal(new Vector3(4, 5, 6)));
    }

    [Fact]
    public void A_rectangle_is_held_by_its_anchors()
    {
        var parent = SceneObject.ForCanvas("parent").Rect;
        parent.SizeDelta = new Vector2(400, 200);
        var child = SceneObject.ForCanvas("child").Rect;
        child.SetParent(parent, keepWorldPlace: false);

        child.AnchorMin = Vector2.Zero;
        child.AnchorMax = Vector2.One;
        child.OffsetMin = new Vector2(10, 20);
        child.OffsetMax = new Vector2(-30, -40);
        // The anchors span the whole parent, so the offsets cut 10 + 30 from 400 and 20 + 40 from
        // 200. The edges lie at -190 and 170 across and at -80 and 60 upwards, which puts the
        // middle at -10 both ways.
        Assert.Equal(new Vector2(360, 140), child.Size);
        AssertNear(new Vector3(-10, -10, 0), child.LocalPosition);

        parent.SizeDelta = new Vector2(500, 200);
        Assert.Equal(new Vector2(460, 140), child.Size);

        child.AnchorMin = child.AnchorMax = child.Pivot = Vector2.One;
        child.AnchoredPosition = new Vector2(-5, -5);
        // Anchors and pivot are now the upper right corners; the parent's lies at (250, 100), and
        // 5 go off each way.
        AssertNear(new Vector3(245, 95, 0), child.Position);
    }

    [Fact]
    public void Siblings_keep_their_order_until_somebody_changes_it()
    {
        var parent = new SceneObject("parent").Transform;
        foreach (var name in (string[])["a", "b", "c"])
        {
            new SceneObject(name).Transform.SetParent(parent);
        }

        parent.Find("a")!.SetLast();
        // From a, b, c the first call makes b, c, a and this one c, b, a.
        parent.Find("c")!.SetFirst();

        Assert.Equal(["c", "b", "a"], parent.Children.Select(child => child.SceneObject.Name));
        // A parent can't become the child of its own child, as that would close a circle.
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(parent.Find("a")));
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"Expected {expected}, got {actual}.");
}
