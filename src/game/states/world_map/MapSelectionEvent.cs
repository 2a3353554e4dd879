namespace Game.Map.FinalCountdown;

public sealed class MapSelectionEvent(string type, string? selectedId = null) : Event(type)
{
    /// <summary>The player sails.</summary>
    public const string GO_TO = "MapSelectionEvent.GO_TO";

    /// <summary>Asks an open map to show what has changed.</summary>
    public const string MAP_SELECTION_UPDATE = "MapSelectionEvent.MAP_SELECTION_UPDATE";
    public const string SKIP_FINAL_COUNTDOWN = "MapSelectionEvent.SKIP_FINAL_COUNTDOWN";

    public const string Home = "Home";

    /// <summary>The id of an expedition, or <see cref="Home"/>.</summary>
    public string? SelectedId { get; } = selectedId;
}
