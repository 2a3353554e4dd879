using Core.Localization;
using Engine.Drawing;
using Game.TamselECS;

namespace Game.Buildings.Components;

/// <summary>What the player is told of a building before making it better.</summary>
public sealed class BuildingInfo : IComponent
{
    [LocalizationKey]
    private readonly string _description = "";

    public int Level { get; init; }

    /// <summary>Whether the next stage restores a ruin.</summary>
    public bool IsRestorable { get; init; }

    /// <summary>A localization key.</summary>
    public string Description => _description;

    /// <summary>What it will look like.</summary>
    public Picture? Preview { get; init; }
}
