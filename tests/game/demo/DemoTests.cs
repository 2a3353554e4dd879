/*
 * Plays the demonstration scene in a headless host with simulated drags, wheel turns and taps, and
 * checks what a player would see. Start builds the host and lets a second pass, Drag carries a
 * named thing from where it is on the screen to a place in the world, and Count reads the number
 * shown. Places are turned into screen points through Camera.Main, so a host must have been
 * started first.
 */
using System.Numerics;
using Driver;
using Engine.Drawing;
using Game;
using Game.Demo;

/// <summary>The demonstration scene in the hands of a player.</summary>
public sealed class DemoTests
{
    private static readonly Vector2 s_path = new(2.6f, 12.8f);
    private static readonly Vector2 s_sea = new(0.6f, 22);

    private static Camera Camera => Camera.Main!;

    [Theory]
    [InlineData(1600, 900)]
    [InlineData(1024, 768)]
    public void Things_can_be_dragged_onto_land_and_fly_home_from_the_sea(int width, int height)
    {
        using var game = Start(width, height);

        Drag(game, "Orange tree/Ware", s_path);
        Assert.Equal("1", Count(game));

        // The sea does not take the pearl, so the count stays at 1.
        Drag(game, "Pearl/Ware", s_sea);
        Assert.Equal("1", Count(game));

        // Half a second is enough for the flight home. The ware has to lie on its tray again
        // before the next Drag, which takes hold of it wherever it is at that moment.
        game.Seconds(0.5);
        Assert.Equal(game.PointOf(game.Find("Pearl/Tray")), game.PointOf(game.Find("Pearl/Ware")));
        Drag(game, "Pearl/Ware", s_path);
        Assert.Equal("2", Count(game));
    }

    [Fact]
    public void A_finger_pulls_the_map_along_and_the_wheel_zooms_around_the_pointer()
    {
        using var game = Start();
        var point = new Vector2(500, 400);
        var under = Camera.ScreenToWorld(point);

        game.Wheel(point, 2);
        game.Seconds(1);
        Assert.True(Camera.Size < 9);
        AssertNear(under, Camera.ScreenToWorld(point));

        game.Drag(point, point + new Vector2(90, -60));
        AssertNear(under, Camera.ScreenToWorld(point + new Vector2(90, -60)));
    }

    [Fact]
    public void Whatever_happens_on_the_panel_leaves_the_map_alone()
    {
        using var game = Start();
        // The view is kept from before the wheel and the drag and compared after both, so a map
        // that moved under either would fail.
        var (view, row) = (Camera.View, game.PointOf(game.Find("Pearl")));

        game.Wheel(row, -1);
        Assert.True(game.PointOf(game.Find("Pearl")).Y < row.Y);

        game.Drag(row, row - new Vector2(0, 60));
        Assert.Equal(view, Camera.View);

        game.Tap("Basket");
        game.Seconds(0.5);
        Assert.True(game.PointOf(game.Find("Panel")).X > Screen.Size.X);
    }

    private static HeadlessHost Start(int width = 1600, int height = 900)
    {
        var game = new HeadlessHost(() => GameProgram.Start(DemoScene.Address), width: width, height: height);
        game.Seconds(1);
        return game;
    }

    private static void Drag(HeadlessHost game, string ware, Vector2 place) =>
        game.Drag(game.PointOf(game.Find(ware)), Camera.WorldToScreen(place));

    private static string Count(HeadlessHost game) => game.Find("Count/Number").Get<Engine.Text.Label>()!.Text;

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.InRange(Vector2.Distance(expected, actual), 0, 0.01f);
}
