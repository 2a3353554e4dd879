/*
 * Sends an entity on a walk whose goal is bounded by two radii instead of being given as a cell.
 * Build stores the radii, the base job runs the search with them, and Go walks the path that comes
 * out, never running.
 */
using Game.Characters3D.Navigation;
using Game.Expedition.Entities.Behaviours;
using Game.Location;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Strolls to some place nearby.</summary>
public sealed class NavigateToRandomAxialPositionJob(JobFactory jobFactory) : NavigationJob(jobFactory.Create<MoveJob>(isCancelable: true))
{
    private AxialSize _minRadius;
    private AxialSize _maxRadius;

    public NavigateToRandomAxialPositionJob Build(INavigateJobRunner jobRunner, AxialSize minRadius, AxialSize maxRadius)
    {
        (JobRunner, _minRadius, _maxRadius) = (jobRunner, minRadius, maxRadius);
        return this;
    }

    protected override Flow<bool> TryFindPathAsync(
        IEntity entity, List<AxialPosition> path, NavigationMoveType moveType, CancellationToken token) =>
        NavigationManager.TryFindPathAsync(entity, _minRadius, _maxRadius, path, moveType, token);

    protected override async Flow<bool> Go(IEntity entity, AxialPosition start, List<AxialPosition> path, CancellationToken token)
    {
        var hasArrived = await MoveJob.Build(JobRunner, start, path, run: false, allowToTeleportInView: false, lazySave: true).ExecuteAsync();
        if (hasArrived)
        {
            // Done only after arrival, and awaited so that the job does not end before the check
            // does. It has no influence on the result.
            await Map.CheckIfEntityBlockedAndTeleportAsync(entity);
        }

        return hasArrived;
    }
}
