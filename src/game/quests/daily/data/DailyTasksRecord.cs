using Core.Common;
using Core.Items;
using Core.JsonCore.Converters;
using Core.PlayerProfile;
using Newtonsoft.Json;

namespace Game.DailyTasks.Records;

/// <summary>The list of the day and the player's streak. Dates are those of the clock on the wall.</summary>
[JsonPolymorph(JsonPolymorphAttribute.TYPE)]
public sealed class DailyTasksRecord : ProfileRecord
{
    [JsonProperty("IsStarted")]
    private bool _isStarted;

    [JsonProperty("Streak")]
    private int _streak;

    [JsonProperty("ShownStreak")]
    private int _shownStreak;

    [JsonProperty("StreakEndDate")]
    private long _streakEndDate;

    [JsonProperty("DailyTasksWindowShown")]
    private long _dailyTasksWindowShown;

    [JsonProperty("UnTakenStreakRewards")]
    private readonly List<ConsumablePack> _unTakenStreakRewards = [];

    [JsonProperty("IsLastDayOwed")]
    private bool _isLastDayOwed;

    [JsonProperty("Tasks")]
    private readonly List<DailyTaskRecord> _tasks = [];

    /// <summary>Whether the player has daily tasks by now.</summary>
    public bool IsStarted
    {
        get => _isStarted;
        set => Set(ref _isStarted, value);
    }

    /// <summary>The day of the streak that the player is at, from 0.</summary>
    public int Streak
    {
        get => _streak;
        set => Set(ref _streak, value);
    }

    /// <summary>The day at which the player last saw the mark.</summary>
    public int ShownStreak
    {
        get => _shownStreak;
        set => Set(ref _shownStreak, value);
    }

    /// <summary>When the list of the day ends.</summary>
    public DateTime StreakEndDate
    {
        get => TimeMachine.SecondsToDateTime(_streakEndDate);
        set => Set(ref _streakEndDate, TimeMachine.TotalSeconds(value));
    }

    /// <summary>When the player last opened the list.</summary>
    public DateTime DailyTasksWindowShown
    {
        get => TimeMachine.SecondsToDateTime(_dailyTasksWindowShown);
        set => Set(ref _dailyTasksWindowShown, TimeMachine.TotalSeconds(value));
    }

    /// <summary>Whether the player has ever seen a list. Nobody has begun one before.</summary>
    public bool IsListKnown => _dailyTasksWindowShown > 0;

    /// <summary>What was earned and not given yet. Change it with the methods here, so that it is saved.</summary>
    public IReadOnlyList<ConsumablePack> UnTakenStreakRewards => _unTakenStreakRewards;

    /// <summary>Whether that includes what the last day of a streak brings, which comes out of a box of its own.</summary>
    public bool IsLastDayOwed
    {
        get => _isLastDayOwed;
        set => Set(ref _isLastDayOwed, value);
    }

    public IReadOnlyList<DailyTaskRecord> Tasks => _tasks;

    /// <summary>Whether the player has done all that there was to do today, collected or not.</summary>
    public bool IsDayDone => _tasks.TrueForAll(task => task.IsComplete || !task.IsDrawn);

    public void Owe(IEnumerable<ConsumablePack> rewards)
    {
        _unTakenStreakRewards.AddRange(rewards);
        SetDirty();
    }

    /// <summary>Takes out everything that is owed.</summary>
    public IReadOnlyList<ConsumablePack> TakeRewards()
    {
        ConsumablePack[] rewards = [.. _unTakenStreakRewards];
        _unTakenStreakRewards.Clear();
        SetDirty();
        return rewards;
    }

    public void AddTask(DailyTaskRecord task)
    {
        _tasks.Add(task);
        SetDirty();
    }

    public void RemoveTasks(Predicate<DailyTaskRecord> match)
    {
        if (_tasks.RemoveAll(match) > 0)
        {
            SetDirty();
        }
    }
}
