using Core.JsonCore;
using Newtonsoft.Json;

namespace Game.Merge.Data;

/// <summary>The item lies in fog. A merge beside it turns the fog into a net.</summary>
[SavedAs("Game.Merge.Data.HiddenItemComponent")]
public sealed class HiddenItemComponent : IMergeRecordComponent;

/// <summary>The item lies under a net: others can be merged onto it, but it can't move.</summary>
[SavedAs("Game.Merge.Data.LockedItemComponent")]
public sealed class LockedItemComponent : IMergeRecordComponent;

/// <summary>The cell opens when the player reaches a level.</summary>
[SavedAs("Game.Merge.Data.RestrictedItemComponent")]
public sealed class RestrictedItemComponent(int levelRequired) : IMergeRecordComponent
{
    [JsonProperty("LevelRequired")]
    private readonly int _levelRequired = levelRequired;

    [JsonConstructor]
    private RestrictedItemComponent()
        : this(1)
    {
    }

    public int LevelRequired => _levelRequired;
}

/// <summary>The cell is no cell: nothing can ever lie there.</summary>
[SavedAs("Game.Merge.Data.BoardHoleComponent")]
public sealed class BoardHoleComponent : IMergeRecordComponent;

/// <summary>The item is the closet, the way into the merge inventory.</summary>
[SavedAs("Game.Merge.Data.InventoryItemComponent")]
public sealed class InventoryItemComponent : IMergeRecordComponent;
