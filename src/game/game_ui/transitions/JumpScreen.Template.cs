/*
 * Builds the jump screen: a backdrop inside an enlarged Sea object that the view sways, and the
 * list of pictures from which the view picks one at random when it is shown.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;
using Game.Look;

namespace Game.UI;

[Template(Address)]
public partial class JumpScreen
{
    public const string Address = "Assets/GameAssets/UI/JumpScreen";

    private static SceneObject Build()
    {
        var screen = Ui.New("JumpScreen").Canvas(SortingLayer.UIOverlay, order: 1000);
        var view = screen.Add<JumpScreen>();

        var sea = screen.Child("Sea").Fill().Scale(Scale);
        view._sea = sea;
        view._background = sea.Child("Background").Backdrop().Get<Image>();
        foreach (var picture in new[] { "ui/jump_morning", "ui/jump_evening", "ui/jump_night" })
        {
            // Only the GUID is kept, so no picture is loaded here; each name must be in the
            // catalogue.
            view.Backgrounds.Add(new(AssetStore.Current.Catalogue.Find(picture, typeof(Picture))!.Guid));
        }

        return screen;
    }
}
