/*
 * Registers the tracker and the animation queue, both eagerly, for injection into the map window.
 */
using Game.Map.MapSelection;
using Game.Map.MapSelection.Analytics;

namespace Game.Map;

public sealed class MapSelectionInstaller : Installer
{
    public override void Install()
    {
        Container.Add<MapSelectionTracker>().Eager();
        Container.Add<MapSelectionAnimQueue>().Eager();
    }
}
