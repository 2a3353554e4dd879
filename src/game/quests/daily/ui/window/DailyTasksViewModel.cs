using Core.UI.Components.Window;
using Game.DailyTasks.Config;
using Game.DailyTasks.DailyTasks;

namespace Game.DailyTasks.UI;

/// <summary>One look at the list of the day.</summary>
/// <param name="dailyTasks">The list itself, which goes on counting.</param>
/// <param name="streaks">What each day of the streak brings.</param>
/// <param name="streakIndex">The day that the player is at.</param>
/// <param name="streakEndDate">When the list ends.</param>
/// <param name="source">What has opened the window, for reports.</param>
public sealed class DailyTasksViewModel(
    IReadOnlyList<DailyTaskModel> dailyTasks,
    IReadOnlyList<DailyTaskStreakRewardConfig> streaks,
    int streakIndex,
    DateTime streakEndDate,
    string source) : WindowModel(Address)
{
    public const string Address = "Assets/GameAssets/Meta/DailyTasks/DailyTasksPopup";

    public IReadOnlyList<DailyTaskModel> DailyTasks { get; } = dailyTasks;

    public IReadOnlyList<DailyTaskStreakRewardConfig> Streaks { get; } = streaks;

    public int StreakIndex { get; } = streakIndex;

    public DateTime StreakEndDate { get; } = streakEndDate;

    public string Source { get; } = source;

    /// <summary>Set by the view as soon as there is one.</summary>
    public IDailyTaskViewAnimationsControl? AnimationsControl { get; set; }
}

/// <summary>What the open window can show. Each ends at once when the player closes the window.</summary>
public interface IDailyTaskViewAnimationsControl
{
    /// <summary>Opens the box of a day on which everything was collected.</summary>
    Flow ShowStreakBoxAnimation(int streakIndex);

    /// <summary>Moves the mark to this day from the one before it.</summary>
    Flow ShowStreakChangeAnimation(int streakIndex);
}
