using Game.Location.Actions;

namespace Game.Meta.Buildings;

/// <summary>Whether a building draws attention to itself.</summary>
public enum BuildingPulsationType
{
    Off = 0,
    On = 1,
}

public sealed class BuildingPulsationSwitch : SwitchBase<BuildingPulsationType>;
