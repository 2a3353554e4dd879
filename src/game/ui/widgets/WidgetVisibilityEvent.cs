namespace Core.UI.Components.Widget;

/// <summary>Somebody else decides from now on which widgets are seen.</summary>
public sealed class WidgetVisibilityEvent(string type, IWidgetVisibilityController visibilityController) : Event(type)
{
    public const string UPDATE = "WidgetVisibilityEvent.UPDATE";

    public IWidgetVisibilityController VisibilityController { get; } = visibilityController;
}
