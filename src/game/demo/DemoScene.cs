using Core.Common;
using Engine.Assets;
using Engine.Drawing;
using Game.Location.CameraControl;
using Game.Location.Input;

namespace Game.Demo;

/// <summary>
/// What the engine does, on one screen: a map to look around on, and a canvas with things to drag onto it. Made to be
/// copied from. <c>./play --scene Common/Scenes/Demo</c> shows it.
/// </summary>
[Template(Address)]
public sealed class DemoScene : SceneTemplate
{
    public const string Address = "Assets/GameAssets/Common/Scenes/Demo";

    public override void Build(Scene scene)
    {
        scene.Create("Camera").Add(new Camera { Background = Color.Parse("2E9DB4") });
        scene.Add(Harbour.Build());
        scene.Add(Stores.Build());
    }

    // From here, [Inject] properties of this class are filled with the one harbour that stands in the scene.
    public override void Install(Container container, Scene scene)
    {
        container.AddConfig<CameraSettings>("Common/Configs/CameraSettings");
        container.Add<CameraController>();
        container.AddConfig<LocationInputSettings>("Common/Configs/LocationInputSettings");
        container.Add<InputController>();
        container.AddInstance(scene.Find<Harbour>(includeInactive: true)!);
    }
}
