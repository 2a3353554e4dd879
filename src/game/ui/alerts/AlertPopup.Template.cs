/*
 * Builds the popup's window from code: a ribbon with the title, a slot for the picture, the
 * description and one button. It also fills the fields that Initialize works with, so it has to
 * run before that.
 */
using Core.UI.Components;
using Core.UI.ModuleInjection;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Core.AlertPopup;

[Template(Address)]
public partial class AlertPopup
{
    public const string Address = "Assets/GameAssets/UI/AlertPopup";

    private const string DefaultLabel = "alert.popup.ok";

    private static SceneObject Build()
    {
        var window = Ui.New("AlertPopup");
        var view = window.Add<AlertPopup>();
        view._injector = window.Add<UIModuleInjector>();

        var page = window.Window("", 640 * Sizes.Unit, 490 * Sizes.Unit).Vertical(spacing: 22 * Sizes.Unit);
        // Found by path, so the names have to match what Window builds.
        view._ribbon = window.Element.Transform.Find("Body/Ribbon")!.SceneObject;
        // Inactive children count too, so the label is found even while hidden.
        view._title = view._ribbon.GetInChildren<LocalizationModule>(includeInactive: true)!;

        page.Child("Icon").Horizontal().ModuleRoot(AlertIcon.Slot);
        view._description = page.Child("Text").Body().AlignText(TextAlign.Center).Get<LocalizationModule>();
        var button = page.Child("Button").GreenButton(DefaultLabel, view.OnCloseClick);
        view._buttonLabel = button.Element.GetInChildren<LocalizationModule>(includeInactive: true)!;
        return window;
    }
}
