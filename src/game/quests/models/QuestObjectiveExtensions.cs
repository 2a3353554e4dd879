using Game.Expedition.Entities;
using Game.Expedition.Maps;

namespace Game.Quests;

public static class QuestObjectiveExtensions
{
    /// <summary>How often the task is still to be done.</summary>
    public static int GetTimesLeft(this IQuestObjective task) =>
        task is IQuestObjectiveCount count ? count.TargetCount - count.CurrentCount : 1;

    /// <summary>The objects that the task is about, or else those that lead there. Nobody needs to reach them yet.</summary>
    public static IReadOnlyList<IEntity> FindTargets(this IQuestObjectiveEntity task, IMap map)
    {
        IReadOnlyList<IEntity> targets = task.QuestObjectiveTagSelector is { } selector ? [.. map.GetEntities(selector, isReachable: false)] : [];
        return targets.Count == 0 && task is IQuestObjectiveSearchEntity { QuestObjectiveSearchTagSelector: { } search }
            ? [.. map.GetEntities(search, isReachable: false)]
            : targets;
    }
}
