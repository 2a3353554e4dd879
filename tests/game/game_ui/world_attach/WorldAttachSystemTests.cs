/*
 * Follows a sign on the canvas that is attached to a point one unit above a hut on the map. The
 * constructor creates the camera, the hut and the sign, and registers the sign with the system;
 * the tests then move the camera or destroy the hut and compare the sign's local position.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Game.Expedition.WorldAttachSystem;
using Game.Location;
using Game.UI.WorldAttachSystem;

public sealed class WorldAttachSystemTests : ViewFixture
{
    private readonly Camera _camera;
    private readonly SceneObject _hut;
    private readonly TransformWorldAttachTarget _sign;

    public WorldAttachSystemTests()
    {
        _camera = LoadedScenes.Current.Active.Create("Camera").Add<Camera>();
        _hut = LoadedScenes.Current.Active.Create("Hut");
        _sign = new Ui(Pool.SceneObject).Child("Sign").Add<TransformWorldAttachTarget>();
        _sign.SetPivot(new Pivot(PivotType.Top, _hut.Transform, new Vector3(0, 1, 0)));
        Container.Add<WorldAttachSystem>().Eager();
        Container.Get<IWorldAttachSystem>().AddTarget(_sign);
    }

    // The camera sees 15.36 units of the map on 1536 units of the canvas.
    [Fact]
    public void A_sign_stands_over_its_thing_wherever_the_camera_looks()
    {
        // One map unit is 100 canvas units, so the offset of 1 gives 100. No frame has run, so
        // AddTarget itself has placed the sign.
        AssertAt(0, 100);

        _camera.Transform.Position = new Vector3(2, 0, 0);
        Frames(1);
        AssertAt(-200, 100);

        // Twice the size shows twice the map, so both distances halve.
        _camera.Size *= 2;
        Frames(1);
        AssertAt(-100, 50);
    }

    [Fact]
    public void Without_its_thing_it_stays_on_the_screen()
    {
        _hut.Destroy();
        _camera.Transform.Position = new Vector3(2, 0, 0);
        Frames(1);
        // A sign that still followed the point would have gone to -200.
        AssertAt(0, 100);
    }

    private void AssertAt(float x, float y) =>
        Assert.InRange(Vector3.Distance(new Vector3(x, y, 0), _sign.Transform.LocalPosition), 0, 0.01f);
}
