using Core.Common.Collections;
using Game.Core;
using Game.DailyTasks.Config;
using Game.DailyTasks.Records;
using Game.Location;

namespace Game.DailyTasks.DailyTasks;

/// <summary>Draws tasks for a day's list: first those for islands, as long as there is one to play, and each kind once.</summary>
public sealed class DailyTasksGenerator(DailyTasksConfig config, DailyTasksRecord record, LocationProfile locationProfile)
{
    /// <summary>A task that fits to those which are on the list already; none when no kind is left.</summary>
    public DailyTaskRecord? Get()
    {
        var candidates = GetCandidates();
        if (candidates.Count == 0)
        {
            return null;
        }

        var drawn = candidates[Rng.Range(0, candidates.Count)];
        return new DailyTaskRecord(
            drawn.DailyTaskType, drawn.Reward, GetAmountFromRange(drawn.AmountRange, drawn.Step), isExpeditionTask: drawn.ExpeditionTask);
    }

    /// <summary>Whether no island waits for the player.</summary>
    public bool AllExpeditionsPassed() => !locationProfile.Locations.OfType<CoreRecord>()
        .Any(island => island.State is LocationState.ACTIVE_NEW or LocationState.ACTIVE_NOT_PASSED);

    /// <summary>An amount that is so many steps above the lowest one.</summary>
    public static int GetAmountFromRange(RangeInt range, int step) =>
        step == 0 ? range.Random() : range.From + (step * Rng.Range(0, (range.Length / step) + 1));

    private List<DailyTaskConfig> GetCandidates()
    {
        var candidates = config.DailyTaskConfigs
            .Where(task => task.DailyTaskType != DailyTaskType.CompleteAllTasks && record.Tasks.All(listed => listed.DailyTaskType != task.DailyTaskType))
            .ToList();
        if (AllExpeditionsPassed())
        {
            candidates.RemoveAll(task => task.ExpeditionTask);
        }
        else if (record.Tasks.Count(task => task.IsExpeditionTask) < config.ExpeditionTaskAmount)
        {
            candidates.RemoveAll(task => !task.ExpeditionTask);
        }

        return candidates;
    }
}
