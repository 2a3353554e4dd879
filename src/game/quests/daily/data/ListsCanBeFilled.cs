/*
 * Checks that every DailyTasksConfig found in the content has enough kinds of task to fill a list,
 * and reports a shortage with the place of the config. The generator puts a kind on a list once,
 * so kinds are counted, not entries.
 */
using Engine.Assets;
using Game.DailyTasks.Config;

namespace Game.DailyTasks;

/// <summary>There are enough kinds of daily tasks for every day: with an island to play, and without one.</summary>
public sealed class ListsCanBeFilled : IContentRule
{
    public void Check(ContentCheck content)
    {
        foreach (var (config, place) in content.Find<DailyTasksConfig>())
        {
            if (config.DailyTaskConfigs.Count(task => task.DailyTaskType == DailyTaskType.CompleteAllTasks) != 1)
            {
                content.Fail(place, "Daily tasks need exactly one CompleteAllTasks");
            }

            CheckKinds(content, place, "on islands", config.DailyTaskConfigs.Where(task => task.ExpeditionTask), config.ExpeditionTaskAmount);
            // With no island to play the generator drops the island tasks, so the others must fill
            // the whole list alone.
            CheckKinds(content, place, "at home", config.DailyTaskConfigs.Where(task => !task.ExpeditionTask), config.TasksAmount);
        }
    }

    private static void CheckKinds(ContentCheck content, string place, string where, IEnumerable<DailyTaskConfig> tasks, int needed)
    {
        // Two SpendCoins entries and one MergeAnyItems make 2 kinds, which fails when 3 are
        // needed.
        var kinds = tasks.Select(task => task.DailyTaskType).Where(type => type != DailyTaskType.CompleteAllTasks).Distinct().Count();
        if (kinds < needed)
        {
            content.Fail(place, $"There are {kinds} kinds of daily tasks {where}, but a list wants {needed}");
        }
    }
}
