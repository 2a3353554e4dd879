/*
 * Builds the expedition HUD in code: the shared Draw lays it out, with EnterMeta behind the travel
 * button.
 */
using Engine.Assets;
using Engine.Ui;

namespace Game.Core.UI;

[Template(Address)]
public partial class CoreHUD
{
    public const string Address = "Assets/GameAssets/Core/UI/CoreHUD";

    private static SceneObject Build()
    {
        var hud = Ui.New("CoreHUD").Fill();
        var view = hud.Add<CoreHUD>();
        view.Draw("hud.to_home", view.EnterMeta);
        return hud;
    }
}
