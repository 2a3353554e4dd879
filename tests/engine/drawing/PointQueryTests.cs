/*
 * Checks which points shapes contain and which shapes PointQuery finds at a point. Shapes are
 * added to the active scene, which is looked up anew at each use.
 */
using System.Numerics;
using Engine.Drawing;

public sealed class PointQueryTests : LoopFixture
{
    private static Scene Scene => LoadedScenes.Current.Active;

    [Theory]
    [InlineData(0, 0.9f, false)]
    [InlineData(1.5f, 0.6f, true)]
    [InlineData(-1.5f, 0.6f, true)]
    [InlineData(0, -0.5f, true)]
    [InlineData(2.5f, 0, false)]
    public void A_hollow_polygon_is_hit_within_its_outline(float x, float y, bool isHit)
    {
        // A heart with a notch down to (0, 0.2) between humps at (-1.5, 1) and (1.5, 1). The point
        // (0, 0.9) lies in the notch, so a test against the convex hull would wrongly hit it.
        var shape = Scene.Create("Heart").Add(new PolygonShape
        {
            Points = [new(0, -1), new(2, 0), new(1.5f, 1), new(0, 0.2f), new(-1.5f, 1), new(-2, 0)],
        });

        Assert.Equal(isHit, shape.Contains(new Vector2(x, y)));
    }

    [Fact]
    public void Shapes_follow_their_objects()
    {
        var box = Scene.Create("Box").Add(new BoxShape { Size = new Vector2(4, 2), Offset = new Vector2(0, 1) });
        box.Transform.Position = new Vector3(10, 0, 0);
        box.Transform.LocalScale = new Vector3(2);
        // Scale 2 makes the box 8 by 4 and lifts its middle to (10, 2), as the offset is scaled
        // too. It covers 6 to 14 and 0 to 4.
        Assert.True(box.Contains(new Vector2(13.9f, 3.9f)));
        Assert.False(box.Contains(new Vector2(10, -0.1f)));

        // A scale of zero can't be inverted, so even the object's own position must count as a
        // miss.
        box.Transform.LocalScale = Vector3.Zero;
        Assert.False(box.Contains(new Vector2(10, 0)));
    }

    [Fact]
    public void Only_active_shapes_of_the_layers_are_found_and_triggers_on_request()
    {
        var first = Add("first");
        var area = Add("area");
        area.SceneObject.Layer = Layer.Technical;
        var trigger = Add("trigger");
        trigger.IsTrigger = true;
        Add("off").IsEnabled = false;
        Add("hidden").SceneObject.SetActive(false);
        Add("far").Transform.Position = new Vector3(9, 9, 0);
        var last = Add("last");

        // The point is about 0.71 from the middle of the circles, within their radius of 1, except
        // for the far one. The lists are compared in order, so shapes must come back as they were
        // created.
        Assert.Equal([first, last], Find(Layer.Default));
        Assert.Equal([first, area, last], Find(Layer.Default | Layer.Technical));
        Assert.Equal([first, trigger, last], Find(Layer.Default, withTriggers: true));
    }

    private static Shape Add(string name) => Scene.Create(name).Add(new CircleShape { Radius = 1 });

    private static List<Shape> Find(Layer layers, bool withTriggers = false)
    {
        var found = new List<Shape>();
        PointQuery.FindAll(new Vector2(0.5f, 0.5f), layers, found, withTriggers);
        return found;
    }
}
