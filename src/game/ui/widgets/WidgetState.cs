namespace Core.UI.Components.Widget;

/// <summary>How much of a HUD widget there is to see.</summary>
public enum WidgetState
{
    Hidden = 0,
    Full = 1,
    Short = 2,

    /// <summary>In front of a veil.</summary>
    Veil = 3,
}
