namespace Game.Quests;

public class QuestTaskConfig
{
    private readonly bool _hidden;

    /// <summary>Whether the player isn't told of it.</summary>
    public bool Hidden => _hidden;
}
