namespace Game.Quests;

public sealed class QuestEvent(string type) : Event(type)
{
    public const string COMPLETED = "QuestEvent.COMPLETED";
    public const string CONCLUDED = "QuestEvent.CONCLUDED";

    /// <summary>The player has got a new quest.</summary>
    public const string LAST_ACTIVATED = "QuestEvent.LAST_ACTIVATED";
}
