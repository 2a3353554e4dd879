namespace Game.Expedition.MapTooltips.UI;

/// <summary>A part of the map is closed.</summary>
/// <param name="tapCallback">What a tap on it does.</param>
/// <param name="description">The localization key of what opens it.</param>
/// <param name="value">What stands in that text's one gap.</param>
public sealed class LockedZoneTooltipModel(Func<Flow>? tapCallback, string description, string value)
    : MapTooltipModel(Address, tapCallback)
{
    public const string Address = "Assets/GameAssets/UI/MapTooltips/LockedZone";

    public string Description { get; } = description;

    public string Value { get; } = value;
}
