using Core.Localization;
using Engine.Assets;
using Game.Requirements;
using Game.TamselECS;

namespace Game.LockedZone;

/// <summary>Closes a part of the map until one of its requirements holds.</summary>
public sealed class LockedZone : IComponent
{
    [LocalizationKey]
    private readonly string _description = "";

    [field: Needed]
    public IReadOnlyList<IRequirement> Requirements { get; init; } = [];

    /// <summary>The localization key of what opens the zone, with one argument.</summary>
    public string Description => _description;

    /// <summary>That argument: a number, or the key of a text.</summary>
    [field: LocalizationKey]
    public string DescriptionValue { get; init; } = "";

    public int Id { get; init; }
}
