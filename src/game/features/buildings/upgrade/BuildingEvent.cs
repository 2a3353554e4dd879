using Core.Items;
using Game.Buildings.UI;

namespace Game.Buildings;

/// <summary>The window of buildings shows another one.</summary>
public sealed class BuildingEvent(string type, UpgradeBuildingData? buildingData = null) : Event(type)
{
    public const string BUILDING_SWITCHED = "BuildingEvent.BUILDING_SWITCHED";

    /// <summary>The window's model has taken it in, and can be drawn.</summary>
    public const string BUILDING_DATA_UPDATED = "BuildingEvent.BUILDING_DATA_UPDATED";

    public UpgradeBuildingData? BuildingData { get; } = buildingData;
}

/// <summary>The player has given one thing for a building in its window.</summary>
public sealed class UpgradeBuildingItemUsedEvent(ItemReference item) : Event(ITEM_READY)
{
    public const string ITEM_READY = "UpgradeBuildingItemUsedEvent.ITEM_READY";

    public ItemReference Item { get; } = item;
}
