using Core.Common;
using Game.DailyTasks.Config;
using Game.DailyTasks.Records;

namespace Game.DailyTasks;

/// <summary>
/// Ends the day of a list at an hour of the clock on the wall. However long the player was away, one day ends; and none lasts
/// longer than one that begins now, whatever the clock showed when it began.
/// </summary>
public sealed class DailyTasksStreakScheduler
{
    private readonly DailyTasksConfig _config;
    private readonly DailyTasksRecord _record;
    private readonly Action _endDay;

    public DailyTasksStreakScheduler(DailyTasksConfig config, DailyTasksRecord record, Action endDay)
    {
        (_config, _record, _endDay) = (config, record, endDay);
        if (record.Tasks.Count == 0 || record.StreakEndDate > LatestEnd)
        {
            SetupEndDate();
        }
    }

    private DateTime LatestEnd => TimeMachine.EndOfDay(_config.StreaksEndHour);

    public void SetupEndDate() => _record.StreakEndDate = LatestEnd;

    public void Update()
    {
        if (TimeMachine.Now >= _record.StreakEndDate)
        {
            SetupEndDate();
            _endDay();
        }
    }
}
