using Core.Localization;
using Core.UI.Components;
using Core.UI.Components.RTL;
using Engine.Drawing;
using Engine.Text;
using Engine.Ui;

namespace Game.Look;

/// <summary>Texts by the key of their localization. Without a key they wait for a text that the code gives them.</summary>
public static class Texts
{
    /// <summary>The name of a window, on its ribbon.</summary>
    public static Ui Title(this Ui ui, LocalizationText text = default) =>
        ui.Text("", Sizes.Title, Inks.White, new Rim(Inks.TitleRim)).Say(text);

    /// <summary>What a part of a window is about.</summary>
    public static Ui Heading(this Ui ui, LocalizationText text = default) =>
        ui.Text("", Sizes.Heading, Inks.Ink).Say(text);

    /// <summary>The name on a card.</summary>
    public static Ui CardTitle(this Ui ui, LocalizationText text = default) =>
        ui.Text("", Sizes.CardTitle, Inks.Ink).Say(text);

    /// <summary>A text to read, in as many lines as it needs.</summary>
    public static Ui Body(this Ui ui, LocalizationText text = default) =>
        ui.Paragraph("", Sizes.Body, Inks.Ink).Say(text);

    /// <summary>A text to read that is less important than what stands beside it.</summary>
    public static Ui Note(this Ui ui, LocalizationText text = default) =>
        ui.Paragraph("", Sizes.Body, Inks.SoftInk).Say(text);

    /// <summary>A counter on colour. Its digits come from the code.</summary>
    public static Ui Number(this Ui ui, float size = Sizes.Counter, Color? rim = null) =>
        ui.Text("", size, Inks.White, new Rim(rim ?? Inks.CounterRim));

    /// <summary>Lets the element's label say a text of the localization, whatever it looks like.</summary>
    public static Ui Say(this Ui ui, LocalizationText text)
    {
        // The key shows through until the element is injected.
        ui.Get<Label>().Text = text.Key ?? "";
        ui.Element.GetOrAdd<LocalizationModule>().UpdateKey(text);
        return ui;
    }

    /// <summary>Writes "3 / 5" into the middle of an element that has its size, in every language from left to right.</summary>
    public static (Ui Amount, Ui Total) OutOf(this Ui ui, Func<Ui, Ui> style)
    {
        ui.Element.GetOrAdd<LeftToRight>();
        var slash = style(ui.Child("Slash").Fill()).Get<Label>();
        slash.Text = "/";
        var half = (ui.Element.Rect.Size.X / 2) + (slash.FontSize * 0.35f);
        return (
            style(ui.Child("Amount").Fill(right: half)).AlignText(TextAlign.Right),
            style(ui.Child("Total").Fill(left: half)).AlignText(TextAlign.Left));
    }
}
