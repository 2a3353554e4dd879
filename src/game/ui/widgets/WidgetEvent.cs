namespace Core.UI.Components.Widget;

/// <summary>A widget has come to the HUD or left it.</summary>
public sealed class WidgetEvent(string type, string widgetID) : Event(type)
{
    public const string INJECT = "WidgetEvent.INJECT";
    public const string REJECT = "WidgetEvent.REJECT";

    public string WidgetID { get; } = widgetID;
}
