using System.Numerics;
using Game.Expedition.Entities.Behaviours;

namespace Game.Expedition.Characters;

/// <summary>Who is asked first. Each of these is the next criterion after those before it.</summary>
public static class NavigationJobRunnerExtensions
{
    /// <summary>Those who have time come first.</summary>
    public static IOrderedEnumerable<INavigateJobRunner> SortByBusy(this IEnumerable<INavigateJobRunner> runners) =>
        runners.Sort(runner => runner.IsBusy ? 1u : 0u);

    /// <summary>The nearest come first.</summary>
    public static IOrderedEnumerable<INavigateJobRunner> SortByDistance(
        this IEnumerable<INavigateJobRunner> runners, Vector3 worldPosition) =>
        runners.Sort(runner => Vector3.DistanceSquared(runner.Entity.WorldPosition, worldPosition));

    private static IOrderedEnumerable<INavigateJobRunner> Sort<TKey>(
        this IEnumerable<INavigateJobRunner> runners, Func<INavigateJobRunner, TKey> key) =>
        runners is IOrderedEnumerable<INavigateJobRunner> ordered ? ordered.ThenBy(key) : runners.OrderBy(key);
}
