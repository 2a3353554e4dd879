using Game.Expedition.Entities;
using Game.Profile.Events;
using Game.Tutorial;

namespace Game.Quests;

/// <summary>Has new quests looked for whenever something happens that may set one free.</summary>
public sealed class QuestLauncher
{
    [Inject]
    private QuestManager QuestManager { get; set; } = null!;

    [EventHandler(TutorialEvent.COMPLETED)]
    [EventHandler(QuestEvent.INITIATED)]
    [EventHandler(QuestEvent.ACTIVATED)]
    [EventHandler(QuestEvent.COMPLETED)]
    [EventHandler(QuestEvent.CONCLUDED)]
    [EventHandler(LevelOfProfileEvent.LEVEL_UP)]
    [EventHandler(EntityEvent.DESTROYED)]
    private void Launch() => QuestManager.SetDirty();
}
