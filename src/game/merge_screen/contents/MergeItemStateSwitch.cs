using Game.Location.Actions;

namespace Game.Merge.UI;

/// <summary>What a cell of the merge board shows.</summary>
public enum MergeItemState
{
    Undefined = 0,
    Normal = 1,
    Locked = 2,
    Hidden = 3,
    BoardHole = 4,
}

public sealed class MergeItemStateSwitch : SwitchBase<MergeItemState>;
