using Game.Items;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>What a building gives now and then; for each level from 0.</summary>
public sealed class BuildingItemBonuses : IComponent
{
    public IReadOnlyList<GradeItemBonus> Items { get; init; } = [];
}

public sealed class GradeItemBonus
{
    public IReadOnlyList<Loot> Loot { get; init; } = [];
}
