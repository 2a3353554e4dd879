/*
 * Turns each CheatItem into a row: Add draws the optional title, and AddContent picks the widget
 * by the item's type, calling itself through AddGroup for nested groups. Widgets run their item on
 * a tap and pass the resulting CheatAction to next, which is how the menu learns whether to hide,
 * reload or quit. Items report changes back through callbacks set here, so that labels follow
 * values changed elsewhere.
 */
using System.Globalization;
using System.Numerics;
using Core.Admin.Cheat;
using Core.UI.StateView;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Cheats;

/// <summary>Draws the entries of a developer page: what an entry is about on the left, what can be done on the right.</summary>
/// <param name="next">Told what the menu does after an entry ran.</param>
/// <param name="titleWidth">The width of the left column; 0 on pages that need none.</param>
internal sealed class CheatRows(Action<CheatAction> next, float titleWidth)
{
    public const float Height = 76;
    public const float Gap = 8;

    // Also on a narrow screen.
    public const float WidestButton = 1040;

    private const float WidestText = 1400;
    private const float TextSize = 27;
    /// <summary>
    /// Widths are estimated from the number of letters, not measured. 5 letters give 40 + 95 = 135;
    /// 2 give 78, raised to 100; 53 give 1047, cut to 1040.
    /// </summary>
    private const float LetterWidth = 19;

    /// <summary>How wide a button with this text is.</summary>
    public static float WidthOf(string text) => Math.Clamp(40 + (text.Length * LetterWidth), 100, WidestButton);

    /// <summary>Writes on a button, in letters of the same size on all of them.</summary>
    public static Label Inscribe(Ui button, string text)
    {
        var label = button.Caption(text);
        label.FontSize = TextSize;
        return label;
    }

    public void Add(Ui list, CheatItem item)
    {
        var entry = list.Child(NameOf(item)).Horizontal(Sizes.Gap, align: Align.UpperLeft).Fit();
        if (titleWidth > 0)
        {
            AddTitle(entry.Child("Title").Size(titleWidth, Height), item);
        }

        AddContent(entry.Child("Row"), item);
    }

    /// <summary>
    /// Untitled entries are named after their widget, so their scene objects don't end up without a
    /// name.
    /// </summary>
    private static string NameOf(CheatItem item) => item.Title == "" ? item.Widget : DeveloperMenu.Readable(item.Title);

    private static void AddTitle(Ui place, CheatItem item)
    {
        var title = place.CardTitle().AlignText(TextAlign.Left).Get<Label>();
        title.Text = DeveloperMenu.Readable(item.Title);
        // An assignment, not a subscription: if the same item is drawn again, only the newest
        // label follows its title.
        item.OnTitleChange = () => title.Text = DeveloperMenu.Readable(item.Title);
    }

    // What is too long for one line goes on below.
    private static Label Text(Ui row, string text)
    {
        var value = row.Child("Value");
        // The exact comparison of floats holds because Clamp returns the limit itself; it is met
        // from 53 letters on.
        if (text.Contains('\n') || WidthOf(text) == WidestButton)
        {
            value.Element.Add(new LayoutElement { Width = new(Min: WidestText, Preferred: WidestText) });
            return value.Paragraph(text, TextSize, Inks.Ink).AlignText(TextAlign.Left).Get<Label>();
        }

        var label = value.Size(Math.Max(200, WidthOf(text)), Height).CardTitle().AlignText(TextAlign.Left).Get<Label>();
        label.Text = text;
        return label;
    }

    private static Label Button(Ui row, string text, Action onClick) =>
        Inscribe(row.Child(text).BlueButton(default, onClick, WidthOf(text), Height), text);

    private void AddContent(Ui place, CheatItem item)
    {
        // Groups come first because they lay out their own place, in a row or a column; the other
        // kinds share the horizontal row made below. An item of a kind not listed leaves that row
        // empty.
        if (item is CheatItem.Group group)
        {
            AddGroup(place, group);
            return;
        }

        var row = place.Horizontal(Gap).Fit();
        switch (item)
        {
            case CheatItem.Button button:
                // The item runs first, and its result then decides what the menu does.
                var label = Button(row, button.Label, () => next(button.Execute(null)));
                button.OnLabelChange = () => label.Text = button.Label;
                break;
            case CheatItem.Checkbox box:
                AddCheckbox(row, box);
                break;
            case CheatItem.Dropdown choice:
                row.Element.Add(new CheatDropdown { Choice = choice, Next = next });
                break;
            case CheatItem.IncrementInt number:
                AddSteps(row, number);
                break;
            case CheatItem.IncrementFloat number:
                AddSteps(row, number);
                break;
            case CheatItem.Input input:
                AddInput(row, input);
                break;
            case CheatItem.Text text:
                var shown = Text(row, text.Value);
                text.OnValueChange = () => shown.Text = text.Value;
                break;
        }
    }

    private void AddGroup(Ui place, CheatItem.Group group)
    {
        var isRow = group is CheatItem.GroupH;
        // Hides the constructor's parameter of the same name. A vertical group gives all its
        // entries a title column as wide as the widest title, so their contents line up; it is 0
        // if none has a title or the group is empty. In a horizontal group each titled entry takes
        // its own width instead.
        var titleWidth = isRow ? 0 : group.Cheats.Select(inner => inner.Title == "" ? 0 : WidthOf(inner.Title)).DefaultIfEmpty().Max();
        place = (isRow ? place.Horizontal(Gap, align: Align.UpperLeft) : place.Vertical(Gap, align: Align.UpperLeft)).Fit();
        foreach (var inner in group.Cheats)
        {
            var entry = place.Child(NameOf(inner)).Horizontal(Gap, align: Align.UpperLeft).Fit();
            if (titleWidth > 0 || inner.Title != "")
            {
                AddTitle(entry.Child("Title").Size(titleWidth > 0 ? titleWidth : WidthOf(inner.Title), Height), inner);
            }

            AddContent(entry.Child("Row"), inner);
        }
    }

    // Green is on.
    private void AddCheckbox(Ui row, CheatItem.Checkbox box)
    {
        var (on, off) = ($"{box.Label}: on", $"{box.Label}: off");
        // Both states take the width of the longer "off" text, so the button doesn't jump when
        // flipped: "KTS: off" has 8 letters and gives 192, where "KTS: on" would give 173.
        var place = row.Child(box.Label).Size(WidthOf(off), Height).States("On", "Off");
        var state = place.Get<StateViewContainer>();
        Inscribe(place.Child(on).ShownIn("On").GreenButton(default, Flip, WidthOf(off), Height), on);
        Inscribe(place.Child(off).ShownIn("Off").GreyButton(default, Flip, WidthOf(off), Height), off);
        Show();

        void Flip()
        {
            next(box.Execute(!box.Value));
            Show();
        }

        // Reads the value back from the item, so the colour shows what the item holds and not what
        // the tap asked for.
        void Show() => state.State = box.Value ? "On" : "Off";
    }

    private void AddSteps<T>(Ui row, CheatItem.Increment<T> number)
        where T : INumber<T>
    {
        // Reversed so that the largest steps lie outermost: steps 1 and 10 give -10, -1, the
        // value, +1, +10.
        foreach (var step in number.Steps.Reverse())
        {
            // The value is read at the tap, not when the row is drawn, so repeated taps add up.
            Button(row, Write(-step), () => next(number.Execute(number.Value - step)));
        }

        var value = row.Child("Value").Size(150, Height).CardTitle().Get<Label>();
        value.Text = Write(number.Value);
        number.OnValueChange = () => value.Text = Write(number.Value);
        foreach (var step in number.Steps)
        {
            Button(row, "+" + Write(step), () => next(number.Execute(number.Value + step)));
        }

        // Invariant, so a half reads 0.5 in every culture.
        static string Write(T value) => value.ToString(null, CultureInfo.InvariantCulture);
    }

    private void AddInput(Ui row, CheatItem.Input input)
    {
        var field = row.Child("Field").Size(900, Height).Inset().Child("Text").Fill(left: 30, right: 30).HitArea().CardTitle().Add<TextField>();
        field.Text = input.Value;
        field.Submitted += Execute;
        // Leaving the field also counts as entering, but only if the text differs. After a submit,
        // Execute has already written the item's value back, so leaving then doesn't run it a
        // second time.
        field.Left += text =>
        {
            if (text != input.Value)
            {
                Execute(text);
            }
        };

        void Execute(string text)
        {
            next(input.Execute(text));
            // Shows what the item made of the text, which may differ from what was typed.
            field.Text = input.Value;
        }
    }
}
