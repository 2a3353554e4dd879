using Game.UI;

namespace Game.Quests;

/// <summary>Something on the screen that shows what becomes of quests.</summary>
public interface IQuestWidgetProcessor
{
    Flow ShowQuestActivation(QuestModel quest);

    Flow ShowQuestCompletion(QuestModel quest);

    /// <summary>Whether the player would see the end of the quest here, if it came now.</summary>
    bool CanShowCompletion(QuestModel quest);

    /// <param name="questName">The localization key of the quest's title.</param>
    Flow ShowQuestTooltip(string questName);
}

/// <summary>Tells everything on the screen that shows quests.</summary>
public sealed class QuestWidgetController
{
    private readonly List<IQuestWidgetProcessor> _processors = [];

    [Inject]
    private Attention Attention { get; set; } = null!;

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

    public async Flow ShowQuestCompletion(QuestModel quest, CancellationToken token)
    {
        await WaitForPlayer(quest, token);
        await Ask(processor => processor.ShowQuestCompletion(quest)).AttachToken(token);
    }

    /// <summary>
    /// Whether the player would see the end of a quest, if it came now. They may be in a window, or on the board, which has no
    /// card for many quests. One that is to end quietly needs nobody to see it.
    /// </summary>
    public bool CanShowCompletion(QuestModel quest) =>
        !quest.Config.Task.ShowCompletion || _processors.Count == 0 || _processors.Exists(processor => processor.CanShowCompletion(quest));

    /// <summary>Waits until they would.</summary>
    public async Flow WaitForPlayer(QuestModel quest, CancellationToken token)
    {
        while (!CanShowCompletion(quest))
        {
            await Attention.Wait(token);
        }
    }

    public Flow ShowQuestTooltip(string questName) => Ask(processor => processor.ShowQuestTooltip(questName));

    private Flow Ask(Func<IQuestWidgetProcessor, Flow> show) => Flow.WhenAll(_processors.ToArray().Select(show));
}
