using Engine.Assets;
using Engine.Ui;
using Game.Common;
using Game.Journal;
using Game.Meta.UI;
using Game.Settings;

namespace Game.Core.UI;

[Template(Address)]
public partial class CoreHUD
{
    public const string Address = "Assets/GameAssets/Core/UI/CoreHUD";

    public static SceneObject Build()
    {
        var hud = Ui.New("CoreHUD").Fill();
        hud.PlaceName("location.pearl_reef");
        hud.TravelButton("hud.to_home", hud.Add<CoreHUD>().EnterMeta);
        SettingsButton.AddTo(hud);
        MergeButton.AddTo(hud);
        JournalButton.AddTo(hud);
        return hud;
    }
}
