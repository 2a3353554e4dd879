/*
 * Builds the views of three kinds of alert, which differ in letter size and canvas but share one
 * Alert component. The address in the model decides which template is used, and the shared Build
 * hands the component its text and paper.
 */
using Core.UI.Components;
using Engine.Assets;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.UI.Alert;

[Template(Address)]
public partial class Alert
{
    public const string Address = "Assets/GameAssets/UI/Notifications/Alert";

    private static SceneObject Build() => Build(fontSize: 52);

    internal static Ui Build(float fontSize)
    {
        var alert = Ui.New("Alert").Fill().Untouchable();
        // Starts invisible, as the component fades the paper in while moving it; only the paper
        // moves, not the root that fills the screen.
        var paper = alert.Child("Paper").Alpha(0).Image("ui/tooltip").Horizontal(padding: new(80, 50, 80, 64)).Fit();
        var text = paper.Child("Text").Paragraph("", fontSize, Inks.Ink, FontWeight.ExtraBold).AlignText(TextAlign.Center).Say(default);
        // Short texts keep a narrow paper, as it fits its content; this only limits long ones.
        text.Add<LayoutElementConstraint>().MaxWidth = 1500;
        var view = alert.Add<Alert>();
        view._locale = text.Get<LocalizationModule>();
        view._paper = paper.Get<CanvasGroup>();
        return alert;
    }
}

[Template(Address)]
public static class BigAlert
{
    public const string Address = "Assets/GameAssets/UI/Notifications/BigAlert";

    private static SceneObject Build() => Alert.Build(fontSize: 64);
}

[Template(Address)]
public static class AlertOverlay
{
    public const string Address = "Assets/GameAssets/UI/Notifications/AlertOverlay";

    /// <summary>
    /// Has its own canvas in the same layer as MessageCard, whose order is 1001, and so lies above
    /// that too.
    /// </summary>
    private static SceneObject Build() => Alert.Build(fontSize: 52).Canvas(SortingLayer.UIOverlay, order: 1004);
}
