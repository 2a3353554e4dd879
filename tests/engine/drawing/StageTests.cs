/*
 * Checks in which order the stage draws its components. Each Mark writes the name of its scene
 * object into the shared list _drawn when it is painted. AssertDrawn empties that list, takes a
 * snapshot to force one drawing and compares the names. Add puts marks into the scene that is
 * active at the moment of the call. The test of preparing a picture goes another way and draws
 * through the loop onto a surface of its own.
 */
using System.Collections.Concurrent;
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

public sealed class StageTests : LoopFixture
{
    private readonly List<string> _drawn = [];

    private static Scene Scene => LoadedScenes.Current.Active;

    [Fact]
    public void Layers_come_first_then_orders_then_the_tree()
    {
        // The layer outweighs the order: "floor" with 99 in Ground comes first, "sky" with -5
        // comes last. Equal orders follow the tree, so "leaf" stands right behind its parent and
        // before "bush".
        Add("sky", SortingLayer.Middleground, -5);
        var tree = Add("tree", order: 1);
        Add("bush", order: 1);
        Add("floor", SortingLayer.Ground, 99);
        Add("leaf", parent: tree, order: 1);
        AssertDrawn("floor", "tree", "leaf", "bush", "sky");

        tree.Transform.SetLast();
        AssertDrawn("floor", "bush", "tree", "leaf", "sky");

        // A child does not take over its parent's order. At 0 "tree" goes first, while "leaf"
        // keeps its 1 and ties with "bush", which now stands earlier in the tree.
        tree.SortingOrder = 0;
        AssertDrawn("floor", "tree", "bush", "leaf", "sky");
    }

    [Fact]
    public void What_will_fill_the_screen_is_drawn_by_other_processors_before_it_appears()
    {
        // Several threads may paint at once, so the ids go into a collection that allows it.
        var painters = new ConcurrentBag<int>();
        var backdrop = new Picture { Size = new Vector2(64), Draw = _ => painters.Add(Environment.CurrentManagedThreadId) };
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        Loop.Draw = () => Stage.Current.Draw(surface.Canvas, isInWindow: true);
        Frames(1);
        var prepared = Stage.Current.Prepare(backdrop, backdrop.Size);
        Assert.False(prepared.IsCompleted);
        // The preparation needs the loop to go on, so each poll runs a frame before it looks.
        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                Frames(1);
                return prepared.IsCompleted;
            },
            TimeSpan.FromSeconds(30)));
        Assert.DoesNotContain(Environment.CurrentManagedThreadId, painters);
        Assert.True(Stage.Current.Prepare(backdrop, backdrop.Size).IsCompleted);
    }

    [Fact]
    public void A_group_is_drawn_as_one_whatever_its_members_say()
    {
        var body = Add("body", order: 7);
        Add("hat", parent: body, order: 9);
        Add("shadow", SortingLayer.Ground, parent: body);
        var wall = Add("wall", order: 8);
        AssertDrawn("shadow", "body", "wall", "hat");

        // The order 20 moves the whole group behind "wall" with 8. Within the group, layers and
        // orders still decide.
        var group = body.SceneObject.Add(new SortingGroup { SortingOrder = 20 });
        AssertDrawn("wall", "shadow", "body", "hat");

        // As a member, "wall" is sorted by its own 8 between "body" with 7 and "hat" with 9.
        wall.Transform.SetParent(body.Transform);
        AssertDrawn("shadow", "body", "wall", "hat");

        wall.Transform.SetParent(null);
        group.IsEnabled = false;
        AssertDrawn("shadow", "body", "wall", "hat");

        group.Destroy();
        // The children "hat" and "shadow" go with their parent; "wall" stays because it was taken
        // out above.
        body.SceneObject.Destroy();
        AssertDrawn("wall");
    }

    [Fact]
    public void A_scene_is_seen_once_it_is_loaded()
    {
        Add("old");
        var next = new Scene("next");
        next.Create("new").Add(new Mark { Drawn = _drawn });
        AssertDrawn("old");

        LoadedScenes.Current.Replace(next);
        AssertDrawn("new");
    }

    private Mark Add(string name, SortingLayer layer = SortingLayer.Default, int order = 0, Mark? parent = null)
    {
        var mark = Scene.Create(name).Add(new Mark { Drawn = _drawn, SortingLayer = layer, SortingOrder = order });
        mark.Transform.SetParent(parent?.Transform);
        return mark;
    }

    private void AssertDrawn(params string[] names)
    {
        _drawn.Clear();
        // Only the drawing matters here, so the image is thrown away at once.
        Snapshot.Take().Dispose();
        Assert.Equal(names, _drawn);
    }

    private sealed class Mark : StageComponent
    {
        public required List<string> Drawn { get; init; }

        public override void Draw(Painter painter) => Drawn.Add(SceneObject.Name);
    }
}
