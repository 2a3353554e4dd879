using Core.UI.ModuleInjection;

namespace Game.Common;

/// <summary>
/// Puts a widget onto the HUD of every place. Bind one beside the services of the widget's feature; the widget itself is a
/// <see cref="UIModule"/> with a template.
/// </summary>
public class HudWidget(string template, string slot, int order) : UIModuleInjection(template, slot, template, order)
{
    /// <summary>The column at the left edge, below the level: what the player has to do.</summary>
    public const string TASKS = "Tasks";

    /// <summary>The column at the right edge, below the settings: round buttons that open windows.</summary>
    public const string BUTTONS = "Buttons";
}
