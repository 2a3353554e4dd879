using System.Numerics;
using Engine.Drawing;

public sealed class PictureBitmapsTests
{
    [Fact]
    public void A_picture_that_is_shown_in_ever_new_sizes_does_not_fill_the_memory()
    {
        using var bitmaps = new PictureBitmaps(context: null);
        var picture = new Picture { Name = "sail", Size = new Vector2(100), Draw = _ => { } };
        for (var size = 600; size < 1000; size++)
        {
            bitmaps.BeginFrame();
            bitmaps.Get(picture, size, size);
        }

        Assert.InRange(bitmaps.PageCount, 1, 12);
    }
}
