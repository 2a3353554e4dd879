using Engine.Assets;
using Engine.Ui;
using Game.Common;
using Game.Journal;
using Game.Settings;

namespace Game.Meta.UI;

[Template(Address)]
public partial class MetaHUD
{
    public const string Address = "Assets/GameAssets/Meta/UI/MetaHUD";

    public static SceneObject Build()
    {
        var hud = Ui.New("MetaHUD").Fill();
        hud.PlaceName("location.home");
        hud.TravelButton("hud.to_expedition", hud.Add<MetaHUD>().EnterCore);
        SettingsButton.AddTo(hud);
        MergeButton.AddTo(hud);
        JournalButton.AddTo(hud);
        return hud;
    }
}
