using Core.Common.Collections;
using Engine.Assets;

namespace Game.DailyTasks.Config;

/// <summary>What daily tasks ask for, from when on, and what they bring.</summary>
public sealed class DailyTasksConfig : ConfigAsset
{
    [RangeLimit(1)]
    private readonly int _launchLevel = 1;
    [RangeLimit(1)]
    private readonly int _tasksAmount = 1;
    [RangeLimit(0)]
    private readonly int _expeditionTaskAmount;
    [Needed]
    private readonly List<DailyTaskConfig> _dailyTaskConfigs = [];
    [Needed]
    private readonly List<DailyTaskStreakRewardConfig> _streaksRewards = [];
    [RangeLimit(0, 23)]
    private readonly int _streaksEndHour;

    /// <summary>The player's level from which on there are daily tasks.</summary>
    public int LaunchLevel => _launchLevel;

    /// <summary>How many tasks a day has, besides the one for all of them.</summary>
    public int TasksAmount => _tasksAmount;

    /// <summary>How many of them at least are for islands, as long as there is one to play.</summary>
    public int ExpeditionTaskAmount => _expeditionTaskAmount;

    public IReadOnlyList<DailyTaskConfig> DailyTaskConfigs => _dailyTaskConfigs;

    /// <summary>What each day of the streak brings.</summary>
    public IReadOnlyList<DailyTaskStreakRewardConfig> StreaksRewards => _streaksRewards;

    /// <summary>The hour of the clock on the wall at which a day ends.</summary>
    public int StreaksEndHour => _streaksEndHour;

    public int Streaks => _streaksRewards.Count;

    public bool Has(DailyTaskType type) => _dailyTaskConfigs.Exists(config => config.DailyTaskType == type);

    public DailyTaskConfig GetConfig(DailyTaskType type) => _dailyTaskConfigs.First(config => config.DailyTaskType == type);
}
