/*
 * Builds the HUD of the home for Address; the component is added before Draw, since the button
 * calls EnterCore on that very instance.
 */
using Engine.Assets;
using Engine.Ui;

namespace Game.Meta.UI;

[Template(Address)]
public partial class MetaHUD
{
    public const string Address = "Assets/GameAssets/Meta/UI/MetaHUD";

    private static SceneObject Build()
    {
        var hud = Ui.New("MetaHUD").Fill();
        var view = hud.Add<MetaHUD>();
        view.Draw("hud.to_expedition", view.EnterCore);
        return hud;
    }
}
