/*
 * Checks when a button clicks and how it looks while held, driven by the simulated finger of
 * CanvasFixture and by the enter key. The constructor builds one button of 200 by 200 in the
 * middle of the canvas, whose clicks are counted in _clicks. Touches and keys take effect in the
 * frame that the helpers run, after which a test reads Look or the count.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Ui;

public class ButtonTests : CanvasFixture
{
    private readonly Ui _button;
    private readonly Ui _label;
    private int _clicks;

    public ButtonTests()
    {
        var normal = new Picture { Name = "button", Size = new(100, 100) };
        _button = Canvas.Child("button").Size(200, 200).Button(() => _clicks++);
        _button.Element.Add(new Image { Picture = normal });
        // The picture is 100 units high and the button 200, so a Sinking of 7 shows as 7 * 2 = 14
        // units on the label.
        _button.Element.Add(new ButtonLook { Normal = normal, Pressed = new Picture { Name = "down" }, Sinking = 7 });
        _label = _button.Child("label");
    }

    [Fact]
    public void Held_down_it_shows_its_pressed_picture_and_its_label_sinks_with_it()
    {
        Press(0, 0);
        Assert.Equal(("down", -14), Look);

        // The button reaches 100 units from the middle, so 300 is well outside. Leaving it lifts
        // the look but keeps the press, and coming back still allows the click.
        Move(300, 0);
        Assert.Equal(("button", 0), Look);

        Move(0, 0);
        Assert.Equal(("down", -14), Look);

        Release(0, 0);
        Assert.Equal(("button", 0), Look);
        Assert.Equal(1, _clicks);
    }

    [Theory]
    [InlineData("its own switch")]
    [InlineData("a group around it")]
    [InlineData("a component that is off")]
    public void It_does_not_react_when_something_switches_it_off(string what)
    {
        switch (what)
        {
            case "its own switch":
                _button.Get<Button>().IsInteractable = false;
                break;
            case "a group around it":
                Canvas.Add<CanvasGroup>().IsInteractable = false;
                break;
            default:
                _button.Get<Button>().IsEnabled = false;
                break;
        }

        Tap(0, 0);

        Assert.Equal(0, _clicks);
        Assert.Equal(("button", 0), Look);
    }

    [Fact]
    public void A_group_that_ignores_those_above_keeps_its_buttons_working()
    {
        Canvas.Add<CanvasGroup>().IsInteractable = false;
        // The group on the button itself cuts it off from the canvas group that is switched off
        // above it.
        _button.Add<CanvasGroup>().IgnoresParents = true;

        Tap(0, 0);

        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void The_enter_key_clicks_the_button_that_was_pressed_last()
    {
        // Nothing has been pressed yet, so the key has no button to click.
        Enter();
        Assert.Equal(0, _clicks);

        Tap(0, 0);
        Enter();
        Assert.Equal(2, _clicks);

        // A tap on empty canvas makes the key forget the button, so the count stays at 2.
        Tap(900, 0);
        Enter();
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void The_enter_key_reaches_only_what_a_finger_would_reach()
    {
        Tap(0, 0);
        // The window covers the button and catches the pointer, which keeps the key from it too.
        // The button is still remembered once the window goes.
        var window = Canvas.Child("window").Fill().HitArea();
        Enter();
        Assert.Equal(1, _clicks);

        window.Element.SetActive(false);
        Enter();
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void Pressed_before_it_could_react_it_is_not_clicked()
    {
        var group = Canvas.Add<CanvasGroup>();
        group.IsInteractable = false;
        Press(0, 0);
        // The press came while the group was off, so the release finds no accepted press to
        // complete.
        group.IsInteractable = true;
        Release(0, 0);

        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void Switched_off_while_held_it_comes_back_unpressed()
    {
        Press(0, 0);
        // No frame runs between off and on, so the switching itself must reset the look, though
        // the finger is still down.
        _button.Element.SetActive(false);
        _button.Element.SetActive(true);

        Assert.Equal(("button", 0), Look);
    }

    private (string, float) Look => (_button.Get<Image>().Picture!.Name, _label.Element.Rect.AnchoredPosition.Y);

    private void Enter()
    {
        // The key is only noted here; the frame that follows hands it to the button.
        InputState.Current.Report(Key.Enter);
        Frames(1);
    }
}
