using Engine.Assets;
using Game.Quests;
using Game.Tutorial;
using Game.UI;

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

/// <summary>When nobody at the place wants anything but this any more, and the player has seen everything else.</summary>
public sealed class TutorialLastQuestTrigger : QuestTrigger
{
    public override Type ModelType => typeof(TutorialLastQuestTriggerModel);
}

public sealed class TutorialLastQuestTriggerModel(TutorialLastQuestTrigger data, Action done)
    : TutorialTriggerModel<TutorialLastQuestTrigger>(data, done)
{
    // Seconds. A new level or the next quest may be about to come.
    private const float Pause = 1;

    private bool _isWaiting;

    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [Inject]
    private Attention Attention { get; set; } = null!;

    private bool IsLast => QuestManager.Quests.Count == 1 && QuestManager.GetQuest(Data.QuestReference) is { Task.Record.Complete: false };

    [EventHandler(QuestEvent.CONCLUDED)]
    public override void Initialize()
    {
        if (!_isWaiting)
        {
            WaitForPlayer().SafeForget();
        }
    }

    private async Flow WaitForPlayer()
    {
        _isWaiting = true;

        // Until then, what is over still counts.
        await Flow.NextFrame();
        using var turn = await Attention.TakeUnless(() => IsListenerKilled || !IsLast, Pause);
        _isWaiting = false;
        if (turn is not null)
        {
            Execute();
        }
    }
}
