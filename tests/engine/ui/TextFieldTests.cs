/*
 * Checks that typed text reaches a field only between a tap on it and Enter, which submits the
 * text.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Text;
using Engine.Ui;

public class TextFieldTests : CanvasFixture
{
    [Fact]
    public void Letters_go_where_the_player_pressed_last_until_they_are_confirmed()
    {
        var field = Canvas.Child("field").HitArea().Text("", 40, Color.White).Add<TextField>();
        var submitted = new List<string>();
        field.Submitted += submitted.Add;

        Type("lost");
        Tap(0, 0);
        Type("Anna");
        Type("🏝️");
        // One Backspace must remove the whole emoji, though it consists of several chars. The bar
        // after "Anna" is the caret, gone once Enter is pressed.
        Press(Key.Backspace);
        Assert.Equal("Anna|", field.SceneObject.Get<Label>()!.Text);

        Press(Key.Enter);
        Type("lost");

        Assert.Equal(["Anna"], submitted);
        Assert.Equal("Anna", field.SceneObject.Get<Label>()!.Text);
    }

    private void Type(string text)
    {
        InputState.Current.ReportText(text);
        Frames(1);
    }

    private void Press(Key key)
    {
        InputState.Current.Report(key);
        Frames(1);
    }
}
