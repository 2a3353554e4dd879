namespace Core.UI.Components.Window;

/// <summary>A window has come a phase further.</summary>
public sealed class WindowEvent(string type, Type window, WindowModel? model = null) : Event(type)
{
    public const string SHOW_INITIATION = "WindowEvent.SHOW_INITIATION";
    public const string SHOW_COMPLETION = "WindowEvent.SHOW_COMPLETION";
    public const string HIDE_INITIATION = "WindowEvent.HIDE_INITIATION";
    public const string HIDE_COMPLETION = "WindowEvent.HIDE_COMPLETION";

    /// <summary>The window no longer counts as open. It names no model.</summary>
    public const string REMOVED = "WindowEvent.REMOVED";

    /// <summary>The class of the window.</summary>
    public Type Window { get; } = window;

    public WindowModel? Model { get; } = model;
}
