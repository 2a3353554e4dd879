namespace Game.Quests;

/// <summary>A quest that the player has.</summary>
public sealed class QuestModel(IQuestTaskModel task)
{
    public IQuestTaskModel Task { get; } = task;

    public bool IsCompleted { get; set; }
}
