/*
 * Logs what happens to the map window, without parameters; the caller chooses the action.
 */
using Core.Analytics;

namespace Game.Map.MapSelection.Analytics;

public sealed class MapSelectionTracker
{
    public const string OPEN_WINDOW_ACTION = "map_window_open";

    [Inject]
    private KTS KTS { get; set; } = null!;

    public void TrackWindowOpenClose(string action) => KTS.LogEvent(action, []);
}
