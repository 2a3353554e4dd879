/*
 * Shows a window with an icon and a short text about the energy of the map. Showing it takes a
 * MetaEnergyInfoPopupModel, which passes PATH to its base; the Template attribute names the same
 * PATH, and that ties the model to the object Build puts together.
 */
using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Meta.UI;

public sealed class MetaEnergyInfoPopupModel() : WindowModel(PATH)
{
    public const string PATH = "Assets/GameAssets/Meta/UI/MetaEnergyInfoPopup";
}

/// <summary>Explains what is spent on the map.</summary>
[Template(MetaEnergyInfoPopupModel.PATH)]
public sealed class MetaEnergyInfoPopup : Window<MetaEnergyInfoPopupModel>
{
    private static SceneObject Build()
    {
        var window = Ui.New("MetaEnergyInfoPopup");
        window.Add<MetaEnergyInfoPopup>();
        var page = window.Window("item.meta_energy", width: 620 * Sizes.Unit, height: 390 * Sizes.Unit).Vertical(Sizes.Gap);
        page.Child("Icon").Size(150 * Sizes.Unit, 150 * Sizes.Unit).Icon("items/lantern_oil");
        page.Child("Text").Size(480 * Sizes.Unit, 84 * Sizes.Unit).Body("meta_energy.text").AlignText(TextAlign.Center);
        return window;
    }
}
