using Engine.Drawing;

namespace Engine.Text;

/// <summary>Texts for the builder of canvas elements.</summary>
public static class UiTexts
{
    /// <summary>Writes one line into the middle of the element. A line that is too long shrinks a little.</summary>
    public static Ui.Ui Text(this Ui.Ui ui, string text, float size, Color color, Rim? rim = null)
    {
        var label = ui.Element.GetOrAdd<Label>();
        label.Text = text;
        label.FontSize = size;
        label.Color = color;
        label.Rim = rim;
        return ui;
    }

    /// <summary>Writes a text in as many lines as it needs, from where reading begins.</summary>
    public static Ui.Ui Paragraph(this Ui.Ui ui, string text, float size, Color color, FontWeight weight = FontWeight.Bold)
    {
        ui.Text(text, size, color);
        var label = ui.Get<Label>();
        label.Weight = weight;
        label.Wraps = true;
        label.Align = TextAlign.Start;
        return ui;
    }

    /// <summary>Where the element's text stands in it.</summary>
    public static Ui.Ui AlignText(this Ui.Ui ui, TextAlign align, VerticalAlign vertical = VerticalAlign.Middle)
    {
        var label = ui.Get<Label>();
        label.Align = align;
        label.VerticalAlign = vertical;
        return ui;
    }
}
