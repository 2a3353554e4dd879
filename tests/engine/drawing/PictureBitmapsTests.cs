/*
 * Checks what PictureBitmaps keeps, reuses and leaves out over many frames. Every frame opens with
 * BeginFrame, and Get then asks for a picture in a size in pixels.
 */
using System.Numerics;
using Engine.Drawing;

public sealed class PictureBitmapsTests
{
    private readonly Picture _sail = MakePicture();
    private int _drawn;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_picture_that_is_shown_in_ever_new_sizes_does_not_fill_the_memory(bool isPatient)
    {
        using var bitmaps = new PictureBitmaps(context: null, isPatient);
        for (var size = 600; size < 1000; size++)
        {
            bitmaps.BeginFrame();
            Assert.NotNull(bitmaps.Get(_sail, size, size));
        }

        // Kept all together, the 400 sizes would come to about 261 million pixels. The lower bound
        // makes sure that something is kept at all.
        Assert.InRange(bitmaps.KeptPixels, 1, 60_000_000);
    }

    [Fact]
    public void What_is_on_the_screen_stays_there_while_others_need_ever_new_bitmaps()
    {
        using var bitmaps = new PictureBitmaps(context: null, isPatient: true);
        var flag = new Picture { Size = new Vector2(100), Draw = _ => _drawn++ };
        bitmaps.BeginFrame();
        bitmaps.Get(flag, 100, 100);

        // The size that is asked for now is about that of the bitmap, so it goes on being shown.
        for (var frame = 0; frame < 60; frame++)
        {
            bitmaps.BeginFrame();
            // Widths of 93 to 99 are asked for, but the bitmap of 100 must be handed out again.
            Assert.Equal(100, bitmaps.Get(flag, 99 - (frame % 7), 100)!.Area.Width);
            // A new picture each time, so nothing can be reused. Sixty of them have 135 million
            // pixels, which puts the small flag under pressure to be thrown out.
            bitmaps.Get(MakePicture(), 1500, 1500);
        }

        Assert.Equal(1, _drawn);
    }

    [Fact]
    public void Behind_a_cover_pictures_are_left_out_until_others_have_drawn_them()
    {
        using var bitmaps = new PictureBitmaps(context: null, isPatient: true);
        bitmaps.BeginFrame(mayHaveGaps: true);
        Assert.Null(bitmaps.Get(_sail, 50, 50));
        Assert.Equal(1, bitmaps.Missing);

        // Asks frame after frame until the bitmap is there. When the time runs out nothing is
        // thrown here, but the picture then still counts as missing below.
        SpinWait.SpinUntil(
            () =>
            {
                bitmaps.BeginFrame(mayHaveGaps: true);
                return bitmaps.Get(_sail, 50, 50) is not null;
            },
            TimeSpan.FromSeconds(30));
        Assert.Equal(0, bitmaps.Missing);
    }

    private static Picture MakePicture() => new() { Name = "sail", Size = new Vector2(100) };
}
