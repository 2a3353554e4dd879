using Core.UI.Components.RTL;
using Engine.Text;
using Engine.Ui;

namespace Game.Look;

/// <summary>Counters and progress.</summary>
public static class Bars
{
    /// <summary>Makes the element a dark counter with a picture at its left end, and goes on with its number.</summary>
    public static Ui Pill(this Ui ui, string icon, float width = 190 * Sizes.Unit)
    {
        const float Height = Sizes.PillHeight;
        const float Icon = Height * 1.3f;
        ui.Size(width, Height).Image("ui/hud_pill");
        ui.Child("Icon").Anchor(0, 0.5f).At(Icon * 0.15f, 0).Size(Icon, Icon).Icon(icon);
        return ui.Child("Number").Fill(left: Icon * 0.7f, right: Height * 0.3f).Number();
    }

    /// <summary>Makes the element a bar that fills; its <see cref="ProgressBar"/> says how far.</summary>
    public static Ui ProgressBar(this Ui ui, float width, float height = Sizes.ProgressHeight)
    {
        ui.Size(width, height).Image("ui/progress_track").Element.GetOrAdd<LeftToRight>();
        var fill = ui.Child("Fill").Image("ui/progress_fill");
        var text = ui.Child("Text").Fill(left: height / 2, right: height / 2).Number(Sizes.Count, Inks.ProgressRim);
        var bar = ui.Add<ProgressBar>();
        bar.Fill = fill;
        bar.Label = text.Get<Label>();
        bar.Inset = height * 5 / 40;
        bar.ShortestFill = height * 28 / 40;
        bar.ShowValue();
        return ui;
    }
}
