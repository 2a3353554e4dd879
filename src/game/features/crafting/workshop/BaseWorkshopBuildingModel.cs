using Core.UI.Components.Window;
using Game.Expedition.Blueprints;
using Game.Expedition.Entities;

namespace Game.Crafting.UI;

/// <summary>One opening of a workshop's window.</summary>
public abstract class BaseWorkshopBuildingModel(string templateKey, IEntity entity) : WindowModel(templateKey)
{
    /// <summary>The workshop on the map.</summary>
    public IEntity Entity { get; } = entity;

    public EntityConfig EntityConfig { get; } = entity.EntityConfig;
}

/// <summary>A workshop that makes ordinary things.</summary>
public sealed class ProductionBuildingModel(IEntity entity) : BaseWorkshopBuildingModel(PATH, entity)
{
    public const string PATH = "Assets/GameAssets/Expeditions/Shared/UI/ProductionBuilding/ProductionBuildingPopup";
}

/// <summary>A workshop whose products hold a surprise.</summary>
public sealed class LootboxBuildingPopupModel(IEntity entity) : BaseWorkshopBuildingModel(PATH, entity)
{
    public const string PATH = "Assets/GameAssets/Expeditions/Shared/UI/ProductionBuilding/LootboxBuildingPopup";
}
