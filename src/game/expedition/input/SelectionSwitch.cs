using Game.Location.Actions;

namespace Game.Expedition.Selection;

/// <summary>How a thing on the map is marked.</summary>
public enum SelectionType
{
    None = 0,
    Select = 1,
    Destroy = 2,
}

public sealed class SelectionSwitch : SwitchBase<SelectionType>;
