using Core.GameState;
using Core.UI;
using Engine.Drawing;
using Engine.Ui;

namespace Game.Common;

/// <summary>The scene around a location. Its state brings the map.</summary>
public abstract class LocationScene(bool isAtHome) : StateScene
{
    // What the sea looks like where it is deep.
    private static readonly Color s_sea = Color.Parse("2E9DB4");

    public override void Build(Scene scene)
    {
        scene.Create("Camera").Add(new Camera { Background = s_sea });
        var canvas = Ui.New("Canvas").Canvas();
        canvas.Add<UIPool>();
        scene.Add(canvas);
    }

    public override void Install(Container container, Scene scene)
    {
        var camera = scene.Roots.Select(root => root.SceneObject.Get<Camera>()).First(camera => camera is not null);
        container.AddInstance(camera!).WithId("CoreCamera");
        container.Install(new LocationInstaller(isAtHome));
    }
}
