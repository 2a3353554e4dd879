using Engine.Assets;
using Game.Quests;
using Game.Tutorial;

namespace Game.Module.Tutorial.Triggers;

/// <summary>A moment in the life of a quest.</summary>
public abstract class QuestTrigger : TutorialTrigger
{
    [Needed]
    private readonly QuestReference _questReference = null!;

    public QuestReference QuestReference => _questReference;
}

/// <summary>When a quest is over.</summary>
public sealed class TutorialQuestTrigger : QuestTrigger
{
    public override Type ModelType => typeof(TutorialQuestTriggerModel);
}

public sealed class TutorialQuestTriggerModel(TutorialQuestTrigger data, Action done)
    : TutorialTriggerModel<TutorialQuestTrigger>(data, done)
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [EventHandler(QuestEvent.CONCLUDED)]
    public override void Initialize()
    {
        if (QuestManager.IsQuestConcluded(Data.QuestReference))
        {
            Execute();
        }
    }
}

/// <summary>When a quest has begun.</summary>
public sealed class TutorialQuestStartTrigger : QuestTrigger
{
    public override Type ModelType => typeof(TutorialQuestStartTriggerModel);
}

public sealed class TutorialQuestStartTriggerModel(TutorialQuestStartTrigger data, Action done)
    : TutorialTriggerModel<TutorialQuestStartTrigger>(data, done)
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [EventHandler(QuestEvent.ACTIVATED)]
    public override void Initialize()
    {
        if (QuestManager.IsQuestActivated(Data.QuestReference))
        {
            Execute();
        }
    }
}
