namespace Game.DailyTasks.UI;

/// <summary>How the player stands to a day. The last one of the streak looks different.</summary>
public enum DailyTaskStreakListItemState
{
    Passed = 0,
    Today = 1,
    NotPassed = 2,
    FinalToday = 3,
    FinalPassed = 4,
    FinalNotPassed = 5,
}
