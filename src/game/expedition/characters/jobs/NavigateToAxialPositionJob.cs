/*
 * Walks or runs an entity to a fixed cell by filling in the two steps that NavigationJob leaves
 * open. Build stores the order, TryFindPathAsync looks for a way to the stored cell, and Go hands
 * the way found to the move job. The pace depends on the length of that way, unless the caller has
 * forced one.
 */
using Game.Characters3D.Navigation;
using Game.Expedition.Entities.Behaviours;
using Game.Location;

namespace Game.Expedition.Entities.Jobs;

/// <summary>Goes to a cell; runs if it is far.</summary>
public sealed class NavigateToAxialPositionJob(JobFactory jobFactory) : NavigationJob(jobFactory.Create<MoveJob>(isCancelable: true))
{
    private AxialPosition _finishAxialPosition;
    private bool _allowToTeleportInView;
    private bool _forceRun;
    private bool _forceWalk;

    public NavigateToAxialPositionJob Build(
        INavigateJobRunner jobRunner,
        AxialPosition finishAxialPosition,
        bool allowToTeleportInView = false,
        bool forceRun = false,
        bool forceWalk = false)
    {
        JobRunner = jobRunner;
        _finishAxialPosition = finishAxialPosition;
        _allowToTeleportInView = allowToTeleportInView;
        _forceRun = forceRun;
        _forceWalk = forceWalk;
        return this;
    }

    /// <summary>The length of a path in whole cells, as the crow flies from each of its cells to the next.</summary>
    public static int PathLength(IReadOnlyList<AxialPosition> path)
    {
        var length = 0.0;
        for (var i = 1; i < path.Count; i++)
        {
            length += Math.Sqrt((path[i] - path[i - 1]).SqrMagnitude);
        }

        // The fraction is cut off only after adding up: three steps of squared magnitude 2 make
        // 4.24, so 4. A path of one cell or none gives 0.
        return (int)length;
    }

    /// <summary>
    /// Only a Character can need to run, and only beyond its limit: with a limit of 4, a length of
    /// 4 is still walked.
    /// </summary>
    public bool NeedToRun(IReadOnlyList<AxialPosition> path) =>
        JobRunner.Entity.Behaviour is Character character && character.MaxPathForWalk < PathLength(path);

    protected override Flow<bool> TryFindPathAsync(
        IEntity entity, List<AxialPosition> path, NavigationMoveType moveType, CancellationToken token) =>
        NavigationManager.TryFindPathAsync(entity, _finishAxialPosition, path, moveType, token);

    /// <summary>
    /// A forced run wins over a forced walk when both are set. The path is measured only when
    /// neither is.
    /// </summary>
    protected override Flow<bool> Go(IEntity entity, AxialPosition start, List<AxialPosition> path, CancellationToken token) =>
        MoveJob
            .Build(JobRunner, start, path, _forceRun || (!_forceWalk && NeedToRun(path)), _allowToTeleportInView, lazySave: false)
            .ExecuteAsync();
}
