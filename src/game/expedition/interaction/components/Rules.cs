using Core.Common.Collections;
using Core.Common.Components;
using Core.Items;
using Core.Localization;
using Game.Expedition.Entities;
using Game.Requirements;
using Game.TamselECS;

namespace Game.Expedition.Features.Interaction;

/// <summary>Makes an object selectable.</summary>
public interface ISelectable;

/// <summary>A component that knows when it was written wrongly.</summary>
public interface ISelfValidate
{
    /// <summary>Throws if it is of no use.</summary>
    void Validate();
}

/// <summary>What it costs. One pack is paid at once, several are given piece by piece.</summary>
public sealed class InteractionCost : IComponent
{
    public IReadOnlyList<IPack> Packs { get; init; } = [];
}

/// <summary>All of these must hold before a tap counts.</summary>
public sealed class InteractionRequirement : IComponent
{
    public IReadOnlyList<IRequirement> Requirements { get; init; } = [];

    /// <summary>What the player is told who comes too early. Without it, the requirement speaks for itself.</summary>
    [field: LocalizationKey]
    public string Message { get; init; } = "";
}

/// <summary>Afterwards another object takes its place.</summary>
public sealed class Upgradable : IComponent, ISelectable, ISelfValidate
{
    public AssetReference<EntityView>? NextEntity { get; init; }

    public void Validate()
    {
        if (NextEntity is not { IsKeyValid: true })
        {
            throw new InvalidOperationException("NextEntity is not set or invalid");
        }
    }
}

/// <summary>All of these must hold before a building can become better.</summary>
public sealed class UpgradeRequirement : IComponent, ISelectable
{
    public IReadOnlyList<IRequirement> Requirements { get; init; } = [];
}

/// <summary>The work takes this many seconds.</summary>
public sealed class InteractionTime : IComponent
{
    [field: RangeLimit(0)]
    public long Duration { get; init; }
}

/// <summary>Afterwards the object rests for this many seconds.</summary>
public sealed class Cooldown : IComponent
{
    [field: RangeLimit(1)]
    public long Duration { get; init; }
}

/// <summary>What it costs to finish a process of the object at once, before the time left is reckoned in.</summary>
public sealed class SpeedupCost : IComponent
{
    [field: RangeLimit(0)]
    public int Cost { get; init; }
}

/// <summary>Seconds from the end of the work to the flight of the reward.</summary>
public sealed class VisualRewardGrantDelay : IComponent
{
    public float Delay { get; init; }
}

/// <summary>
/// Of several objects that can be used again and again, a search leads to the one with the highest number. One without a
/// number comes before them all.
/// </summary>
public sealed class SearchPriority : IComponent
{
    public int Priority { get; init; }
}

/// <summary>Who looks for one of these items is led here.</summary>
public sealed class SearchItems : IComponent, ILootItemsProvider
{
    public IReadOnlyList<ItemReference> Items { get; init; } = [];

    public IEnumerable<ItemReference> GetAllItems() => Items;
}
