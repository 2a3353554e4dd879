using Engine.Drawing;
using Engine.Text;

namespace Engine.Ui;

public readonly partial struct Ui
{
    /// <summary>Writes one line into the middle of the element. A line that is too long shrinks a little.</summary>
    public Ui Text(string text, float size, Color color, Rim? rim = null)
    {
        var label = Element.GetOrAdd<Label>();
        label.Text = text;
        label.FontSize = size;
        label.Color = color;
        label.Rim = rim;
        return this;
    }

    /// <summary>Writes a text in as many lines as it needs, from where reading begins.</summary>
    public Ui Paragraph(string text, float size, Color color, FontWeight weight = FontWeight.Bold)
    {
        Text(text, size, color);
        var label = Get<Label>();
        label.Weight = weight;
        label.Wraps = true;
        label.Align = TextAlign.Start;
        return this;
    }

    /// <summary>Where the element's text stands in it.</summary>
    public Ui AlignText(TextAlign align, VerticalAlign vertical = VerticalAlign.Middle)
    {
        var label = Get<Label>();
        label.Align = align;
        label.VerticalAlign = vertical;
        return this;
    }
}
