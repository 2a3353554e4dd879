/*
 * Builds the settings window: rows for music, sound, language and the player's id, with the
 * version below. Build creates the component first, ties the controls to its handlers and stores
 * in its fields what SettingsWindow later fills in. Texts that depend on the player or the build
 * are left open here.
 */
using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Assets;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Settings;

[Template(Address)]
public partial class SettingsWindow
{
    public const string Address = "Assets/GameAssets/UI/SettingsWindow";

    private const float RowHeight = 84 * Sizes.Unit;

    private static SceneObject Build()
    {
        var window = Ui.New("SettingsWindow");
        // Must come before the rows, whose buttons take its methods as their handlers.
        var view = window.Add<SettingsWindow>();
        var page = window.Window("settings.title", width: 660 * Sizes.Unit, height: 548 * Sizes.Unit).Vertical(Sizes.SmallGap);

        view._musicContainer = Row(page, "Music", "settings.music")
            .Child("Switch").Switch(view.OnMusicToggle).Get<StateViewContainer>();
        view._soundContainer = Row(page, "Sound", "settings.sound")
            .Child("Switch").Switch(view.OnSoundToggle).Get<StateViewContainer>();

        // The name between the arrows has no key yet; ShowChoices sets it when the window
        // initializes and after each step.
        var language = Row(page, "Language", "settings.language");
        Arrow(language, "Previous", () => view.OnLanguageStep(-1), direction: -1);
        view._language = language.Child("Name").Size(330, 70).CardTitle().Get<LocalizationModule>();
        Arrow(language, "Next", () => view.OnLanguageStep(1), direction: 1);

        var id = Row(page, "Id", "settings.id");
        view._userID = id.Child("UserId").Size(380, 110).Note().AlignText(TextAlign.End).Get<Label>();
        // The id's line breaks are put in by Initialize, so the label must not add its own.
        view._userID.Wraps = false;
        id.Child("Copy").BlueButton("settings.id.copy", view.OnUserIdCopy, width: 130 * Sizes.Unit, height: 58 * Sizes.Unit);

        view._version = page.Child("Version").Note("settings.version").Get<LocalizationModule>();
        return window;
    }

    private static Ui Row(Ui page, string name, LocalizationText title)
    {
        var row = page.Child(name).Size(570 * Sizes.Unit, RowHeight).Inset().Row(Sizes.Gap, new(32, 0, 32, 6));
        // The title takes the width that is left, which pushes the row's controls to its far end.
        row.Child("Title").CardTitle(title).AlignText(TextAlign.Start).Flexible(width: 1);
        return row;
    }

    private static void Arrow(Ui row, string name, Action onClick, int direction)
    {
        var button = row.Child(name).RoundButton(Paint.Blue, "ui/icon_arrow", onClick, diameter: 58 * Sizes.Unit);
        // Relies on RoundButton naming its picture "Icon"; a different name there would fail here.
        var icon = button.Element.Transform.Find("Icon")!;
        // One picture serves both arrows: a direction of -1 mirrors it horizontally, 1 leaves it
        // as it is.
        icon.LocalScale = new(direction, 1, 1);
        icon.SceneObject.Add<RTLTransform>();
    }
}
