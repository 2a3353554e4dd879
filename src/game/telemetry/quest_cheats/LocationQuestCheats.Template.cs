using Core.Admin;
using Engine.Assets;
using Engine.Ui;
using Game.Look;

namespace Game.Quest.Cheats;

[Template(Address)]
public sealed partial class LocationQuestCheats
{
    public const string Address = "Assets/GameAssets/Admin/UI/LocationQuestCheats";

    private static SceneObject Build()
    {
        var button = Ui.New("LocationQuestCheats");
        var view = button.Add<LocationQuestCheats>();
        button.RoundButton(Paint.Green, "ui/icon_skip", view.CompleteQuest, AdminTool.Diameter);
        return button;
    }
}
