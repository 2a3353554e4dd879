/*
 * Draws one bitmap twice in a single batch, in two places and tints, and reads the pixels back.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

public sealed class SpriteBatchTests
{
    [Fact]
    public void Bitmaps_of_a_page_are_drawn_together_each_in_its_place_and_tint()
    {
        var picture = new Picture { Size = new Vector2(10), Draw = canvas => canvas.Clear(SKColors.White) };
        using var page = new BitmapPage(picture.ToImage(new SKSizeI(10, 10)));
        var area = SKRect.Create(0, 0, 10, 10);
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        using var batch = new SpriteBatch();

        batch.Add(page, isExact: true, area, SKRect.Create(0, 0, 10, 10), Matrix3x2.Identity, SKColors.Red);
        batch.Add(page, isExact: true, area, SKRect.Create(0, 0, 10, 10), Matrix3x2.CreateTranslation(50, 60), new SKColor(0, 255, 0, 128));
        // A batch takes only what matches its page and its kind of sampling, so a caller has to
        // draw it before adding something else.
        Assert.False(batch.Takes(page, isExact: false));
        batch.Draw(surface.Canvas);

        using var pixels = surface.PeekPixels();
        Assert.Equal(SKColors.Red, pixels.GetPixelColor(5, 5));
        // The shift puts the middle of the second square at (55, 65). Its half alpha survives
        // because the surface was empty before.
        Assert.Equal(new SKColor(0, 255, 0, 128), pixels.GetPixelColor(55, 65));
        Assert.Equal(SKColors.Empty, pixels.GetPixelColor(20, 5));
        // Drawing also empties the batch, which makes it ready for the next page.
        Assert.True(batch.IsEmpty);
    }
}
