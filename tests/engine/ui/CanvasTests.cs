/*
 * Checks the size of the canvas, its place in the world and the docking of elements along its
 * edges. A root canvas follows the window and the camera, whereas one inside another canvas is
 * sized like an ordinary element. The tests mostly change the window, the camera or the tree and
 * read positions straight away, without running a frame.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Ui;

public class CanvasTests : CanvasFixture
{
    /// <summary>
    /// The canvas is never smaller than 2048 by 1536; the tighter side sets the scale. For 1792 by
    /// 768 that is min(0.875, 0.5) = 0.5, which gives 3584 by 1536.
    /// </summary>
    [Theory]
    [InlineData(1536, 1152, 2048, 1536, "4:3")]
    [InlineData(3584, 1536, 3584, 1536, "21:9")]
    [InlineData(1792, 768, 3584, 1536, "21:9 and small")]
    [InlineData(1024, 1536, 2048, 3072, "narrower than 4:3, where the canvas grows in height instead")]
    public void It_fills_the_window_at_any_size(int width, int height, float expectedWidth, float expectedHeight, string window)
    {
        var corner = Canvas.Child("corner").Anchor(1, 1).Pivot(1, 1);

        Screen.Resize(width, height);

        Assert.True(new Vector2(expectedWidth, expectedHeight) == Canvas.Element.Rect.Size, window);
        var upperRight = Vector2.Transform(corner.Element.Rect.Rect.Max, corner.Element.Transform.ToSpace);
        // Pixels count downwards from the top, so the upper right corner is at y = 0.
        Assert.Equal(new Vector2(width, 0), CanvasSpace.ToPixels(upperRight));
    }

    [Fact]
    public void Put_into_another_canvas_it_is_an_element_like_any_other()
    {
        var view = Ui.New("loading screen").Canvas();
        Loop.Scenes.Persistent.Add(view);
        Assert.Equal(CanvasSpace.Size, view.Element.Rect.Size);

        // From here on the size comes from the parent and the anchors, so the margin of 100 takes
        // effect.
        view.Element.Transform.SetParent(Canvas.Element.Transform, keepWorldPlace: false);
        view.Fill(left: 100);

        Assert.Equal(CanvasSpace.Size - new Vector2(100, 0), view.Element.Rect.Size);
        Assert.Same(Canvas.Element.Transform.Space, view.Element.Transform.Space);
    }

    [Fact]
    public void Its_elements_are_where_the_map_lies_under_them_however_the_camera_moves()
    {
        var button = Canvas.Child("button").At(768, 0).Element.Transform;
        var camera = Loop.Scenes.Active.Create("camera").Add<Camera>();
        camera.Size = 10;
        // The camera's Size is half its height and matches the canvas's 768 units, so an element
        // 768 from the middle lies 10 world units away.
        Assert.Equal(new Vector3(10, 0, 0), button.Position);

        camera.Transform.Position = new Vector3(5, 3, 0);
        camera.Size = 5;
        // 5 + 768 * 5 / 768 = 10. The reverse below turns 8 - 3 = 5 world units back into 768.
        Assert.Equal(new Vector3(10, 3, 0), button.Position);

        button.Position = new Vector3(5, 8, 0);
        Assert.Equal(new Vector3(0, 768, 0), button.LocalPosition);
    }

    /// <summary>
    /// The canvas ends at 1024 and 768 from its middle. A margin of 10 gives -1014 at the left, and
    /// the thickness of 100 leads to -914.
    /// </summary>
    [Theory]
    [InlineData(Edge.Left, -1014, -758, -914, 758)]
    [InlineData(Edge.Top, -1014, 658, 1014, 758)]
    [InlineData(Edge.Right, 914, -758, 1014, 758)]
    [InlineData(Edge.Bottom, -1014, -758, 1014, -658)]
    public void A_docked_element_lies_along_its_edge(Edge edge, float left, float bottom, float right, float top)
    {
        var bar = Canvas.Child("bar").Dock(edge, thickness: 100, margin: 10).Element;

        Assert.Equal(
            new Bounds(new Vector2(left, bottom), new Vector2(right, top)),
            bar.Rect.Rect.Transform(bar.Transform.ToSpace));
    }
}
