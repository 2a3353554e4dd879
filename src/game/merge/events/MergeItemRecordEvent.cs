using Game.Merge.Data;

namespace Game.Merge.Events;

/// <summary>A transaction has changed some location's board.</summary>
public sealed class MergeItemRecordEvent(string type, MergeItemRecord itemRecord, int delta) : Event(type)
{
    public const string ADDED = "MergeItemRecordEvent.ADDED";
    public const string REMOVED = "MergeItemRecordEvent.REMOVED";

    /// <summary>The amount in a storage has changed.</summary>
    public const string UPDATED = "MergeItemRecordEvent.UPDATED";

    public MergeItemRecord ItemRecord { get; } = itemRecord;

    public int Delta { get; } = delta;
}
