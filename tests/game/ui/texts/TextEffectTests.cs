/*
 * Checks text effects by their pixels: a test adds an effect to the text, draws the screen and
 * measures where the ink begins. Tops compares heights along the line and LeftEdges compares the
 * upper with the lower end of the letters. Both go through Draw, which can be called again after
 * an effect has changed.
 */
using System.Numerics;
using Core.UI.Components;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scenes;
using Engine.Ui;
using SkiaSharp;

/// <summary>Looks at the ink of bent texts: rows count from the top, as in a picture.</summary>
public sealed class TextEffectTests : GameFixture
{
    /// <summary>
    /// A row of equal letters with flat tops and upright sides, so a difference in the ink comes
    /// from the effect and not from the shape of a letter.
    /// </summary>
    private readonly Ui _text = Ui.New("Text").Size(600, 100).Text("HHHHHHHHHHHHHHH", 50, Color.White);

    public TextEffectTests()
    {
        Stage.Current = new Stage();
        Screen.Resize(2048, 1536);
    }

    public override void Dispose()
    {
        LoadedScenes.Current.Active.Clear();
        // The screen is shared, so the size set in the constructor must not remain.
        Screen.Resize(1600, 900);
        base.Dispose();
    }

    [Theory]
    [InlineData(-400, -1)]
    [InlineData(400, 1)]
    public void A_negative_radius_makes_an_arch_and_a_positive_one_a_bowl(float radius, int middleLiesLower)
    {
        _text.Add<TextCircleCurve>().Radius = radius;

        var (left, middle, right) = Tops();

        // Rows count downwards, so an arch has a smaller number in the middle than at both ends,
        // which gives -1.
        Assert.Equal((middleLiesLower, middleLiesLower), (Math.Sign(middle - left), Math.Sign(middle - right)));
        Assert.InRange(Math.Abs(left - right), 0, 4);
    }

    [Fact]
    public void The_middle_of_the_circle_can_be_set_in_place_of_radius_and_angle()
    {
        var arch = _text.Add<TextCircleCurve>();
        arch.Radius = -1;

        arch.Center = new Vector2(0, -200);

        // The centre lies 200 straight below, so it gives a radius of -200, replacing the -1, and
        // an angle of 0.
        Assert.Equal((-200, 0), (arch.Radius, MathF.Round(arch.Angle, 3)));
    }

    [Fact]
    public void Letters_stand_on_a_curve_and_follow_when_it_changes()
    {
        var effect = _text.Add<TextCurve>();
        effect.Scale = 100;
        var (left, middle, _) = Tops();
        // The curve that the effect starts with is higher in the middle than at the ends.
        Assert.InRange(left - middle, 30, 60);

        // A curve with the same value everywhere lifts all letters alike, so the tops must be
        // level again.
        effect.Curve = new Curve(new CurveKey(0, 1), new CurveKey(1, 1));
        (left, middle, _) = Tops();
        Assert.Equal(left, middle);
    }

    [Fact]
    public void Leaning_moves_the_top_of_the_letters_to_the_right()
    {
        var effect = _text.Add<TextSkew>();
        var upright = LeftEdges();
        Assert.Equal(upright.Top, upright.Bottom);

        effect.Angle = 45;

        var leaning = LeftEdges();
        // At 45 degrees the ink moves sideways by as much as it is high, here the height between
        // the two measured rows.
        Assert.InRange(leaning.Top - leaning.Bottom, 25, 45);
    }

    /// <summary>The first row with ink at the left end, in the middle and at the right end.</summary>
    private (int Left, int Middle, int Right) Tops()
    {
        using var picture = Draw();
        // Only columns with ink count, so the margins don't matter. The slices below take 30
        // columns at each end and 30 around the middle, and throw if there are fewer than 30.
        var columns = Enumerable.Range(0, picture.Width).Where(x => TopAt(x) < picture.Height).ToArray();
        return (Top(columns[..30]), Top(columns[(columns.Length / 2 - 15)..(columns.Length / 2 + 15)]), Top(columns[^30..]));

        // A column without ink gives the height of the picture, one more than the last row.
        int TopAt(int x) => Enumerable.Range(0, picture.Height).FirstOrDefault(y => IsInk(picture, x, y), picture.Height);

        int Top(int[] some) => some.Min(TopAt);
    }

    private (int Top, int Bottom) LeftEdges()
    {
        using var picture = Draw();
        var rows = Enumerable.Range(0, picture.Height).Where(y => LeftAt(y) < picture.Width).ToArray();
        // The third row with ink from the top and the third from the bottom, not the outermost
        // ones.
        return (LeftAt(rows[2]), LeftAt(rows[^3]));

        int LeftAt(int y) => Enumerable.Range(0, picture.Width).FirstOrDefault(x => IsInk(picture, x, y), picture.Width);
    }

    /// <summary>
    /// The text is white, so one channel is enough, and the soft edge of a letter counts from about
    /// half brightness.
    /// </summary>
    private static bool IsInk(SKBitmap picture, int x, int y) => picture.GetPixel(x, y).Red > 128;

    private SKBitmap Draw()
    {
        // The canvas is made at the first drawing only. Later calls find the text in its place and
        // draw it as it is by then.
        if (_text.Element.Transform.Parent is null)
        {
            var canvas = Ui.New("Canvas").Canvas();
            _text.Element.Transform.SetParent(canvas.Element.Transform, keepWorldPlace: false);
            LoadedScenes.Current.Active.Add(canvas);
        }

        Frames(2);
        using var image = Snapshot.Take();
        // Cuts out the middle of the screen: 700 + 324 = 1024 and 500 + 268 = 768. The text is 600
        // wide, which leaves 24 on either side. The caller has to dispose the bitmap.
        return SKBitmap.FromImage(image.Subset(SKRectI.Create(700, 500, 648, 536)));
    }
}
