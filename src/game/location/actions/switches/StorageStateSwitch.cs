using Game.Location.Actions;

namespace Game.Merge.UI;

/// <summary>Whether a storage on the merge board has something to give.</summary>
public enum StorageState
{
    Undefined = 0,
    Normal = 1,
    Empty = 2,
}

public sealed class StorageStateSwitch : SwitchBase<StorageState>;
