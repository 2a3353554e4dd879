/*
 * Checks that a camera converts points between screen, world and viewport in both directions, and
 * which camera counts as the main one as cameras are switched on, off and destroyed.
 */
using System.Numerics;
using Engine.Drawing;

public sealed class CameraTests : LoopFixture
{
    [Theory]
    [InlineData(0, 0, -14, 11, 0, 1)]
    [InlineData(800, 450, 2, 2, 0.5, 0.5)]
    [InlineData(1600, 900, 18, -7, 1, 0)]
    [InlineData(-800, 450, -30, 2, -0.5, 0.5)]
    public void Screen_world_and_viewport_belong_together(float x, float y, float worldX, float worldY, float viewX, float viewY)
    {
        var camera = LoadedScenes.Current.Active.Create("Camera").Add<Camera>();
        // Size is half the visible height: 9 units above the centre at 2 give the 11 of the first
        // case. Screen y runs downwards but world and viewport y upwards. The last case lies off
        // the screen and must not be clamped.
        camera.Size = 9;
        camera.Transform.Position = new Vector3(2, 2, 0);
        var (screen, world, view) = (new Vector2(x, y), new Vector2(worldX, worldY), new Vector2(viewX, viewY));

        AssertNear(world, camera.ScreenToWorld(screen));
        AssertNear(screen, camera.WorldToScreen(world));
        AssertNear(view, camera.WorldToViewport(world));
        AssertNear(world, camera.ViewportToWorld(view));
    }

    [Fact]
    public void The_camera_switched_on_last_is_the_main_one()
    {
        var first = LoadedScenes.Current.Active.Create("First").Add<Camera>();
        var second = LoadedScenes.Current.Active.Create("Second").Add<Camera>();
        Assert.Same(second, Camera.Main);

        second.SceneObject.SetActive(false);
        Assert.Same(first, Camera.Main);

        first.SceneObject.Destroy();
        Assert.Null(Camera.Main);
    }

    /// <summary>
    /// Compares by distance, since the conversions round.
    /// </summary>
    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True((expected - actual).Length() < 0.001f, $"{actual} should be {expected}");
}
