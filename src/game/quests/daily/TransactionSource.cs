namespace Game.DailyTasks;

/// <summary>What the transactions of daily tasks are called in reports.</summary>
public static class TransactionSource
{
    public const string DAILY_TASKS = "daily_tasks";
}
