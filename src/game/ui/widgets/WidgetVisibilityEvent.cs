namespace Core.UI.Components.Widget;

/// <summary>Somebody else decides from now on which widgets are seen.</summary>
public sealed class WidgetVisibilityEvent(string type, IWidgetVisibilityController visibilityController, bool force = false)
    : Event(type)
{
    public const string SHOW = "WidgetVisibilityEvent.SHOW";
    public const string HIDE = "WidgetVisibilityEvent.HIDE";
    public const string UPDATE = "WidgetVisibilityEvent.UPDATE";

    public IWidgetVisibilityController VisibilityController { get; } = visibilityController;

    /// <summary>Whether widgets change at once, without any motion.</summary>
    public bool Force { get; } = force;
}
