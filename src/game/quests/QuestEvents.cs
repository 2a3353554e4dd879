namespace Game.Quests;

/// <summary>A part of a quest's life is over. Those that were over before are told again at every visit.</summary>
public sealed class QuestEvent(string type, QuestModel? quest = null) : Event(type)
{
    public const string INITIATED = "QuestEvent.INITIATED";
    public const string ACTIVATED = "QuestEvent.ACTIVATED";

    /// <summary>The last of the quests that began together is there. It names none.</summary>
    public const string LAST_ACTIVATED = "QuestEvent.LAST_ACTIVATED";

    /// <summary>The player has done what it asks for. They may see that only later.</summary>
    public const string DONE = "QuestEvent.DONE";
    public const string COMPLETED = "QuestEvent.COMPLETED";
    public const string CONCLUDED = "QuestEvent.CONCLUDED";

    public QuestModel? Quest { get; } = quest;
}

/// <summary>Signals about all quests.</summary>
public static class QuestEventSignal
{
    /// <summary>There are new ones.</summary>
    public const string UPDATE = "QuestEventSignal.UPDATE";
    public const string SHOW_IDS = "QuestEventSignal.SHOW_IDS";
    public const string HIDE_IDS = "QuestEventSignal.HIDE_IDS";
}

/// <summary>Asks for a look at a quest.</summary>
public sealed class QuestNotificationEvent(string type, QuestReference quest) : Event(type)
{
    public const string NOTIFY = "QuestNotificationEvent.NOTIFY";

    public QuestReference Quest { get; } = quest;
}
