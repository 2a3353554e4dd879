/*
 * Checks what ends up on the screen when images, groups, masks and nested canvases overlap. The
 * tests build a small tree under the fixture's canvas and read single pixels with ColorAt, which
 * runs a frame first, so a change to the tree shows in the next reading. Where nothing is drawn
 * the pixel is black.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using SkiaSharp;

public class CanvasDrawingTests : CanvasFixture
{
    private static readonly Color s_red = new(1, 0, 0);
    private static readonly Color s_green = new(0, 1, 0);

    [Fact]
    public void Later_siblings_lie_on_top_unless_a_canvas_overrides_that()
    {
        var red = Canvas.Child("red").Image(s_red);
        Canvas.Child("green").Image(s_green);
        Assert.Equal("#00FF00", ColorAt(0, 0));

        // The canvas lifts red above its later sibling, and destroying it below puts red back in
        // tree order.
        red.Canvas(SortingLayer.UI, order: 1);
        Assert.Equal("#FF0000", ColorAt(0, 0));

        red.Element.Get<Canvas>()!.Destroy();
        Assert.Equal("#00FF00", ColorAt(0, 0));
    }

    [Fact]
    public void Groups_fade_what_lies_in_them_one_within_the_other_and_in_lifted_canvases_too()
    {
        var inner = Canvas.Child("outer").Alpha(0.5f).Child("inner").Alpha(0.5f).Image(s_red);
        // 0.5 * 0.5 leaves a quarter of the red over black: 255 / 4 is about 64, or 40 in hex.
        // Without the outer group it is half, or 80.
        Assert.Equal("#400000", ColorAt(0, 0));

        inner.Canvas(SortingLayer.UIOverlay);
        Assert.Equal("#400000", ColorAt(0, 0));

        inner.Get<CanvasGroup>().IgnoresParents = true;
        Assert.Equal("#800000", ColorAt(0, 0));
    }

    [Fact]
    public void A_mask_cuts_off_what_reaches_beyond_it_but_not_a_lifted_canvas()
    {
        var content = Canvas.Child("view").Size(100, 100).Mask().Child("content").Size(300, 300).Image(s_red);
        // Drawn after the masked view and far outside it, this shows that the clipping ends with
        // the view.
        Canvas.Child("after").At(0, 500).Image(s_green);
        // The mask reaches 50 units from the middle, so 40 lies inside and 60 outside, although
        // the content reaches 150.
        Assert.Equal(("#FF0000", "#000000", "#00FF00"), (ColorAt(40, 0), ColorAt(60, 0), ColorAt(0, 500)));

        content.Canvas(SortingLayer.UIOverlay);
        Assert.Equal("#FF0000", ColorAt(60, 0));
    }

    [Theory]
    [InlineData(Edge.Left, -40, 0)]
    [InlineData(Edge.Right, 40, 0)]
    [InlineData(Edge.Bottom, 0, -40)]
    [InlineData(Edge.Top, 0, 40)]
    public void A_partly_filled_image_begins_at_its_edge(Edge from, float x, float y)
    {
        var bar = Canvas.Child("bar").Image(s_red).Get<Image>();
        bar.FillFrom = from;
        // Less than half, so the filling never reaches the middle and the mirrored point must stay
        // black.
        bar.FillAmount = 0.3f;

        Assert.Equal(("#FF0000", "#000000"), (ColorAt(x, y), ColorAt(-x, -y)));
    }

    [Fact]
    public void A_veil_with_a_hole_shows_what_lies_behind_it_there()
    {
        Canvas.Child("behind").Fill().Image(s_red);
        var veil = Canvas.Child("veil").Fill().Add<HoleImage>();
        veil.Color = new Color(0, 0, 1);
        // Given in shares of the canvas: 0.75 * 2048 = 1536 from the left, which is 512 right of
        // the middle.
        veil.Center = new Vector2(0.75f, 0.5f);
        veil.Radius = 0.1f;

        Assert.Equal(("#FF0000", "#0000FF"), (ColorAt(512, 0), ColorAt(-512, 0)));
    }

    [Fact]
    public void A_graphic_that_fails_is_switched_off_and_the_others_are_drawn()
    {
        var broken = Canvas.Child("broken").Add<BrokenGraphic>();
        Canvas.Child("front").Image(s_green);

        // This reading runs the frame in which the graphic throws, so it has to come before the
        // check of IsEnabled.
        Assert.Equal("#00FF00", ColorAt(0, 0));
        Assert.False(broken.IsEnabled);
    }

    /// <summary>
    /// Takes a place counted from the middle of the canvas and gives its colour as hex, without
    /// alpha.
    /// </summary>
    private string ColorAt(float x, float y)
    {
        Frames(1);
        using var picture = Snapshot.Take();
        using var pixels = SKBitmap.FromImage(picture);
        var place = CanvasSpace.ToPixels(new Vector2(x, y));
        var color = pixels.GetPixel((int)place.X, (int)place.Y);
        return $"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}";
    }

    private sealed class BrokenGraphic : Graphic
    {
        protected internal override void Draw(Painter painter) => throw new InvalidOperationException("broken");
    }
}
