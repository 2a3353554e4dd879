/*
 * Checks how a Label lays out, scales and draws its text, partly by reading its glyphs and partly
 * by measuring painted pixels. NewLabel puts a label into the active scene, InkOf paints it on a
 * sheet of its own, and the tests compare the rectangles that come back. Reading direction and
 * fonts are static state of Fonts, so a test that changes them has to leave them as they were.
 */
using System.Numerics;
using Engine.Text;
using Engine.Ui;
using SkiaSharp;
using static TextPicture;

public sealed class LabelTests : LoopFixture, IDisposable
{
    private readonly TextPicture _picture = new(800, 400);

    public void Dispose()
    {
        // The flag is static and would otherwise carry over into the layout of the next test.
        Fonts.ReadsRightToLeft = false;
        _picture.Dispose();
    }

    [Fact]
    public void Typing_with_a_hidden_tail_moves_no_letter_and_lays_nothing_out_again()
    {
        const string line = "The office at last";
        var label = NewLabel(400, 200, 700, 100, line);
        var whole = label.GetGlyphs().ToArray();
        var changes = 0;
        label.Changed += () => changes++;

        label.Text = "The of<color=#00000000>fice at last</color>";

        Assert.Equal(whole, label.GetGlyphs());
        Assert.Equal(0, changes);
        // Glyph positions count from the label's middle, which lies at x = 400 on the sheet. The
        // ink must end between glyphs 3 and 5, so the transparent tail leaves no trace.
        Assert.InRange(InkOf(label).Right, (int)whole[3].UpperRight.X + 400, (int)whole[5].UpperLeft.X + 400);
    }

    /// <summary>
    /// Letters decide the side, even behind leading digits; digits and signs alone follow the
    /// language. So "12 / 30" changes sides with the flag while "Lantern" stays at the left.
    /// </summary>
    [Theory]
    [InlineData("English", false, true)]
    [InlineData("עברית", false, false)]
    [InlineData("12 عربي", false, false)]
    [InlineData("12 / 30", false, true)]
    [InlineData("12 / 30", true, false)]
    [InlineData("Lantern", true, true)]
    public void Text_starts_where_reading_begins(string text, bool rightToLeftLanguage, bool atTheLeft)
    {
        Fonts.ReadsRightToLeft = rightToLeftLanguage;
        var label = NewLabel(400, 200, 700, 100, text);
        label.Align = TextAlign.Start;

        var ink = InkOf(label);

        // The rectangle runs from 400 - 350 = 50 to 750. The ink must begin within 10 units of the
        // expected side and stay in that half.
        Assert.True(atTheLeft ? ink.Left < 60 && ink.Right < 400 : ink.Right > 740 && ink.Left > 400, ink.ToString());
    }

    [Fact]
    public void Whatever_it_has_said_before_an_empty_one_takes_a_line_and_no_width()
    {
        var label = NewLabel(400, 200, 700, 100, "2/5");
        // Taken while there is text, because the empty label must still ask for the same height.
        var height = label.GetLayoutSize(Axis.Vertical);
        label.Text = "";
        Assert.Equal((new LayoutSize(Preferred: 0), height), (label.GetLayoutSize(Axis.Horizontal), label.GetLayoutSize(Axis.Vertical)));
    }

    [Fact]
    public void Numbers_look_the_same_in_every_language()
    {
        var expected = NewLabel(400, 200, 700, 100, "1 234 / -5").GetGlyphs().ToArray();

        Fonts.ReadsRightToLeft = true;

        Assert.Equal(expected, NewLabel(400, 200, 700, 100, "1 234 / -5").GetGlyphs());
    }

    [Fact]
    public void Characters_that_the_main_font_lacks_come_from_the_first_fallback_that_has_them()
    {
        var main = Fonts.Main;
        var fallbacks = Fonts.Fallbacks;
        try
        {
            var label = NewLabel(400, 200, 700, 100, "עברית");
            var expected = InkOf(label);

            // The former main font becomes the sole fallback, so the Hebrew letters should come
            // out as wide as before, give or take 2 pixels.
            Fonts.Main = new Font(new() { [800] = "Roboto-ExtraBold.ttf" });
            Fonts.Fallbacks = [main];

            Assert.Equal(expected.Width, InkOf(label).Width, 2.0);
        }
        finally
        {
            // Put back even when the assertion throws, since later tests draw with the same static
            // fonts.
            Fonts.Main = main;
            Fonts.Fallbacks = fallbacks;
        }
    }

    [Fact]
    public void A_line_that_is_too_long_shrinks_then_sticks_out_or_ends_in_an_ellipsis()
    {
        var label = NewLabel(400, 200, 300, 60, "A somewhat longer title");
        label.SmallestScale = 0.1f;
        // The rectangle is 300 wide. A limit of 0.1 lets the line shrink until it just fits, while
        // 0.9 stops it too early and it sticks out past 350.
        Assert.InRange(InkOf(label).Width, 290, 300);

        label.SmallestScale = 0.9f;
        Assert.InRange(InkOf(label).Width, 350, 800);

        label.EndsInEllipsis = true;
        Assert.InRange(InkOf(label).Width, 250, 300);
    }

    [Fact]
    public void A_paragraph_shrinks_into_its_rectangle_rather_than_tearing_a_word()
    {
        var label = NewLabel(400, 200, 330, 200, "Alle Leuchtturmwärterinnen feiern heute Abend am Hafen");
        label.Wraps = true;

        var ink = InkOf(label);
        var lines = label.GetGlyphs().Select(glyph => glyph.Baseline).Distinct().Count();

        // The lower bound of 280 also rules out a text that shrank further than it had to.
        Assert.True(ink.Height <= 200 && ink.Width is > 280 and <= 330, ink.ToString());
        Assert.Equal(4, lines);
    }

    [Theory]
    [InlineData("Collect", false)]
    [InlineData("Two lines\nof different length", false)]
    [InlineData("A paragraph that has just as much room as it asked for", true)]
    public void A_rectangle_of_the_preferred_size_shows_the_text_as_it_is(string text, bool wraps)
    {
        // With no size of its own, the label gives the glyph sizes that the later layout must
        // reproduce.
        var label = NewLabel(400, 200, 0, 0, text);
        label.Wraps = wraps;
        var free = label.GetGlyphs().ToArray();

        label.SceneObject.Rect.SizeDelta = label.PreferredSize;

        Assert.Equal(Sizes(free), Sizes(label.GetGlyphs()));

        // Compares sizes without positions, rounded to whole units, so it notices shrinking but
        // tolerates letters that have moved.
        static IEnumerable<Vector2> Sizes(IEnumerable<Glyph> glyphs) =>
            glyphs.Select(glyph => Vector2.Round(glyph.UpperRight - glyph.LowerLeft));
    }

    [Fact]
    public void Moved_letters_stay_moved_until_the_text_changes()
    {
        var label = NewLabel(400, 200, 700, 100, "HH");
        var before = InkOf(label);

        var glyphs = label.GetGlyphs();
        glyphs[1] = Raised(glyphs[1], 30);
        label.SetGlyphs(glyphs);
        var bent = InkOf(label);
        label.Text = "HHH";

        // Canvas y points up and sheet y down, so raising a letter by 30 lowers Top by 30. Bottom
        // holds because the first H stays put.
        Assert.Equal(before.Top - 30, bent.Top, 1.0);
        Assert.Equal(before.Bottom, bent.Bottom, 1.0);
        Assert.Equal(before.Height, InkOf(label).Height, 1.0);
    }

    [Fact]
    public void Drawing_a_text_that_stays_the_same_allocates_nothing()
    {
        var label = NewLabel(400, 200, 700, 100, "1,250 <color=#FF0000>coins</color>");
        label.Rim = new Rim(Engine.Drawing.Color.Parse("2C6A24"));
        label.Shadow = new Shadow(Engine.Drawing.Color.Parse("00000080"), new Vector2(0, -0.1f));
        // Does the work of a first drawing before the count starts. InkOf would not do here, as it
        // creates a new sheet each time.
        _picture.Draw(label);

        var before = GC.GetAllocatedBytesForCurrentThread();
        _picture.Draw(label);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData("Jäger, Ångström")]
    [InlineData("مرحباً")]
    [InlineData("Two lines\nof a text")]
    public void A_fading_text_keeps_its_whole_rim(string text)
    {
        var label = NewLabel(400, 200, 700, 300, text);
        label.Rim = new Rim(Engine.Drawing.Color.Parse("FFFFFF"), Width: 0.3f);
        var ink = InkOf(label);

        label.Color = label.Color.WithAlpha(0.5f);
        // Ink counts any pixel that differs from the paper, so a half transparent rim must still
        // reach exactly as far.
        Assert.Equal(ink, InkOf(label));
    }

    /// <summary>
    /// Moves the four corners by the same amount, so the glyph keeps its size and shape; Baseline
    /// is left alone.
    /// </summary>
    private static Glyph Raised(Glyph glyph, float height)
    {
        var up = new Vector2(0, height);
        glyph.LowerLeft += up;
        glyph.UpperLeft += up;
        glyph.LowerRight += up;
        glyph.UpperRight += up;
        return glyph;
    }

    /// <summary>
    /// Paints on a new sheet so that earlier ink does not count. What lies beyond 800 by 400 is not
    /// measured, and the upper left pixel must stay free because Ink takes it for the paper.
    /// </summary>
    private static SKRectI InkOf(Label label)
    {
        using var picture = new TextPicture(800, 400);
        picture.Draw(label);
        return picture.Ink();
    }
}
