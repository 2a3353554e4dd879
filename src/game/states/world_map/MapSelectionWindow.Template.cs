/*
 * Builds the elements of the map window and sets the fields that the other half of the class works
 * with: the two lists and the hint text. The lists only learn here which template they use;
 * Initialize fills them. Islands and lines share one container that adapts to the aspect of the
 * screen, while the buttons and the hint lie outside it and keep their size.
 */
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Ui;
using Game.Look;
using Game.Merge.UI;

namespace Game.Map.MapSelection;

[Template(Address)]
public partial class MapSelectionWindow
{
    public const string Address = "Assets/GameAssets/UI/Map/MapSelectionWindow";

    // The caption below the button is wider than it, and keeps away from the edge.
    private const float HomeMargin = 46 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("MapSelectionWindow");
        var view = window.Add<MapSelectionWindow>();
        var body = window.WindowBody(0, 0).Fill();
        body.Child("Sea").Backdrop(Sea);
        body.Child("Title").Anchor(0.5f, 1).Pivot(0.5f, 1).At(0, -24 * Sizes.Unit).Size(470 * Sizes.Unit, 92 * Sizes.Unit).Image("ui/ribbon_title")
            .Child("Text").Fill(left: 90, right: 90, bottom: 30).Title("map.title");

        // On a narrow screen all moves closer together.
        var islands = body.Child("Islands").Size(1200 * Sizes.Unit, 600 * Sizes.Unit);
        islands.Add<AspectRatioDependent>().Scale = new(new(0.84f), new(1.15f));
        // Both lists are a single unit in size and sit at the same point of the container, so
        // lines and islands measure their positions from one origin.
        view._linesView = islands.Child("Lines").Size(1, 1).Add<ListView>();
        view._linesView.Element = ExpeditionLineView.Address;
        view._listView = islands.Child("Isles").Size(1, 1).Add<ListView>();
        view._listView.Element = ExpeditionIconView.Address;

        // Hangs on the window and not on the islands, so their scale doesn't reach the buttons.
        var corner = window.Child("Buttons").Fill();
        corner.Add<RTLPage>();
        corner.Child("Home").Anchor(0, 0).Pivot(0, 0).At(HomeMargin, Sizes.ScreenMargin)
            .CaptionedButton(Paint.Gold, "ui/isle_home", "location.home", 104 * Sizes.Unit, view.OnHomeClick)
            .Add<Anchor>().SetId("MapHomeButton");
        corner.Child("Close").Anchor(1, 1).Pivot(1, 1).At(-Sizes.ScreenMargin, -Sizes.ScreenMargin)
            .RoundButton(Paint.Red, "ui/icon_close").ClosesWindow();
        view._hintText = FloatHintText.Build(corner.Child("Hint").Anchor(0.5f, 0.3f).Size(1, 1));
        return window;
    }
}
