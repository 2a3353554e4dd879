/*
 * Paints through a Painter and compares single pixels with the expected colours. Each test hands
 * Paint a callback and then reads points with ColorAt or ColorsAt, in coordinates whose origin is
 * the middle and whose y goes up. What nothing has painted is black, which the tests use to prove
 * that something stayed out. Most paint into the same area, which reaches from -30 to 30 and from
 * -15 to 15.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

public sealed class PainterTests : DrawingFixture
{
    private static readonly Bounds s_area = Bounds.FromCenter(Vector2.Zero, new Vector2(60, 30));

    [Fact]
    public void A_stretched_picture_keeps_its_rim()
    {
        Paint(painter => painter.Draw(Framed, s_area, Color.White));

        // One unit from the left edge is still rim, three units from it is already the middle, so
        // the rim has kept its width although the picture is stretched. The last point lies just
        // outside the area.
        Assert.Equal(
            [SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.Lime, SKColors.Red, SKColors.Black],
            ColorsAt(new(-29, 10), new(-27, 12), new(-29, -14), new(27, -12), new(28, -14), new(31, 0)));
    }

    [Fact]
    public void A_picture_stretched_only_in_width_scales_its_rim_with_the_height()
    {
        var picture = new Picture { Size = Framed.Size, Border = Framed.Border, StretchesOnlyInWidth = true, Draw = Framed.Draw };
        Paint(painter => painter.Draw(picture, s_area, Color.White));

        // The left rim now ends between 5 and 7 units from the edge, where it took less than 3 in
        // the test above, because it grows with the height.
        Assert.Equal([SKColors.Red, SKColors.Lime, SKColors.Red], ColorsAt(new(-25, 0), new(-23, 0), new(0, 10)));
    }

    [Fact]
    public void A_rim_that_is_too_large_for_its_place_shrinks()
    {
        Paint(painter => painter.Draw(Framed, s_area, Color.White, rimScale: 100));

        // Both points lie 14 units from a side and 10 from the top or bottom. They are red because
        // the shrunken rim still fills the area up to there.
        Assert.Equal([SKColors.Red, SKColors.Red], ColorsAt(new(-16, 5), new(16, -5)));
    }

    [Fact]
    public void Tint_and_opacity_multiply()
    {
        Paint(painter =>
        {
            painter.Opacity = 0.5f;
            painter.Draw(Plain(SKColors.White), s_area, new Color(1, 0.5f, 0, 0.5f));
        });

        var color = ColorAt(0, 0);

        // Opacity and tint alpha give 0.5 * 0.5 = 0.25. On black that leaves 255 * 0.25, about 64,
        // for red and half of it, 32, for green; one step of rounding is allowed.
        Assert.Equal((64, 32, 0), (color.Red, color.Green, color.Blue), (a, b) =>
            Math.Abs(a.Item1 - b.Item1) <= 1 && Math.Abs(a.Item2 - b.Item2) <= 1 && a.Item3 == b.Item3);
    }

    [Fact]
    public void Light_brightens_what_lies_behind_and_grey_things_have_little_colour()
    {
        Paint(painter =>
        {
            painter.Fill(s_area, new Color(1, 0, 0));
            painter.Draw(Plain(SKColors.Blue), new Bounds(new(-30, -15), new(0, 15)), Color.White, Material.Light);
            painter.Draw(Plain(SKColors.White), new Bounds(new(0, -15), new(30, 15)), new Color(0, 1, 0), Material.Grey);
        });

        var green = ColorAt(15, 0);
        // Light adds to what is there: blue on red gives magenta, where ordinary painting would
        // leave blue.
        Assert.Equal(SKColors.Magenta, ColorAt(-15, 0));
        // A plain green tint on white would give (0, 255, 0). Here red and blue must come up to
        // about 105 and green must drop to about 180, so a trace of the tint is left.
        Assert.True(green.Green is > 170 and < 190 && green.Red is > 95 and < 115 && green.Blue is > 95 and < 115, $"{green}");
    }

    [Fact]
    public void A_clip_holds_until_it_is_popped()
    {
        Paint(painter =>
        {
            painter.PushClip(new Bounds(new(-40, -40), new(0, 40)));
            // Clips narrow each other: -40 to 0 and -10 to 40 leave -10 to 0. If the second one
            // replaced the first, the point at x = 5 would be red.
            painter.PushClip(new Bounds(new(-10, -40), new(40, 40)));
            painter.Fill(Bounds.FromCenter(default, new(100)), new Color(1, 0, 0));
            painter.PopClip();
            painter.PopClip();
            // Lies outside the first clip, so it shows only if both have really been taken off.
            painter.Fill(new Bounds(new(20, 0), new(30, 10)), new Color(0, 0, 1));
        });

        Assert.Equal(
            [SKColors.Black, SKColors.Red, SKColors.Black, SKColors.Blue],
            ColorsAt(new(-20, 0), new(-5, 0), new(5, 0), new(25, 5)));
    }

    [Fact]
    public void A_veil_has_a_soft_round_hole()
    {
        Paint(painter => painter.FillWithHole(
            Bounds.FromCenter(default, new(100)), Color.White, new Vector2(10, 0), radius: 20, softness: 10));

        // The distances from the middle of the hole are 0, 18, 25, 32 and 22. The veil is missing
        // up to 20 and complete from 30 on.
        var shades = ColorsAt(new(10, 0), new(10, 18), new(10, 25), new(10, 32), new(-12, 0)).Select(color => color.Red).ToArray();

        Assert.Equal([0, 0, 255], [shades[0], shades[1], shades[3]]);
        // At 25, half of the soft rim is crossed, which is about 127; at 22 it is a fifth, about
        // 51. The wide ranges leave the exact curve open.
        Assert.InRange(shades[2], 90, 165);
        Assert.InRange(shades[4], 10, 80);
    }

    [Fact]
    public void The_canvas_underneath_has_the_same_coordinates()
    {
        Paint(painter =>
        {
            using var paint = new SKPaint { Color = SKColors.Yellow };
            painter.Draw(Plain(SKColors.Gray), Bounds.FromCenter(default, new(10)), Color.White);
            painter.Canvas.DrawRect(new SKRect(20, 20, 30, 30), paint);
        });

        // The second point mirrors the first, so a canvas with y pointing down would swap the two
        // colours.
        Assert.Equal([SKColors.Yellow, SKColors.Black], ColorsAt(new(25, 25), new(25, -25)));
    }

    [Fact]
    public void What_cant_be_drawn_leaves_the_stage_to_the_others()
    {
        var errors = new List<string>();
        Action<LogLine> listener = line => errors.Add(line.Text);
        Log.Written += listener;
        Paint(painter =>
        {
            // Leaves a clip, an opacity of 0 and an unmatched Save behind when it throws. Any of
            // the first two, if it lasted, would keep the next painting's white from (5, 5).
            painter.PushClip(new Bounds(new(-40, -40), new(-30, 40)));
            painter.Opacity = 0;
            painter.Canvas.Save();
            throw new InvalidOperationException("no ink");
        });
        Paint(painter => painter.Fill(s_area, Color.White));

        Assert.Equal([SKColors.White, SKColors.White], [ColorAt(5, 5), ColorAt(5, 5)]);
        Log.Written -= listener;
        // The colours are read twice, yet the message may come only once.
        Assert.Equal(["Painting can't be drawn: no ink"], errors);
    }
}
