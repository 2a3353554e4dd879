namespace Game.Quests;

public static class QuestConstants
{
    /// <summary>The stored preference that shows developers the names of quests.</summary>
    public const string DEBUG = "System.Quest.Debug";

    public const string REWARD_SOURCE = "quest_task_reward";
}

/// <summary>Names of the places on the screen that belong to a quest.</summary>
public static class QuestAnchors
{
    /// <summary>Where the rewards start their flight.</summary>
    public static string Marker(QuestReference quest) => $"quest_marker_{quest}";
}
