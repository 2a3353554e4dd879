using System.Numerics;
using Engine.Drawing;

public sealed class PictureStoreTests
{
    [Fact]
    public void The_picture_table_says_how_pictures_are_used()
    {
        var boat = PictureStore.Get("map/objects/rowing_boat");
        Assert.Equal(new Vector2(291, 215), boat.Size);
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

        Assert.Equal(new Vector2(0, 92), (head.Pivot - whole.Pivot) * whole.Size, AreNear);
    }

    [Theory]
    [InlineData("items/no_such_thing")]
    [InlineData("map/characters/keeper_down#wings")]
    [InlineData("../pictures/items/coin")]
    [InlineData("")]
    public void Only_pictures_of_the_content_folder_are_found(string name)
    {
        Assert.Null(PictureStore.Find(name));
        Assert.Contains(name, Assert.Throws<KeyNotFoundException>(() => PictureStore.Get(name)).Message);
    }

    [Fact]
    public void Every_picture_can_be_drawn()
    {
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(8, 8));
        foreach (var name in PictureStore.Names)
        {
            PictureStore.Get(name).Draw(surface.Canvas);
        }
    }

    private static bool AreNear(Vector2 a, Vector2 b) => (a - b).Length() < 0.01f;
}
