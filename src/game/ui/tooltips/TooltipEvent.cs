namespace Core.UI.Tooltips;

/// <summary>Asks the open tooltip for something.</summary>
public sealed class TooltipEvent(string type) : Event(type)
{
    /// <summary>Stay, also when a window opens.</summary>
    public const string TURN_OFF_AUTO_HIDE = "TooltipEvent.TURN_OFF_AUTO_HIDE";

    /// <summary>Go.</summary>
    public const string HIDE_ACTIVE = "TooltipEvent.HIDE_ACTIVE";
}
