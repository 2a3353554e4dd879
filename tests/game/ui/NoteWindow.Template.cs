/*
 * Builds the note window's scene tree in code and hands its label to the view, which later writes
 * the model's text into it.
 */
using Engine.Assets;
using Engine.Scenes;
using Engine.Text;
using Engine.Ui;
using Game.Look;

[Template(Address)]
public partial class NoteWindow
{
    public const string Address = "Assets/Test/NoteWindow";

    public static SceneObject Build()
    {
        var window = Ui.New("NoteWindow");
        var view = window.Add<NoteWindow>();
        var page = window.Window("Note", 1100, 700);
        view._text = page.Child("Text").Fill().Heading().Get<Label>();
        return window;
    }
}
