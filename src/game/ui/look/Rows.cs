using Core.UI.Components.RTL;
using Core.UI.StateView;
using Engine.Drawing;
using Engine.Ui;

namespace Game.Look;

/// <summary>Rows of a page, and what stands in them.</summary>
public static class Rows
{
    /// <summary>Puts the children side by side in the order in which the player reads. Say it before adding them.</summary>
    public static Ui Row(this Ui ui, float spacing = Sizes.Gap, Insets padding = default)
    {
        ui.Horizontal(spacing, padding);
        ui.Element.GetOrAdd<RTLPage>();
        return ui;
    }

    /// <summary>An arrow to what comes next.</summary>
    public static Ui OnwardArrow(this Ui ui)
    {
        ui.Icon("ui/icon_arrow").Element.GetOrAdd<RTLTransform>();
        return ui;
    }

    /// <summary>Makes the element a switch. Its <see cref="StateViewContainer"/> has the states "On" and "Off".</summary>
    public static Ui Switch(this Ui ui, Action onClick)
    {
        const float Width = 130 * Sizes.Unit;
        const float Height = 58 * Sizes.Unit;
        ui.Size(Width, Height).States("On", "Off");
        ui.Child("On").GreenButton("switch.on", onClick, Width, Height).ShownIn("On");
        ui.Child("Off").GreyButton("switch.off", onClick, Width, Height).ShownIn("Off");
        return ui;
    }
}
