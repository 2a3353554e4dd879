/*
 * Builds the first loading screen, with its sign, progress bar, hint, version and ID labels and
 * failure notice. The view is added first and its private fields are filled in as the children are
 * made. Its OnCreate already sets the bar, so the fields must be in place before that runs.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.UI.Transition;

[Template(Address)]
public partial class InitialLoadingScreen
{
    public const string Address = "Assets/GameAssets/UI/InitialLoadingScreen";

    private static SceneObject Build()
    {
        var screen = Ui.New("InitialLoadingScreen").Canvas(SortingLayer.UIOverlay, order: 1000);
        var view = screen.Add<InitialLoadingScreen>();
        screen.Child("Backdrop").Backdrop();

        var sign = screen.Child("Sign").At(0, 180).Size(1000, 900);
        sign.Child("Rays").At(0, 130).Size(900, 900).Icon("ui/rays");
        sign.Child("Lamp").At(0, 150).Size(560, 560).Icon("items/lanterns_8");
        sign.Child("Name").At(0, -250).Size(1400, 220).Text("Lantern Isles", 190, Inks.White, new Rim(Inks.TitleRim));

        var foot = screen.Child("Foot").Anchor(0.5f, 0).Pivot(0.5f, 0).At(0, 130).Size(1500, 300).Vertical(Sizes.Gap);
        view._bar = foot.Child("Progress").ProgressBar(width: 820, height: 68).Get<ProgressBar>();
        var hint = foot.Child("Hint").Size(1500, 130).Horizontal(align: Align.UpperCenter).Child("Text").Number(Sizes.Heading);
        // The row is 1500 wide, but the text is held to 1080 and wraps beyond that.
        hint.Add<LayoutElementConstraint>().MaxWidth = 1080;
        view._hintText = hint.Get<Label>();
        view._hintText.Wraps = true;
        // These are keys, not texts: the view picks one at random and localizes it when
        // localization is ready.
        view._hintKeys = ["loading.hint.merge", "loading.hint.net", "loading.hint.energy", "loading.hint.fog", "loading.hint.closet"];

        view._version = screen.Child("Version").Anchor(0, 0).Pivot(0, 0).At(Sizes.ScreenMargin, 24).Size(500, 50)
            .Number(Sizes.Count).AlignText(TextAlign.Left).Get<Label>();
        // Anchor and pivot are on the right here, so the margin is negative to move the label
        // inwards, mirroring the version label.
        view._vendorID = screen.Child("Id").Anchor(1, 0).Pivot(1, 0).At(-Sizes.ScreenMargin, 24).Size(900, 50)
            .Number(Sizes.Count).AlignText(TextAlign.Right).Get<Label>();

        SetupFailureNotice.AddTo(screen);
        return screen;
    }
}
