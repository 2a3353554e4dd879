using Game.Location.Actions;

namespace Game.Expedition.Entities.EntityComponents;

/// <summary>Whether something is being done to a thing on the map.</summary>
public enum ProcessReactionType
{
    None = 0,
    InProcess = 1,
}

public sealed class ProcessReactionSwitch : SwitchBase<ProcessReactionType>;
