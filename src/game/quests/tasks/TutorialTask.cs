using Game.Tags;

namespace Game.Quests.Tasks;

/// <summary>Nothing is to be done: the quest is there for its steps.</summary>
public sealed class TutorialTaskConfig : QuestTaskConfig, ILocationEntityTask
{
    private readonly ITagSelector? _selector;

    /// <summary>What the steps are about, if it stands on the map.</summary>
    public ITagSelector? Selector => _selector;

    public int Count => 0;

    public override Type ModelType => typeof(TutorialTaskModel);
}

public sealed class TutorialTaskModel(QuestReference reference, TutorialTaskConfig config, QuestTaskRecord record)
    : QuestTaskModel<TutorialTaskConfig, QuestTaskRecord>(reference, config, record)
{
    protected override bool IsDone => true;
}
