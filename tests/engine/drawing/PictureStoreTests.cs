/*
 * Checks the picture table and the store that looks pictures up by name. Some tests read real
 * entries of the content, others build a small PictureTable of their own to control its lines and
 * to count drawings.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

public sealed class PictureStoreTests
{
    [Fact]
    public void The_picture_table_says_how_pictures_are_used()
    {
        var boat = PictureStore.Get("map/objects/rowing_boat");
        Assert.Equal(new Vector2(291, 215), boat.Size);
        // A pivot is kept as a share of the size, so it is multiplied by the size to compare it in
        // picture units.
        Assert.Equal(new Vector2(132, 80), boat.Pivot * boat.Size, AreNear);

        var button = PictureStore.Get("ui/button_green_down");
        Assert.True(button.StretchesOnlyInWidth);
        Assert.Equal(40 * 1536f / 900, button.Border.Left, 0.01f);
    }

    [Fact]
    public void A_part_turns_around_its_own_pivot()
    {
        var whole = PictureStore.Get("map/characters/keeper_down");
        var head = PictureStore.Get("map/characters/keeper_down#head");

        // Both pivots are shares of the whole picture, which is why their difference is multiplied
        // by its size and not by that of the head. The head turns 92 units away from the pivot of
        // the figure.
        Assert.Equal(new Vector2(0, 92), (head.Pivot - whole.Pivot) * whole.Size, AreNear);
    }

    [Fact]
    public void The_shapes_of_a_soft_picture_are_drawn_only_once()
    {
        var drawn = 0;
        // The pattern covers the name fog/puff that is described below, which makes that picture
        // soft.
        var table = new PictureTable([new(["fog/*"], Pivot: null, Border: null, OnlyWidth: false, Scale: 2, Soft: true)]);
        var puff = table.Describe("fog/puff", new PictureDrawing(SKRect.Create(10, 10), canvas =>
        {
            drawn++;
            canvas.Clear(SKColors.White);
        }));
        // Two sizes are needed, because the second one shows whether the shapes are drawn anew or
        // taken from the first drawing. The opposite corners prove that the result fills each
        // size.
        foreach (var size in new[] { 7, 30 })
        {
            using var image = puff.ToImage(new SKSizeI(size, size));
            using var pixels = image.PeekPixels();
            Assert.Equal([SKColors.White, SKColors.White], new[] { pixels.GetPixelColor(0, 0), pixels.GetPixelColor(size - 1, size - 1) });
        }

        Assert.Equal(1, drawn);
    }

    [Fact]
    public void A_broken_picture_hides_no_other_mistake_of_the_table()
    {
        // Two lines concern the picture that exists but can't be read, and the third has a
        // misspelt name. The exception must neither end the search nor be reported as a missing
        // picture or part.
        var table = new PictureTable([.. new[] { "broken", "broken#part", "coni" }
            .Select(name => new PictureTable.Line([name], Pivot: null, Border: null, OnlyWidth: false, Scale: null, Soft: false))]);
        Assert.Equal(
            ["there is no picture 'coni'"],
            table.FindFaults(["broken", "coin"], name => throw new FormatException($"{name} breaks off")));
    }

    [Theory]
    [InlineData("items/no_such_thing")]
    [InlineData("map/characters/keeper_down#wings")]
    [InlineData("../pictures/items/coin")]
    [InlineData("")]
    public void Only_pictures_of_the_content_folder_are_found(string name)
    {
        // Find answers null for an unknown name, while Get throws and puts the name into its
        // message. The path with dots must not be followed, even though it leads back to a folder
        // of pictures.
        Assert.Null(PictureStore.Find(name));
        Assert.Contains(name, Assert.Throws<KeyNotFoundException>(() => PictureStore.Get(name)).Message);
    }

    [Fact]
    public void Every_picture_can_be_drawn()
    {
        // The small surface is enough, since no pixel is looked at: the test fails only when a
        // picture throws while it is drawn.
        using var surface = SKSurface.Create(new SKImageInfo(8, 8));
        foreach (var name in PictureStore.Names)
        {
            PictureStore.Get(name).Draw(surface.Canvas);
        }
    }

    private static bool AreNear(Vector2 a, Vector2 b) => (a - b).Length() < 0.01f;
}
