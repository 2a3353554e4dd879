/*
 * Offers a button that shows or removes an EntityArea on the map's objects in turn; whether _areas
 * is empty decides which.
 */
using Core.Admin.Cheat;

namespace Game.Expedition.Entities;

/// <summary>Shows developers what each object of the map covers.</summary>
public sealed class EntityAreaCheats : ICheatProvider
{
    private readonly List<EntityArea> _areas = [];

    public IEnumerable<CheatList> Cheats => [new CheatList("Footprints", new CheatItem.Button("Show what things cover", Switch))];

    [Inject]
    private IExpeditionContext Context { get; set; } = null!;

    private void Switch()
    {
        if (_areas.Count > 0)
        {
            // Some may have gone with their objects since, so only living ones are destroyed.
            _areas.Where(area => area.IsAlive()).ToList().ForEach(area => area.SceneObject.Destroy());
            _areas.Clear();
            return;
        }

        // Objects that come later stay unpainted until the button is pressed twice.
        foreach (var entity in Context.Model!.Map!.Entities)
        {
            var place = new SceneObject(nameof(EntityArea));
            place.Transform.SetParent(entity.SceneObject.Transform, keepWorldPlace: false);
            _areas.Add(place.Add<EntityArea>());
        }
    }
}
