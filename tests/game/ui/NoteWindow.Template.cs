using Core.UI.Components.Window;
using Engine.Assets;
using Engine.Drawing;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;

[Template(Address)]
public partial class NoteWindow
{
    public const string Address = "Assets/Test/NoteWindow";

    public static SceneObject Build()
    {
        var window = Ui.New("NoteWindow");
        var view = window.Add<NoteWindow>();
        var body = window.WindowBody(900, 500).Image("ui/panel_window");
        view._text = body.Child("Text").Fill(60, 60, 60, 60).Text("", 64, Color.Parse("5A3A28")).Get<Label>();
        var close = body.Child("Close").Anchor(1, 1).Size(128, 128).Button("ui/round_red").ClosesWindow();
        close.Child("Icon").Size(72, 72).Icon("ui/icon_close");
        return window;
    }
}
