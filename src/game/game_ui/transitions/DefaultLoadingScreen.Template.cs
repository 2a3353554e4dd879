/*
 * Builds the scene object for the round-hole transition: a filling cover with a coloured
 * HoleImage, and a UIHole handed to the view's _hole, which the view's show and hide steps then
 * animate.
 */
using Core.UI;
using Engine.Assets;
using Engine.Drawing;
using Engine.Ui;

namespace Game.UI.Transition;

[Template(Address)]
public partial class DefaultLoadingScreen
{
    public const string Address = "Assets/GameAssets/UI/DefaultLoadingScreen";

    private static SceneObject Build()
    {
        var screen = Ui.New("DefaultLoadingScreen").Canvas(SortingLayer.UIOverlay, order: 1000);
        var view = screen.Add<DefaultLoadingScreen>();
        var cover = screen.Child("Cover").Fill();
        cover.Add<HoleImage>().Color = Color.Parse("123F5A");
        view._hole = cover.Add<UIHole>();
        return screen;
    }
}
