using Core.Items;
using Game.Expedition.Entities;

namespace Game.Meta.Buildings;

/// <summary>Knows the buildings of the island.</summary>
public sealed class BuildingManager
{
    private readonly List<Building> _buildings = [];

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<Building> Buildings => _buildings;

    public void Register(Building building) => _buildings.Add(building);

    public void Unregister(Building building) => _buildings.Remove(building);

    /// <summary>The first building that can use the item.</summary>
    public Building? FindActiveBuilding(ItemReference item) =>
        _buildings.Find(building => !building.IsLastGrade() && building.IsAppropriateItem(item));

    public IEntity? GetEntity(string type) => _buildings.Find(building => building.GetBuildingType() == type)?.Entity;
}
