namespace Game.Quests;

/// <summary>Something on the screen that shows what becomes of quests.</summary>
public interface IQuestWidgetProcessor
{
    Flow ShowQuestActivation(QuestModel quest);

    Flow ShowQuestCompletion(QuestModel quest);

    /// <param name="questName">The localization key of the quest's title.</param>
    Flow ShowQuestTooltip(string questName);
}

/// <summary>Tells everything on the screen that shows quests.</summary>
public sealed class QuestWidgetController
{
    private readonly List<IQuestWidgetProcessor> _processors = [];

    /// <summary>One that comes back to the screen says so again, and is still asked once.</summary>
    public void AddProcessor(IQuestWidgetProcessor processor)
    {
        if (!_processors.Contains(processor))
        {
            _processors.Add(processor);
        }
    }

    public void RemoveProcessor(IQuestWidgetProcessor processor) => _processors.Remove(processor);

    public Flow ShowQuestActivation(QuestModel quest) => Ask(processor => processor.ShowQuestActivation(quest));

    public Flow ShowQuestCompletion(QuestModel quest) => Ask(processor => processor.ShowQuestCompletion(quest));

    public Flow ShowQuestTooltip(string questName) => Ask(processor => processor.ShowQuestTooltip(questName));

    private Flow Ask(Func<IQuestWidgetProcessor, Flow> show) => Flow.WhenAll(_processors.ToArray().Select(show));
}
