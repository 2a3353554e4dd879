namespace Core.UI.Components.Widget;

/// <summary>Opens or hides the developers' widget of the HUD.</summary>
public sealed class CheatWidgetEvent(string type) : Event(type)
{
    public const string OPEN = "CheatWidgetEvent.OPEN";
    public const string HIDE = "CheatWidgetEvent.HIDE";
}
