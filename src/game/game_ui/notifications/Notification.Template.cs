using Core.UI.Components;
using Engine.Assets;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.UI.Notifications;

[Template(Address)]
public partial class Notification
{
    public const string Address = "Assets/GameAssets/UI/Notifications/Notification";

    /// <summary>Above the bubbles of lessons, which often are the reason for what is said.</summary>
    public const int Order = 40;

    private static SceneObject Build()
    {
        var notification = Ui.New("Notification").Fill().Canvas(SortingLayer.UIOverlay, Order).Untouchable();
        // A thing that the view has just gone to has its bubble below.
        var paper = notification.Child("Paper").Anchor(0.5f, 0.84f).Image("ui/tooltip")
            .Horizontal(padding: new(60, 40, 60, 54)).Fit();
        paper.Add<LayoutElementConstraint>().MaxWidth = 1300;
        var text = paper.Child("Text").Body().AlignText(TextAlign.Center);
        notification.Add<Notification>()._text = text.Get<LocalizationModule>();
        return notification;
    }
}
