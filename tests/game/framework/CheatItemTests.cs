/*
 * Checks that the items of the cheat menu store what their handlers answer, report real changes
 * only, and return the action the menu should take.
 */
using Core.Admin.Cheat;

public sealed class CheatItemTests
{
    [Fact]
    public void The_menu_redraws_only_what_changed()
    {
        var changes = 0;
        var text = new CheatItem.Text("a") { OnValueChange = () => changes++, OnTitleChange = () => changes++ };

        text.Value = "a";
        text.Title = "";
        Assert.Equal(0, changes);

        text.Value = "b";
        Assert.Equal(1, changes);
    }

    [Fact]
    public void A_stepper_keeps_what_its_handler_allows()
    {
        var changes = 0;
        var stepper = new CheatItem.IncrementInt(9, value => Math.Min(value, 10), 1, 10)
        {
            Action = CheatAction.Reload,
            OnValueChange = () => changes++,
        };

        // The handler cuts 19 to 10, which changes the 9. It cuts 20 to 10 as well, so the second
        // call reports no change.
        Assert.Equal(CheatAction.Reload, stepper.Execute(19));
        stepper.Execute(20);

        Assert.Equal((10, 1), (stepper.Value, changes));
    }

    [Fact]
    public void A_dropdown_keeps_a_value_that_is_still_offered()
    {
        var list = new CheatItem.Dropdown("b", ["a", "b"], option => option.ToUpperInvariant(), closeOnExecute: true);

        list.UpdateOptions(["c", "b"]);
        Assert.Equal("b", list.Value);
        Assert.Equal(CheatAction.Hide, list.Execute(0));
        // The index picks "c" from the new options, but the value becomes the handler's answer,
        // "C".
        Assert.Equal("C", list.Value);
        list.UpdateOptions([]);
        // With no options left the value falls back to empty.
        Assert.Equal("", list.Value);
    }

    [Fact]
    public void An_input_keeps_the_text_and_passes_the_action_that_its_handler_answers()
    {
        var input = new CheatItem.Input("", text => (CheatAction.Quit, text.Trim()));

        Assert.Equal(CheatAction.Quit, input.Execute(" x "));
        Assert.Equal("x", input.Value);
    }
}
