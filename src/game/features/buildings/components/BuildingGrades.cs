using Core.Items;
using Engine.Drawing;
using Game.Items;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>The steps in which a building grows, worked on one after the other.</summary>
public sealed class BuildingGrades : IComponent
{
    public IReadOnlyList<GradeInfo> Items { get; init; } = [];
}

public sealed class GradeInfo
{
    public Picture? Icon { get; init; }

    /// <summary>What completes the grade.</summary>
    public int RequiredPoints { get; init; }

    public IReadOnlyList<Loot> Reward { get; init; } = [];
}

/// <summary>How much each thing is worth that the player hands to the building.</summary>
public sealed class BuildingItemsValue : IComponent
{
    public IReadOnlyList<ItemValue> Values { get; init; } = [];

    /// <summary>Nothing for what isn't listed.</summary>
    public int GetValue(ItemReference item) => Values.FirstOrDefault(value => value.ItemReference == item)?.Value ?? 0;
}

public sealed class ItemValue
{
    public ItemReference? ItemReference { get; init; }

    public int Value { get; init; }
}

/// <summary>The things of the merge board that the building takes.</summary>
public sealed class WaitMergeItem : IComponent
{
    public IReadOnlyList<ItemReference> Items { get; init; } = [];
}
