using Core.Items;
using Engine.Drawing;
using Game.Buildings.Components;
using Game.Expedition.Entities;

namespace Game.Buildings.UI;

/// <summary>A building that can become better, as its window shows it.</summary>
/// <param name="entity">The building for the systems.</param>
/// <param name="mapEntity">The building on the map.</param>
/// <param name="index">Its place among those that the player can leaf through.</param>
/// <param name="items">What its next stage costs.</param>
public sealed class UpgradeBuildingData(Entity entity, IEntity mapEntity, int index, IReadOnlyList<BuildingItemData> items)
{
    private readonly BuildingInfo _info = entity.Get<BuildingInfo>();

    public Entity Entity { get; } = entity;

    public IEntity MapEntity { get; } = mapEntity;

    public int Index { get; } = index;

    public int Level => _info.Level;

    public bool IsRestorable => _info.IsRestorable;

    /// <summary>A localization key.</summary>
    public string DescriptionDetails => _info.Description;

    public Picture? Preview => _info.Preview;

    public IReadOnlyList<BuildingItemData> Items { get; } = items;

    /// <summary>A localization key.</summary>
    public string Name => MapEntity.EntityConfig.Id;
}

/// <summary>One thing that a building costs.</summary>
/// <param name="required">The thing, and how many of it.</param>
/// <param name="price">Coins for a single one.</param>
public sealed class BuildingItemData(ConsumablePack required, ConsumablePack price)
{
    /// <summary>What the player had when the window opened.</summary>
    public ConsumablePack Current { get; set; } = new(required.Reference);

    public ConsumablePack Required { get; } = required;

    public ConsumablePack Price { get; } = price;

    public ConsumablePack Missing => new(Required.Reference, Math.Max(0, Required.Amount - Current.Amount));

    /// <summary>Whether the player has given it already.</summary>
    public bool IsCollected { get; set; }
}
