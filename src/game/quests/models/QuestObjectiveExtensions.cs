using Core.Items;
using Game.Expedition.Entities;
using Game.Expedition.Maps;

namespace Game.Quests;

public static class QuestObjectiveExtensions
{
    /// <summary>How often the task is still to be done.</summary>
    public static int GetTimesLeft(this IQuestObjective task) =>
        task is IQuestObjectiveCount count ? count.TargetCount - count.CurrentCount : 1;

    /// <summary>
    /// What is still to be given for all that the task wants made. A piece of which nothing is missing counts 0.
    /// </summary>
    public static IReadOnlyList<ConsumablePack> GetMissing(this IQuestObjectiveRecipe task)
    {
        var (times, given) = (task.GetTimesLeft(), task.Given.ToList());
        return [.. task.Cost.Select(pack => new ConsumablePack(
            pack.Reference,
            Math.Max(0, (pack.Amount * times) - given.Where(other => other.Reference.Equals(pack.Reference)).Sum(other => other.Amount))))];
    }

    /// <summary>The objects that the task is about, or else those that lead there. Nobody needs to reach them yet.</summary>
    public static IReadOnlyList<IEntity> FindTargets(this IQuestObjectiveEntity task, IMap map)
    {
        IReadOnlyList<IEntity> targets = task.QuestObjectiveTagSelector is { } selector ? [.. map.GetEntities(selector, isReachable: false)] : [];
        return targets.Count == 0 && task is IQuestObjectiveSearchEntity { QuestObjectiveSearchTagSelector: { } search }
            ? [.. map.GetEntities(search, isReachable: false)]
            : targets;
    }
}
