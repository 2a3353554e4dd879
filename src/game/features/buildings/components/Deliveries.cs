using Core.Items;
using Game.Location;
using Game.TamselECS;

namespace Game.Meta.Buildings;

/// <summary>The player has just handed this to the building.</summary>
[Cleanup]
public sealed class ApplyItem(ItemReference reference) : IComponent
{
    public ItemReference Reference { get; } = reference;
}

/// <summary>Where it came from.</summary>
[Cleanup]
public sealed class ApplyItemPosition(AxialPosition position) : IComponent
{
    public AxialPosition Position { get; } = position;
}

/// <summary>A grade is complete.</summary>
[Cleanup]
public sealed class BuildingWasUpgraded : IComponent;

/// <summary>The player has fetched what the building gives.</summary>
[Cleanup]
public sealed class BonusGranted : IComponent;

/// <summary>It has to be found out anew what the building gives.</summary>
public sealed class NeedBonusRecalculate : IComponent;

/// <summary>Stays; each time it is added, the effect plays once more.</summary>
public sealed class ShowBuildingUpgradeEffect : IComponent;
