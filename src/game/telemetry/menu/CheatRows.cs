using System.Globalization;
using System.Numerics;
using Core.Admin.Cheat;
using Engine.Text;
using Engine.Ui;
using Game.Look;

namespace Game.Cheats;

/// <summary>Draws the entries of a developer page.</summary>
/// <param name="next">Told what the menu does after an entry ran.</param>
internal sealed class CheatRows(Action<CheatAction> next)
{
    private const float Height = 84;
    private const float OptionWidth = 380;

    public void Add(Ui list, CheatItem item)
    {
        var entry = list.Child(item.Widget).Vertical(align: Align.UpperLeft).Fit();
        if (item.Title != "")
        {
            var title = entry.Child("Title").CardTitle().Get<Label>();
            title.Text = DeveloperMenu.Readable(item.Title);
            item.OnTitleChange = () => title.Text = DeveloperMenu.Readable(item.Title);
        }

        var row = entry.Child("Row").Horizontal(Sizes.SmallGap).Fit();
        switch (item)
        {
            case CheatItem.Button button:
                var label = Button(row, button.Label, () => next(button.Execute(null)));
                button.OnLabelChange = () => label.Text = button.Label;
                break;
            case CheatItem.Checkbox box:
                AddCheckbox(row, box);
                break;
            case CheatItem.Dropdown choice:
                AddDropdown(entry, row, choice);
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
            case CheatItem.Group group:
                group.Cheats.ForEach(inner => Add(group is CheatItem.GroupH ? row : entry, inner));
                break;
        }
    }

    private static Label Text(Ui row, string text)
    {
        var label = row.Child("Value").CardTitle().Get<Label>();
        label.Text = text;
        return label;
    }

    private static Label Button(Ui row, string text, Action onClick, float? width = null) =>
        row.Child(text).BlueButton(default, onClick, width ?? WidthOf(text), Height).Caption(text);

    private static float WidthOf(string text) => Math.Clamp(60 + (text.Length * 22), 130, 700);

    private void AddCheckbox(Ui row, CheatItem.Checkbox box)
    {
        Label caption = null!;
        caption = Button(row, Caption(), () =>
        {
            next(box.Execute(!box.Value));
            caption.Text = Caption();
        });

        string Caption() => $"{box.Label}: {(box.Value ? "on" : "off")}";
    }

    // The options unfold below the value that they change.
    private void AddDropdown(Ui entry, Ui row, CheatItem.Dropdown choice)
    {
        var options = entry.Child("Options").Grid(OptionWidth, Height, Sizes.SmallGap, columns: 4).Fit().Hidden();
        var value = Button(row, choice.Value, () => options.Element.SetActive(!options.Element.IsActiveSelf), OptionWidth);
        for (var i = 0; i < choice.Options.Count; i++)
        {
            var index = i;
            options.Child(choice.Options[i]).BlueButton(default, Choose).Caption(choice.Options[i]);

            void Choose()
            {
                options.Element.SetActive(false);
                next(choice.Execute(index));
                value.Text = choice.Value;
            }
        }
    }

    private void AddSteps<T>(Ui row, CheatItem.Increment<T> number)
        where T : INumber<T>
    {
        foreach (var step in number.Steps.Reverse())
        {
            Button(row, Write(-step), () => next(number.Execute(number.Value - step)));
        }

        var value = Text(row, Write(number.Value));
        number.OnValueChange = () => value.Text = Write(number.Value);
        foreach (var step in number.Steps)
        {
            Button(row, "+" + Write(step), () => next(number.Execute(number.Value + step)));
        }

        static string Write(T value) => value.ToString(null, CultureInfo.InvariantCulture);
    }

    private void AddInput(Ui row, CheatItem.Input input)
    {
        var field = row.Child("Field").Size(900, Height).Inset().Child("Text").Fill(left: 30, right: 30).HitArea().CardTitle().Add<TextField>();
        field.Text = input.Value;
        field.Submitted += text =>
        {
            next(input.Execute(text));
            field.Text = input.Value;
        };
    }
}
