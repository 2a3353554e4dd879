namespace Game.Common;

/// <summary>Asks to show the player the way to something on the screen.</summary>
public sealed class UIHighlightEvent(string type, string anchorId, Transform? source = null) : Event(type)
{
    public const string HIGHLIGHT_WITH_TRAIL = "UIHighlightEvent.HIGHLIGHT_WITH_TRAIL";

    public string AnchorId { get; } = anchorId;

    /// <summary>Where the way begins; under the player's finger if nothing is given.</summary>
    public Transform? Source { get; } = source;
}
