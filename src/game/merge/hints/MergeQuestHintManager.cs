using Game.Merge.Data;

namespace Game.Merge;

/// <summary>Knows which items of the board the player's quests are waiting for.</summary>
public sealed class MergeQuestHintManager
{
    public bool IsItemHinted(MergeItemRecord item) => false;
}
