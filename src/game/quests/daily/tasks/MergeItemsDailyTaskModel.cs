/*
 * Adds one step of progress per merge event, while CheckGameState allows it. With
 * trackOnlyMaxLevelItems set, the merged item must also be the final level of its chain according
 * to the current merge board's config.
 */
using Game.DailyTasks.Config;
using Game.DailyTasks.Records;
using Game.Merge;
using Game.Merge.Data;
using Game.Merge.Events;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Counts merges: all of them, or only those that finish a chain.</summary>
public sealed class MergeItemsDailyTaskModel(DailyTaskRecord record, DailyTaskConfig config, bool trackOnlyMaxLevelItems)
    : DailyTaskModel(record, config)
{
    [Inject]
    private IMergeContext Context { get; set; } = null!;

    [EventHandler(MergeItemEvent.MERGED)]
    private void OnMerged(MergeItemRecord item)
    {
        if (CheckGameState() && (!trackOnlyMaxLevelItems || Context.Config.MergeBoard.IsFinalLevel(item.Reference)))
        {
            AddProgress(1);
        }
    }
}
