/*
 * Offers a cheat button that shows the areas of the map's navigation graph: the first press builds
 * the layer, later ones hide it or show it again.
 */
using Core.Admin.Cheat;

namespace Game.Expedition.Navigation;

public sealed partial class NavigationManager : ICheatProvider
{
    private NavigationGraphLayer? _areas;

    IEnumerable<CheatList> ICheatProvider.Cheats => [new("Map", new CheatItem.Button("Show who gets where", ShowAreas))];

    private void ShowAreas()
    {
        // Null before the first press.
        if (_areas.IsAlive())
        {
            _areas.IsEnabled = !_areas.IsEnabled;
            return;
        }

        var layer = new SceneObject("Areas");
        layer.Transform.SetParent(Map.Transform, keepWorldPlace: false);
        _areas = layer.Add(new NavigationGraphLayer { Graph = Map.NavigationGraph });
    }
}
