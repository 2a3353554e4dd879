namespace Game.Quests;

/// <summary>Makes quests, and the models that their configs name, with all that these want of the present scene.</summary>
public sealed class QuestFactory
{
    [Inject]
    private Container Container { get; set; } = null!;

    public QuestModel Create(QuestConfig config, QuestRecord record) => Container.Create<QuestModel>(config, record);

    public IQuestTaskModel Create(QuestReference reference, QuestTaskConfig config, QuestTaskRecord record) =>
        (IQuestTaskModel)Container.Create(config.ModelType, reference, config, record);

    public IQuestStepModel Create(QuestStepConfig config, QuestStepRecord record) =>
        (IQuestStepModel)Container.Create(config.ModelType, config, record);
}
