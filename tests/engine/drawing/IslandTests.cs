/*
 * Builds the whole island, saves a snapshot of it as a PNG and compares four pixels with exact
 * colours, the first of which is the background of the island's camera.
 */
using Engine.Drawing;
using SkiaSharp;

public sealed class IslandTests : LoopFixture
{
    private static readonly string s_folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures")).FullName;

    [Fact]
    public void An_island_has_coasts_meadows_and_paths()
    {
        _ = new Island();
        var path = Path.Combine(s_folder, "island.png");
        Snapshot.Save(path);
        using var picture = SKBitmap.Decode(path);

        Assert.Equal(Color.Parse("2E9DB4"), At(100, 800));
        Assert.Equal(Color.Parse("5FD0CB"), At(700, 800));
        Assert.Equal(Color.Parse("E8CE98"), At(700, 440));
        Assert.Equal(Color.Parse("A6CF5F"), At(930, 470));

        Color At(int x, int y)
        {
            // SkiaSharp writes a colour as #aarrggbb, so the first three characters, the hash and
            // the alpha, are cut off.
            var color = picture.GetPixel(x, y);
            return Color.Parse(color.ToString()[3..]);
        }
    }
}
