using Core.Audio;
using Core.Common.Components;
using Core.UI;
using Engine.Assets;
using Engine.Ui;

namespace Game;

/// <summary>The scene before all others: what brings the game up, and what has to outlive every change of scene.</summary>
[Template(Address)]
public sealed class StartupScene : SceneTemplate
{
    public const string Address = "Assets/GameAssets/Common/Scenes/Startup";

    public override void Build(Scene scene)
    {
        scene.Create("Bootstrapper").Add<Bootstrapper>();
        scene.Create("EventSystem").Add<EventSystemContainer>();
        scene.Create("Audio").Add<AudioController>();

        var canvas = Ui.New("Canvas").Canvas();
        canvas.Add<UIPool>();
        scene.Add(canvas);
    }
}
