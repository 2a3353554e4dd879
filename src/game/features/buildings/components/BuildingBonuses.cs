using Core.Items;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>What a building adds to the player's items for good; for each level from 0.</summary>
public sealed class BuildingBonuses : IComponent
{
    public IReadOnlyList<GradeBonus> Bonuses { get; init; } = [];
}

public sealed class GradeBonus
{
    public IReadOnlyList<GradeBonusItem> Items { get; init; } = [];
}

public enum GradeBonusItemType
{
    /// <summary>More of the item fits in.</summary>
    Capacity = 0,

    /// <summary>The item comes back sooner.</summary>
    Interval = 1,
}

public sealed class GradeBonusItem
{
    public ItemReference? ItemReference { get; init; }

    public int Amount { get; init; }

    public GradeBonusItemType Type { get; init; }
}
