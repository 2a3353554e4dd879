namespace Core.UI.Components;

/// <summary>Asks for a module to be scrolled into the middle of its view.</summary>
public sealed class ScrollerEvent(string type, string id) : Event(type)
{
    public const string SCROLL = "ScrollerEvent.SCROLL";

    /// <summary>The module's instance id.</summary>
    public string ID { get; } = id;
}
