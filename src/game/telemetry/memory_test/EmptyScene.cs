/*
 * Builds a scene with just a canvas, a UIPool and one button, which calls CheatGotoLocation.Goto
 * to leave for the MetaState again.
 */
using Core.GameState;
using Core.UI;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Cheats.MemoryTest;

[Template(Address)]
public sealed class EmptyScene : StateScene
{
    public const string Address = "Assets/GameAssets/Common/Scenes/Empty";

    public override void Build(Scene scene)
    {
        var canvas = Ui.New("Canvas").Canvas();
        canvas.Add<UIPool>();
        canvas.Child("Home").BlueButton(default, canvas.Add<CheatGotoLocation>().Goto).Caption("Back home");
        scene.Add(canvas);
    }
}
